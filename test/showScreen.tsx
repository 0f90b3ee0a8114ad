import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';

import { navigationRef } from '@/core/navigationRef';
import { store } from '@/core/store';

const Stack = createNativeStackNavigator();

/** Shows one screen by itself, opened with the params. It can be left for another one and come back to. */
export function showScreen(Screen: ComponentType<any>, params?: object) {
  const view = render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="SCREEN" component={Screen} initialParams={params} />
          <Stack.Screen name="OTHER">{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  return {
    ...view,
    leave: () => act(() => navigationRef.navigate('OTHER')),
    comeBack: () => act(() => navigationRef.goBack()),
  };
}
