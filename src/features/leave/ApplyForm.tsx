import { useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';

import { Text } from '@/component/basic/Text';
import { FormScreen } from '@/component/screen/FormScreen';
import type { KeyboardScrollHandle } from '@/component/screen/KeyboardScroll';
import { Walkthrough, type WalkthroughHandle } from '@/component/screen/Walkthrough';
import { log } from '@/core/log';
import { showFlashMessage } from '@/core/messages';
import type { Lookup } from '@/core/sending/known';
import { wordsOf } from '@/core/sending/result';
import { useSendOnce } from '@/core/sending/sendOnce';
import { useAction } from '@/core/sending/useAction';
import { useNote } from '@/core/sending/useSending';
import type { ServiceResult } from '@/core/types';

import { isForSelf } from './formRules';
import type { applied } from './requestLookup';
import type { ApplyParams, EmployeeLeaveType } from './types';

/** What every form of this feature is given, as a screen of its own and as a tab. */
export interface ApplyScreenProps {
  route: { params?: ApplyParams };
  /** False in a tab, below the header of its screen. */
  headerVisible?: boolean;
  ref?: Ref<WalkthroughHandle>;
}

interface ApplyFormProps extends ApplyScreenProps {
  title: string;
  /** What is filled in. */
  form: object & { type?: EmployeeLeaveType | null };
  /** Resolves with nothing when it has sent nothing. With `once` no request is made twice. */
  send: (
    once: (request: () => Promise<ServiceResult>) => Promise<ServiceResult | undefined>,
  ) => Promise<ServiceResult | undefined | false>;
  /** Finds the request when its answer got lost. */
  lookup: Lookup<any, any, typeof applied>;
  /** Empties the form: when the user wants it, and after the request was accepted. */
  onReset: () => void;
  /** Takes out of the firm's words what is not for the user. */
  clean?: (message: string, isRefusal: boolean) => string;
  /** The fields, with a `Hint` around each that is explained. */
  children: ReactNode;
}

/** The frame of the forms for leave and the like. What was filled in stays until the firm has accepted it. */
export function ApplyForm({ ref, route, title, headerVisible = true, onReset, ...rest }: ApplyFormProps) {
  const { form, send, lookup } = rest;
  const { userName } = route.params?.inputData ?? {};
  const scroll = useRef<KeyboardScrollHandle>(null);
  const walkthrough = useRef<WalkthroughHandle>(null);
  const explain = () => walkthrough.current?.start();
  useImperativeHandle(ref, () => ({ start: explain }));
  const sendOnce = useSendOnce(`sending ${title}`);
  useNote(() => sendOnce.note(lookup), form);
  const clean = rest.clean ?? ((message) => message);

  const [apply, isApplying] = useAction(async () => {
    const sendForm = async () => {
      const sent = { ...form, type: form.type?.LeaveCode }; // its balance changes with what has arrived
      const result = await send((request) => sendOnce(sent, request, lookup));
      if (!result) return;
      onReset();
      showFlashMessage(clean(wordsOf(result, ''), false));
    };
    try {
      await sendForm();
    } catch (failure) {
      log('A request was not accepted', failure);
      showFlashMessage(clean(wordsOf(failure), true));
    }
  });

  return (
    <FormScreen
      header_title={headerVisible ? title : undefined}
      rightIcon="info-circle"
      onPressRight={explain}
      secondButton={{ title: 'Reset', onPress: onReset }}
      button={{ title: 'Apply', onPress: apply, disabled: isApplying }}
      scrollRef={scroll}
    >
      <Walkthrough ref={walkthrough} scroll={scroll}>
        {!isForSelf(route.params) && !!userName && <Text kind="name">{userName}</Text>}
        {rest.children}
      </Walkthrough>
    </FormScreen>
  );
}
