import { useLayoutEffect, useRef, useState, type RefObject } from 'react';
import { Keyboard, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Field } from '@/component/basic/Field';
import { Icon } from '@/component/basic/Icon';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import AppConstants from '@/core/AppConstants';
import { log } from '@/core/log';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';
import { useAction } from '@/core/sending/useAction';
import { store } from '@/core/store';
import { ask } from '@/platform/dialog';
import { compressVideo, readBase64, sizeOf } from '@/platform/pickedFile';
import { allowsCamera, pickDocument, pickMedia } from '@/platform/pickers';

import { choicesFor, identify, limitsOf, sizeRefusal, typeRefusal, type PickedFile, type Source } from './attachments';

interface AttachmentPickerProps {
  /** The extensions that the form takes, in small letters; they decide what the user can choose from. */
  allowedExts: string[];
  onSelect: (file: PickedFile) => void;
  /** The caption; without one, there is only what stands in the field. */
  label?: string;
  /** Stands in the field. */
  fileName?: string;
  /** These two are only told to the user; the firm's own limits hold. */
  maxSizeInMB?: number;
  maxVideoSize?: number;
  /** A video is being made smaller, or no longer. */
  onPopupVisible?: (visible: boolean) => void;
  /** How far that has come, in per cent. */
  onProgress?: (percent: number) => void;
  viewStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** Tells the page that the keyboard's focus goes on to the document, which may stand in this place then. */
const mark = { dataSet: { picks: 'document' } };

const importFailed = 'Document import failed. Please try again.';

/** Takes a photo, a video or a document from the device. */
export function AttachmentPicker(props: AttachmentPickerProps) {
  const { allowedExts, label, fileName, maxSizeInMB, maxVideoSize, viewStyle, textStyle } = props;
  const [limits] = useState(() => limitsOf(store.getState().userConfig));
  const [isChoosing, setChoosing] = useState(false);
  const choices = choicesFor(allowedExts);

  // The form may be drawn anew while a video is made smaller.
  const latest = useRef(props);
  useLayoutEffect(() => {
    latest.current = props;
  });

  const [pick] = useAction(async (source: Source) => {
    const asset = await openPicker(source)
      .catch((error) => showFlashMessage(error.message))
      .finally(() => setChoosing(false));
    if (!asset) return;
    const { name, kind } = identify(asset, source);
    const refusal = typeRefusal(name, kind, allowedExts);
    if (refusal) return showFlashMessage(refusal);

    const uri = kind === 'video' ? await compressed(asset.uri, latest) : asset.uri;
    const size = (uri === asset.uri && asset.size) || (await sizeOf(uri).catch(() => 0));
    const excess = sizeRefusal(size, kind, limits);
    if (excess) return showFlashMessage(excess);
    if (kind !== 'document') return latest.current.onSelect({ name, size, uri });

    const data = await readBase64(uri).catch((error) => log('A document cannot be read', error));
    if (data === undefined) return showFlashMessage(importFailed);
    latest.current.onSelect({ name, size, uri, data });
  });

  const open = () => {
    Keyboard.dismiss();
    if (choices.length === 1) return pick(choices[0].source);
    if (choices.length > 3) return setChoosing(true);
    const buttons = choices.map(({ text, source }) => ({ text, onPress: () => void pick(source) }));
    ask({
      title: 'Alert',
      text: '\nSelect an option',
      buttons: [...buttons, { text: 'Cancel', style: 'cancel' }],
      cancelable: true,
    });
  };

  const notes = [
    `Only ${allowedExts.join(', ')} files`,
    maxSizeInMB && `Max upload file size is ${maxSizeInMB}MB`,
    maxVideoSize && `Max upload video size is ${maxVideoSize}MB`,
  ];
  const { marginHorizontal } = StyleSheet.flatten(viewStyle) ?? {};
  return (
    <View {...mark}>
      <Field
        label={label || fileName || 'Upload Document'}
        value={label && fileName}
        onPress={open}
        right={<Icon name="upload" size={AppConstants.ScaledPixel[22]} color={look.secondaryText} />}
        style={viewStyle}
        textStyle={textStyle}
      />
      <Text style={[styles.notes, { marginHorizontal }]}>{notes.filter(Boolean).join('\n')}</Text>
      <PopupFrame visible={isChoosing} title="Select an option" closesOutside onClose={() => setChoosing(false)}>
        <View style={styles.choices}>
          {choices.map(({ text, source }) => (
            <Pressable key={source} role="button" onPress={() => pick(source)} style={styles.choice}>
              <Text style={styles.choiceText}>{text}</Text>
            </Pressable>
          ))}
        </View>
      </PopupFrame>
    </View>
  );
}

async function openPicker(source: Source) {
  if (source === 'documents') {
    const document = await pickDocument();
    if (!document) showFlashMessage(importFailed);
    return document;
  }
  const media = source.startsWith('photo') ? 'images' : 'videos';
  if (!source.endsWith('camera')) return pickMedia(media, 'library');
  const allowed = await allowsCamera().catch(() => undefined);
  if (allowed) return pickMedia(media, 'camera');
  showFlashMessage(allowed === undefined ? 'Failed to get Camera permission.' : 'Camera permission denied.');
}

/** The address of a smaller video, where the device has to make it; the video itself when that fails. */
async function compressed(uri: string, form: RefObject<AttachmentPickerProps>) {
  if (!compressVideo) return uri;
  let started = false;
  try {
    return await compressVideo(uri, (fraction) => {
      if (started) form.current.onProgress?.(Math.round(fraction * 100));
      else form.current.onPopupVisible?.(true);
      started = true;
    });
  } catch (error) {
    log('A video cannot be made smaller', error);
    return uri;
  } finally {
    form.current.onPopupVisible?.(false);
  }
}

const styles = StyleSheet.create({
  notes: {
    marginTop: 6,
    paddingHorizontal: 14,
    fontSize: AppConstants.labelSize,
    lineHeight: AppConstants.ScaledPixel[16],
    color: look.secondaryText,
  },
  choices: { paddingBottom: 8 },
  choice: { minHeight: 50, justifyContent: 'center', paddingHorizontal: 16 },
  choiceText: { fontSize: AppConstants.inputSize },
});
