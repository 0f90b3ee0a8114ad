import { useEffect, useEffectEvent } from 'react';
import { Modal as SystemModal, type ModalProps } from 'react-native';

import { addPopup, closeTopPopup } from './openPopups';

/** Escape closes the popup on top. By itself it would close the one below for as long as that still opens. */
export function Modal({ onRequestClose, ...rest }: ModalProps) {
  const { visible = true } = rest;
  const close = useEffectEvent((event?: any) => onRequestClose?.(event));
  useEffect(() => {
    if (!visible) return;
    const remove = addPopup(() => close());
    return () => {
      remove();
      keepPressesOff();
    };
  }, [visible]);
  return <SystemModal {...rest} />;
}

/** How long a popup takes to fade, in milliseconds. */
const fadingTime = 250;

/** A popup that fades lets presses through: the second of two quick ones would change something behind it. */
function keepPressesOff() {
  const cover = document.createElement('div');
  cover.style.cssText = 'position: fixed; inset: 0; z-index: 9999';
  document.body.append(cover);
  setTimeout(() => cover.remove(), fadingTime);
}

document.addEventListener('keyup', ({ key }) => key === 'Escape' && closeTopPopup());
