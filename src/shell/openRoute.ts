import { RootNavigation } from '@/core/RootNavigation';

declare global {
  /** Opens any screen from the browser's console and from tests; only in builds for the practice firm. */
  var openRoute: typeof RootNavigation.navigate | undefined;
}

if (process.env.EXPO_PUBLIC_PRACTICE) globalThis.openRoute = RootNavigation.navigate;
