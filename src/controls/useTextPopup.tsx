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

import { AnchoredDropdown } from './dropdown/AnchoredDropdown';

type Reason = readonly [id: string | number, text: string];

export interface TextQuestion {
  title: string;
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

interface Asked {
  question: TextQuestion;
  /** How many were asked before. */
  count: number;
  isOpen: boolean;
}

/**
 * Asks for one text, as a reason for cancelling. It begins empty every time.
 *
 *     const [askText, textPopup] = useTextPopup();
 *     askText({ title, placeholder, missing, send: (reason) => accepted(cancelRequest(id, reason)) });
 */
export function useTextPopup() {
  const [asked, setAsked] = useState<Asked>();
  const ask = (question: TextQuestion) =>
    setAsked((last) => ({ question, count: (last?.count ?? 0) + 1, isOpen: true }));
  const close = (question: TextQuestion) =>
    setAsked((last) => (last?.question === question ? { ...last, isOpen: false } : last));

  const popup = asked && (
    <TextForm key={asked.count} question={asked.question} isOpen={asked.isOpen} onClose={() => close(asked.question)} />
  );
  return [ask, popup] as const;
}

interface TextFormProps extends Omit<Asked, 'count'> {
  onClose: () => void;
}

function TextForm({ question, isOpen, onClose }: TextFormProps) {
  const { title, placeholder, missing, takesBlanks, reasons = [], button = 'Submit' } = question;
  const [text, setText] = useState('');
  const [reason, setReason] = useState<Reason>();
  const [isMissing, setMissing] = useState(false);
  const [place, shake] = useShake();

  const [submit] = useAction(async () => {
    if (missing && !(takesBlanks ? text : text.trim())) {
      setMissing(true);
      shake();
      return takesBlanks ? showAlert(missing, '', 'OK') : showFlashMessage(missing);
    }
    await question.send(text, reason?.[0] ?? 0);
    onClose();
  });

  return (
    <PopupFrame visible={isOpen} title={title} onClose={onClose} isTyped={!!text.trim()}>
      <View style={styles.form}>
        {reasons.length > 0 && (
          <AnchoredDropdown
            options={[...reasons]}
            selected={reason}
            onSelectItem={setReason}
            defaultText="Select Reason"
            rowKeyExtractor={([id]) => id}
            rowValueExtractor={([, words]) => words}
          />
        )}
        <Animated.View style={[styles.field, { transform: [{ translateX: place }] }]}>
          <CommentBox
            placeholder={placeholder}
            placeholderTextColor={isMissing ? look.delete : look.secondaryText}
            value={text}
            onChangeText={(typed) => {
              setText(typed);
              setMissing(false);
            }}
            style={[styles.text, isMissing && styles.missing]}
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
  missing: { borderColor: look.delete },
});
