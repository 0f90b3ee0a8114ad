import { useEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { useStore } from '@/core/store';
import type { Question } from '@/platform/dialog';
import { questions } from '@/platform/dialog.web';
import type { Notice } from '@/platform/notifications';
import { notices, pressNotice } from '@/platform/notifications.web';
import { BlockingLayer, FloatingLayer } from '@/platform/topLayer.web';

import { Button } from '../basic/Button';
import { IconButton } from '../basic/IconButton';
import { Pressable } from '../basic/Pressable';
import { Text } from '../basic/Text';
import { useMessagePlace } from './FlashBanner';

/** What a phone's system shows and a browser does not have: questions with buttons, and notices. */
export function DialogHost() {
  const question = useSyncExternalStore(questions.subscribe, questions.first);
  const notice = useSyncExternalStore(notices.subscribe, notices.first);
  const isSignedIn = useStore((state) => !!state.userInfo);
  useEffect(() => {
    if (!isSignedIn) questions.all().forEach(takeBack);
  }, [isSignedIn]);
  return (
    <>
      {notice && <NoticeCard notice={notice} />}
      {question && <QuestionDialog key={question.key} question={question} onClose={() => questions.remove(question)} />}
    </>
  );
}

/** Whoever was asked has signed out, perhaps in another window: nobody else may answer. */
function takeBack(question: ReturnType<typeof questions.all>[number]) {
  questions.remove(question);
  cancelOf(question)?.onPress?.();
}

const cancelOf = ({ buttons }: Question) => buttons.find((button) => button.style === 'cancel');

function QuestionDialog({ question, onClose }: { question: Question; onClose: () => void }) {
  const { title, text, buttons, cancelable, onDismiss } = question;
  useMessagePlace(); // a message would lie on the question, and on its buttons
  const answer = (press?: () => void) => {
    onClose();
    press?.();
  };
  const dismiss = () => {
    const cancel = cancelOf(question);
    if (cancel) answer(cancel.onPress);
    else if (cancelable) answer(onDismiss);
  };

  return (
    <BlockingLayer role="alertdialog" label={title} aria-describedby="question" onBack={dismiss}>
      <View style={styles.dim}>
        {cancelable && <Pressable tabIndex={-1} aria-hidden style={StyleSheet.absoluteFill} onPress={dismiss} />}
        <View style={[styles.box, buttons.length === 1 && styles.oneButton]}>
          <Text style={styles.title}>{title}</Text>
          <Text id="question" style={styles.text}>
            {text.trim()}
          </Text>
          {buttons.map((button, i) => (
            <Button
              key={button.text}
              small
              kind={i === 0 ? 'filled' : 'plain'}
              button_title={button.text}
              buttonStyle={styles.button}
              onPress={() => answer(button.onPress)}
            />
          ))}
        </View>
      </View>
    </BlockingLayer>
  );
}

function NoticeCard({ notice }: { notice: Notice }) {
  return (
    <FloatingLayer>
      <View role="alert" style={styles.notice}>
        <View style={styles.noticeHead}>
          <Pressable role="button" style={styles.noticeText} onPress={() => pressNotice(notice)}>
            <Text style={styles.noticeTitle}>{notice.title}</Text>
            <Text>{notice.message}</Text>
          </Pressable>
          <IconButton icon="times" label="Close" onPress={() => notices.remove(notice)} />
        </View>
        {notice.actions.length > 0 && (
          <View style={styles.noticeButtons}>
            {notice.actions.map((action, i) => (
              <Button
                key={action}
                small
                kind={i === 0 ? 'filled' : 'plain'}
                button_title={action}
                buttonStyle={styles.noticeButton}
                onPress={() => pressNotice(notice, action)}
              />
            ))}
          </View>
        )}
      </View>
    </FloatingLayer>
  );
}

const styles = StyleSheet.create({
  dim: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  box: {
    width: 300,
    paddingHorizontal: 20,
    paddingTop: 24,
    paddingBottom: 12,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
  },
  oneButton: { paddingBottom: 20 },
  title: {
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.titleSize,
    lineHeight: AppConstants.ScaledPixel[20],
    textAlign: 'center',
  },
  text: {
    marginTop: 10,
    marginBottom: 18,
    fontSize: AppConstants.inputSize,
    lineHeight: AppConstants.ScaledPixel[20],
    textAlign: 'center',
  },
  button: { marginTop: 4 },
  notice: {
    margin: 12,
    padding: 16,
    pointerEvents: 'auto',
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.floatingShadow,
  },
  noticeHead: { flexDirection: 'row' },
  noticeText: { flex: 1, gap: 4 },
  noticeTitle: { fontFamily: AppConstants.mediumFont, fontSize: AppConstants.inputSize },
  noticeButtons: { flexDirection: 'row', gap: 8, marginTop: 12 },
  noticeButton: { flex: 1 },
});
