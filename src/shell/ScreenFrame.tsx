import { useState, type ReactElement } from 'react';

import { ErrorBoundary } from '@/component/screen/ErrorBoundary';
import { RootNavigation, type Opening } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useStore } from '@/core/store';

interface ScreenFrameProps {
  route: { name: string; params?: object };
  children: ReactElement;
}

const withoutHome: string[] = [Routes.Home, Routes.Tabs];

/** What a screen is opened with by name, from home or by voice, and what is said of a request. */
interface Ordinary {
  from?: string;
  inputData?: { currentPageTitle?: string };
}

/** Opened for nothing in particular. Its form takes in by itself what is said. */
const isOrdinary = ({ opening, from, inputData }: Opening & Ordinary = {}) =>
  !opening || !!from || !!inputData?.currentPageTitle;

/** Counts how often an open screen was opened for something else, be it what it was opened for before. */
function useStarts(params?: Opening & Ordinary) {
  const [last, setLast] = useState({ params, starts: 0 });
  if (params?.opening !== last.params?.opening) {
    setLast({ params, starts: last.starts + Number(!isOrdinary(params) || !isOrdinary(last.params)) });
  }
  return last.starts;
}

/** Around each screen: one that fails shows a message and leaves the rest of the app as it is. */
function ScreenFrame({ route, children }: ScreenFrameProps) {
  const signedIn = useStore((state) => state.navigation === Routes.Application);
  const starts = useStarts(route.params);
  const goHome = signedIn && !withoutHome.includes(route.name) ? () => RootNavigation.navigate(Routes.Home) : undefined;
  return (
    <ErrorBoundary key={starts} goHome={goHome}>
      {children}
    </ErrorBoundary>
  );
}

/** For the navigators, which call it as a plain function. */
export const screenLayout = (props: ScreenFrameProps) => (
  <ScreenFrame route={props.route}>{props.children}</ScreenFrame>
);
