import type { ReactNode } from 'react';
import { Modal, Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

interface LayerProps {
  children: ReactNode;
}

interface BlockingLayerProps extends LayerProps {
  /** What a screen reader says. */
  label: string;
  /** For Android's back button; without it, that does nothing. */
  onBack?: () => void;
  /** Such as messages: what was there before the layer comes to lie on it. */
  above?: ReactNode;
}

/** Above everything that is open, and nothing below can be pressed. */
export function BlockingLayer({ onBack = () => {}, above, children }: BlockingLayerProps) {
  if (Platform.OS === 'ios') {
    // An overlay within another one comes to the screen before it, and so lies below.
    return (
      <>
        <FullWindowOverlay>{children}</FullWindowOverlay>
        {above}
      </>
    );
  }
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={onBack}>
      {children}
      {above}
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
