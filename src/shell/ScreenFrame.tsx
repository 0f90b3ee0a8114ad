import type { ReactElement } from 'react';

import { ErrorBoundary } from '@/component/screen/ErrorBoundary';
import { RootNavigation, type Opening } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useStore } from '@/core/store';

interface ScreenFrameProps {
  route: { name: string; params?: Opening };
  children: ReactElement;
}

const withoutHome: string[] = [Routes.Home, Routes.Tabs];

/** Around each screen: one that fails shows a message and leaves the rest of the app as it is. */
function ScreenFrame({ route, children }: ScreenFrameProps) {
  const signedIn = useStore((state) => state.navigation === Routes.Application);
  const goHome = signedIn && !withoutHome.includes(route.name) ? () => RootNavigation.navigate(Routes.Home) : undefined;
  return (
    <ErrorBoundary key={route.params?.opening} goHome={goHome}>
      {children}
    </ErrorBoundary>
  );
}

/** For the navigators, which call it as a plain function. */
export const screenLayout = (props: ScreenFrameProps) => (
  <ScreenFrame route={props.route}>{props.children}</ScreenFrame>
);
