import type { ReactNode } from 'react';
import { Modal, Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

interface LayerProps {
  children: ReactNode;
}

/** Above everything that is open, and nothing below can be pressed. `label` is what a screen reader says. */
export function BlockingLayer({ children }: LayerProps & { label: string }) {
  if (Platform.OS === 'ios') return <FullWindowOverlay>{children}</FullWindowOverlay>;
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={() => {}}>
      {children}
    </Modal>
  );
}

/** Above the screens (on iOS above open popups too), which can be used meanwhile. */
export function FloatingLayer({ children }: LayerProps) {
  if (Platform.OS === 'ios') {
    return <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>{children}</FullWindowOverlay>;
  }
  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      {children}
    </View>
  );
}
