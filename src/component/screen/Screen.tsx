import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { RootNavigation } from '@/core/RootNavigation';

import { Header, type HeaderProps } from './Header';

/** Without `header_title` there is no header, for what can also be a part of another screen. */
interface ScreenProps extends HeaderProps {
  /** Behind forms, maps and calendars; white cards lie on grey. */
  white?: boolean;
  children: ReactNode;
}

/** A screen with its header, whose arrow goes back unless `onPress` says otherwise. */
export const Screen = ({ white, children, ...header }: ScreenProps) => (
  <View style={[styles.screen, white && styles.white]}>
    {header.header_title !== undefined && <Header onPress={RootNavigation.goBack} {...header} />}
    {children}
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppConstants.backgroundColor },
  white: { backgroundColor: AppConstants.whiteColor },
});
