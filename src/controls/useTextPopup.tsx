import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import { useShake } from '@/component/overlay/useShake';
import { CommentBox } from '@/component/request/CommentBox';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { showAlert, showFlashMessage } from '@/core/messages';
import { useAction } from '@/core/sending/useAction';
import type { Id } from '@/core/types';
import type { Fault } from '@/core/useForm';
import { useKept } from '@/core/useKept';

import { AnchoredDropdown } from './dropdown/AnchoredDropdown';

type Reason = readonly [id: string | number, text: string];

export interface TextQuestion {
  title: string;
  /** What it is about, where the screen shows several of its kind. */
  of?: Id;
  placeholder: string;
  /** Said when nothing but blanks was typed; without it, the text may be left out. */
  missing?: string;
  /** Blanks are a text too, and an alert says when there is none. */
  takesBlanks?: boolean;
  /** To pick from, above the text. */
  reasons?: readonly Reason[];
  button?: string;
  /**
   * Does what the text is for; the id is that of the picked reason, else 0. The popup closes once this has resolved.
   * When it rejects, the user is told why, and the text stays.
   */
  send: (text: string, reasonId: Reason[0]) => unknown;
}

interface Answer {
  text: string;
  reason?: Reason;
}
const nothing: Answer = { text: '' };

/**
 * Asks for one text, as a reason for cancelling. It begins empty every time, save after a session that ended meanwhile.
 *
 *     const [askText, textPopup] = useTextPopup();
 *     askText({ title, placeholder, missing, send: (reason) => accepted(cancelRequest(id, reason)) });
 */
export function useTextPopup() {
  const [question, askText] = useState<TextQuestion>();
  const close = () => askText((last) => (last === question ? undefined : last));
  return [askText, question && <TextForm question={question} onClose={close} />] as const;
}

function TextForm({ question, onClose }: { question: TextQuestion; onClose: () => void }) {
  const { title, of = '', placeholder, missing, takesBlanks, reasons = [], button = 'Submit' } = question;
  const [{ text, reason }, setAnswer] = useKept(`${title} ${of}`, nothing);
  const [fault, setFault] = useState<Fault>();
  const [place, shake] = useShake();

  const [submit] = useAction(async () => {
    if (missing && !(takesBlanks ? text : text.trim())) {
      const mark = () => setFault({});
      shake();
      if (takesBlanks) return showAlert(missing, '', 'OK', undefined, undefined, mark);
      mark();
      return showFlashMessage(missing);
    }
    await question.send(text, reason?.[0] ?? 0);
    onClose();
  });

  return (
    <PopupFrame title={title} onClose={onClose} isTyped={!!text.trim()}>
      <View style={styles.form}>
        {reasons.length > 0 && (
          <AnchoredDropdown
            options={[...reasons]}
            selected={reason}
            onSelectItem={(picked) => setAnswer({ text, reason: picked })}
            defaultText="Select Reason"
            rowKeyExtractor={([id]) => id}
            rowValueExtractor={([, words]) => words}
          />
        )}
        <Animated.View style={[styles.field, { transform: [{ translateX: place }] }]}>
          <CommentBox
            placeholder={placeholder}
            placeholderTextColor={fault ? look.delete : look.secondaryText}
            value={text}
            fault={fault}
            onChangeText={(typed) => {
              setAnswer({ text: typed, reason });
              setFault(undefined);
            }}
            style={styles.text}
          />
        </Animated.View>
        <Button button_title={button} onPress={submit} />
      </View>
    </PopupFrame>
  );
}

const styles = StyleSheet.create({
  form: { flexShrink: 1, paddingHorizontal: 16, paddingBottom: 16, gap: 12 },
  field: { flexShrink: 1 },
  text: { flexShrink: 1, minHeight: AppConstants.ScaledHeight[96] },
});
