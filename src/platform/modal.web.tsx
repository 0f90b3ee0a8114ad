import { useEffect, useEffectEvent } from 'react';
import { Modal as SystemModal, type ModalProps } from 'react-native';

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

document.addEventListener('keyup', ({ key }) => key === 'Escape' && closeTopPopup());
