import type { ReactElement } from 'react';

import { ErrorBoundary } from '@/component/ErrorBoundary';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';

interface ScreenFrameProps {
  route: { name: string };
  children: ReactElement;
}

/** Around each screen: one that fails shows a message and leaves the rest of the app as it is. */
export function ScreenFrame({ route, children }: ScreenFrameProps) {
  const goHome = () => RootNavigation.navigate(Routes.Home);
  return <ErrorBoundary goHome={route.name === Routes.Home ? undefined : goHome}>{children}</ErrorBoundary>;
}
