import { useEffect, useState } from 'react';
import { Keyboard, Modal as SystemModal, Platform, type ModalProps } from 'react-native';

/**
 * iOS opens no popup while another one closes, and one that is closed while it still opens would stay, unseen, and take
 * every press. So popups come and go at once, without the system's animation, and come a moment after the last one went.
 */
function IphoneModal({ visible = true, ...rest }: ModalProps) {
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    if (!visible) return;
    Keyboard.dismiss(); // or it would come back once the popup has gone
    const timer = setTimeout(() => setOpen(true), 50);
    return () => {
      clearTimeout(timer);
      setOpen(false);
    };
  }, [visible]);
  // Taken away, not hidden: iOS would close only the popup that lies on this one.
  return visible && isOpen && <SystemModal {...rest} animationType="none" />;
}

export const Modal = Platform.OS === 'ios' ? IphoneModal : SystemModal;
