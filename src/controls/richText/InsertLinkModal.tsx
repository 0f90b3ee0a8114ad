import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Field } from '@/component/basic/Field';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';

export interface InsertLinkModalHandle {
  setModalVisible: (visible: boolean) => void;
}

interface InsertLinkModalProps {
  onDone: (link: { title: string; url: string }) => void;
  ref?: Ref<InsertLinkModalHandle>;
}

const empty = { title: '', url: '' };

export function InsertLinkModal({ onDone, ref }: InsertLinkModalProps) {
  const [visible, setVisible] = useState(false);
  const [link, setLink] = useState(empty);
  const setModalVisible = (isVisible: boolean) => {
    if (isVisible) setLink(empty);
    setVisible(isVisible);
  };
  useImperativeHandle(ref, () => ({ setModalVisible }));

  const close = () => setVisible(false);
  const done = () => {
    close();
    onDone(link);
  };

  // It is gone at once, so that the focus can go back to the text.
  if (!visible) return null;
  return (
    <PopupFrame onClose={close} closesOutside label="Insert Link" style={styles.frame}>
      <Text role="heading" style={styles.title}>
        Insert Link
      </Text>
      <Field label="Title" autoFocus value={link.title} onChangeText={(title) => setLink({ ...link, title })} />
      <Field
        label="http(s)://"
        inputMode="url"
        autoCapitalize="none"
        autoCorrect={false}
        value={link.url}
        onChangeText={(url) => setLink({ ...link, url })}
      />
      <View style={styles.buttons}>
        <Button button_title="Cancel" kind="outline" small buttonStyle={styles.button} onPress={close} />
        <Button button_title="OK" small buttonStyle={styles.button} onPress={done} />
      </View>
    </PopupFrame>
  );
}

const styles = StyleSheet.create({
  frame: { padding: 16, gap: 10 },
  title: { fontFamily: AppConstants.boldFont, fontSize: AppConstants.titleSize },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 6 },
  button: { flex: 1 },
});
