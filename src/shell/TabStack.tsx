import { TabActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { navigationRef } from '@/core/navigationRef';
import { Routes, type RouteName } from '@/core/routes';
import { asksToLeave } from '@/core/useLeaveQuestion';

import { screenLayout } from './ScreenFrame';
import { screenOf } from './screens';

/** These come up over the others; the tab bar stays below them. */
const rising: readonly RouteName[] = [Routes.UserImage, Routes.Camera];

/** Back from a screen that was opened out of another tab returns to that tab. */
const returning = ({ route }: { route: { key: string; params?: any } }) => ({
  beforeRemove: ({ data }: { data: { action: { type: string } } }) => {
    const tab = !asksToLeave(route.key) && route.params?.backTo;
    if (tab && ['GO_BACK', 'POP'].includes(data.action.type)) navigationRef.dispatch(TabActions.jumpTo(tab));
  },
});

/** A tab with its own pile of screens; it starts with the first route. */
export function createTabStack(routes: readonly RouteName[]) {
  const Stack = createNativeStackNavigator();
  return function TabStack() {
    return (
      <Stack.Navigator screenOptions={{ headerShown: false }} screenLayout={screenLayout} screenListeners={returning}>
        {routes.map((name) => (
          <Stack.Screen
            key={name}
            name={name}
            getComponent={() => screenOf(name)}
            options={rising.includes(name) ? { animation: 'slide_from_bottom' } : undefined}
          />
        ))}
      </Stack.Navigator>
    );
  };
}
