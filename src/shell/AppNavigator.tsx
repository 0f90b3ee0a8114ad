import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { LogoScreen } from '@/component/screen/LogoScreen';
import { Routes } from '@/core/routes';
import { useStore } from '@/core/store';
import { topLevel } from '@/core/tabs';

import { screenLayout } from './ScreenFrame';
import { topScreenOf } from './topScreens';

const Root = createNativeStackNavigator();

/** Read who is signed in while they are drawn. */
const personal: string[] = [Routes.FingerPrint, Routes.WelcomeBack, Routes.Application];

/** All screens of the app. Moving on to another top-level screen closes every open one. */
export function AppNavigator() {
  const navigation = useStore((state) => state.navigation);
  const isSignedIn = useStore((state) => !!state.userInfo);
  // The sign-in comes when all is done that belongs to signing out.
  if (!isSignedIn && personal.includes(navigation)) return <LogoScreen />;

  const routes = topLevel[navigation] ?? [Routes.Loading];
  const animation = navigation === Routes.Application ? 'slide_from_bottom' : 'default';
  return (
    <Root.Navigator screenOptions={{ headerShown: false, animation }} screenLayout={screenLayout}>
      {routes.map((name) => (
        <Root.Screen key={name} name={name} getComponent={() => topScreenOf(name)} />
      ))}
    </Root.Navigator>
  );
}
