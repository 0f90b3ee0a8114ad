import { useEffect, useState } from 'react';
import { Modal as SystemModal, Platform, type ModalProps } from 'react-native';

import { createQueue } from './queue';

/** How long one takes to go, in milliseconds. */
const closingTime = 500;
const closing = createQueue<object>();

/** iOS does not open a modal while another one is closing, nor afterwards: this one waits until it may. */
function PatientModal({ visible = true, ...rest }: ModalProps) {
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    if (!visible) return;
    const modal = {};
    let wasOpened = false;
    const open = () => {
      if (wasOpened || closing.first()) return;
      wasOpened = true;
      setOpen(true);
    };
    open();
    const stop = closing.subscribe(open);
    return () => {
      stop();
      setOpen(false);
      if (!wasOpened) return;
      closing.add(modal);
      setTimeout(() => closing.remove(modal), closingTime);
    };
  }, [visible]);
  return <SystemModal {...rest} visible={visible && isOpen} />;
}

export const Modal = Platform.OS === 'ios' ? PatientModal : SystemModal;
