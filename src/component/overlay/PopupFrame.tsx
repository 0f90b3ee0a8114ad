import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useId, useSyncExternalStore, type ReactNode } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { uncover } from '@/core/finger';
import { look } from '@/core/look';
import { InPopup, mayLeave, useHold } from '@/core/useLeaveQuestion';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { Modal } from '@/platform/modal';
import { isAnythingTyped } from '@/platform/openForms';

import { FlashBanner } from './FlashBanner';
import { IconButton } from '../basic/IconButton';
import { Pressable } from '../basic/Pressable';
import { Text } from '../basic/Text';
import { useZoomIn } from './useZoomIn';

interface PopupFrameProps {
  /** It shows only while its screen does: after a notice has led elsewhere, it is there again with the screen. */
  visible?: boolean;
  /** The back button, Escape and the close icon; the popup itself stays until `visible` says otherwise. */
  onClose: () => void;
  /** Stands at the top, with a close icon. */
  title?: string;
  /** What a screen reader says for a popup without a title. */
  label?: string;
  /** A popup without a title can have its close icon on the upper right corner. */
  cornerClose?: boolean;
  /** Whether something was typed that is lost with the popup: it asks then. It knows of forms within it by itself. */
  isTyped?: boolean;
  /** Whether a press beside the popup closes it too. */
  closesOutside?: boolean;
  /** Whether the screen behind it is darkened. */
  dimmed?: boolean;
  /** The white frame; it is centred, unless it is given a place of its own. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The layer of all popups: above the screen, clear of the keyboard. */
export function PopupFrame({
  visible: isOpen = true,
  onClose,
  isTyped = false,
  title,
  label = title,
  cornerClose,
  closesOutside,
  dimmed = true,
  style,
  children,
}: PopupFrameProps) {
  const visible = useIsInFront() && isOpen;
  useEffect(() => (visible ? uncover : undefined), [visible]);
  const key = useId();
  useHold(key, isTyped && isOpen);
  const close = async () => {
    if (!isAnythingTyped(key) || (await mayLeave())) onClose();
  };
  const scale = useZoomIn(dimmed ? 0.8 : 1, visible); // a list under its field stays there
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      visible={visible}
      onRequestClose={close}
      aria-label={label}
    >
      <KeyboardAvoidingView behavior="padding" style={[styles.layer, dimmed && styles.dimmed]}>
        {closesOutside && <Pressable tabIndex={-1} aria-hidden style={StyleSheet.absoluteFill} onPress={close} />}
        {/* It takes the focus on the page, so that opening a popup with a text field brings up no keyboard. */}
        <Animated.View
          tabIndex={-1}
          onAccessibilityEscape={close}
          style={[styles.frame, { transform: [{ scale }] }, style]}
        >
          {title !== undefined && (
            <View style={styles.head}>
              <Text role="heading" style={styles.title}>
                {title}
              </Text>
              <IconButton icon="times" label="Close" onPress={close} />
            </View>
          )}
          <InPopup value={key}>{children}</InPopup>
          {cornerClose && (
            <View style={styles.corner}>
              <IconButton
                icon="times"
                label="Close"
                size={AppConstants.ScaledPixel[14]}
                color={AppConstants.whiteColor}
                onPress={close}
              />
            </View>
          )}
        </Animated.View>
      </KeyboardAvoidingView>
      {visible && <FlashBanner />}
    </Modal>
  );
}

/** Whether the screen around it is the one that the user sees. */
function useIsInFront() {
  const navigation = useContext(NavigationContext);
  const follow = (tell: () => void) => {
    const stops = [navigation?.addListener('focus', tell), navigation?.addListener('blur', tell)];
    return () => stops.forEach((stop) => stop?.());
  };
  return useSyncExternalStore(follow, () => navigation?.isFocused() ?? true);
}

const cornerSize = AppConstants.ScaledPixel[32];

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  dimmed: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  frame: {
    width: '92%',
    maxWidth: AppConstants.ScaledWidth[400],
    maxHeight: '85%',
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.floatingShadow,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  head: { flexDirection: 'row', alignItems: 'center', paddingLeft: 16, paddingRight: 6, paddingTop: 6 },
  title: {
    flex: 1,
    paddingVertical: 10,
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.titleSize,
    lineHeight: AppConstants.ScaledPixel[22],
  },
  corner: {
    position: 'absolute',
    top: -14,
    right: -6,
    width: cornerSize,
    height: cornerSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: cornerSize / 2,
    borderWidth: 3,
    borderColor: AppConstants.whiteColor,
    backgroundColor: AppConstants.buttonColor,
  },
});
