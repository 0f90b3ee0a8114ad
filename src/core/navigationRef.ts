import { createNavigationContainerRef } from '@react-navigation/native';

/** The tree of all screens, for code that is none of them. */
export const navigationRef = createNavigationContainerRef<any>();
