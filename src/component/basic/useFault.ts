import { use, useEffect, useEffectEvent, type RefObject } from 'react';
import type { TextInput, View } from 'react-native';

import type { Fault } from '@/core/useForm';
import { readFrom } from '@/platform/reader';

import { ShowInForm } from '../screen/ShowInForm';

/** Brings a field into view when it is marked, and puts the cursor there if it is typed in. */
export function useFault(
  fault: Fault | undefined,
  field: RefObject<View | TextInput | null>,
  input?: RefObject<TextInput | null>,
) {
  const showInForm = use(ShowInForm);
  const show = useEffectEvent(() => {
    if (field.current) showInForm(field.current);
    const place = input?.current ?? field.current;
    if (!place) return;
    place.focus();
    readFrom(place);
  });

  useEffect(() => {
    if (fault) show();
  }, [fault]);
}
