import { Suspense, use, useState, type ComponentType } from 'react';
import { ActivityIndicator } from 'react-native';

import AppConstants from '@/core/AppConstants';

import { ErrorBoundary } from '../screen/ErrorBoundary';

/**
 * A component whose code is fetched when it is first shown, for those with a heavy library. When that fails, it has a
 * message and "Try again" in its place, and the rest of the screen works; `isScreen` when it is a whole screen.
 */
export function late<Props extends object>(fetchPart: () => Promise<ComponentType<Props>>, isScreen = false) {
  let fetched: Promise<ComponentType<Props>> | undefined;
  const fetchOnce = () =>
    (fetched ??= fetchPart().catch((error) => {
      fetched = undefined;
      throw error;
    }));

  function Part({ part, props }: { part: Promise<ComponentType<Props>>; props: Props }) {
    const Loaded = use(part);
    return <Loaded {...props} />;
  }
  function Waiting(props: Props) {
    const [part] = useState(fetchOnce);
    return (
      <Suspense fallback={<ActivityIndicator aria-label="Loading" color={AppConstants.buttonColor} />}>
        <Part part={part} props={props} />
      </Suspense>
    );
  }
  return function Late(props: Props) {
    return (
      <ErrorBoundary small={!isScreen}>
        <Waiting {...props} />
      </ErrorBoundary>
    );
  };
}
