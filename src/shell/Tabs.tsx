import { createBottomTabNavigator, type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import type { ComponentType } from 'react';

import { useStore } from '@/core/store';
import { tabStacks } from '@/core/tabs';

import { allowedTabs } from './allowedTabs';
import { createTabStack } from './TabStack';
import { TabBar } from './TabBar';

const Tab = createBottomTabNavigator();
const tabBar = (props: BottomTabBarProps) => <TabBar {...props} />;

// Made once: a new component would close every open screen.
const stacks = Object.fromEntries<ComponentType>(
  Object.entries(tabStacks).map(([tab, routes]) => [tab, createTabStack(routes)]),
);

/** The tabs that this user has. The screens open in a tab stay open when others come or go. */
export function Tabs() {
  const menuOptions = useStore((state) => state.menuOptions);
  const userConfig = useStore((state) => state.userConfig);
  return (
    <Tab.Navigator backBehavior="history" screenOptions={{ headerShown: false }} tabBar={tabBar}>
      {allowedTabs(menuOptions, userConfig).map((name) => (
        <Tab.Screen key={name} name={name} component={stacks[name]} />
      ))}
    </Tab.Navigator>
  );
}
