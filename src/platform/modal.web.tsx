import { useEffect, useEffectEvent } from 'react';
import { Modal as SystemModal, type ModalProps } from 'react-native';

import { isForWord } from './keyboard.web';
import { addPopup, closeTopPopup } from './openPopups';

/** Escape closes the popup on top. By itself it would close the one below for as long as that still opens. */
export function Modal({ onRequestClose, ...rest }: ModalProps) {
  const { visible = true } = rest;
  const close = useEffectEvent((event?: any) => onRequestClose?.(event));
  useEffect(() => {
    if (!visible) return;
    return addPopup(() => close());
  }, [visible]);
  return <SystemModal {...rest} />;
}

let wasForWord = false;
document.addEventListener(
  'keydown',
  (event) => {
    wasForWord = isForWord(event); // by the time that the key comes up, the word may be gone
  },
  true,
);
document.addEventListener('keyup', ({ key }) => key === 'Escape' && !wasForWord && closeTopPopup());
