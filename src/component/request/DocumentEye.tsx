import { ActivityIndicator, StyleSheet } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { openFile, saveFile } from '@/core/files';
import { showFlashMessage } from '@/core/messages';
import { useAction } from '@/core/sending/useAction';
import type { ServiceResult } from '@/core/types';

import { IconButton } from '../basic/IconButton';

interface DocumentEyeProps {
  name: string;
  /** Resolves with the document as Base64 text. */
  load: () => Promise<ServiceResult<string>>;
}

/** The eye that opens the document of a request. */
export function DocumentEye({ name, load }: DocumentEyeProps) {
  const [open, isOpening] = useAction(async () => {
    const { payload } = await load();
    if (!payload) return showFlashMessage('No attachment available.');
    const file = await saveFile(payload, name, 'base64');
    if (file) await openFile(file);
    else showFlashMessage('Oops, something went wrong please try again.');
  });
  if (isOpening)
    return <ActivityIndicator aria-label="Loading" size="small" color={AppConstants.buttonColor} style={styles.wait} />;
  return (
    <IconButton label="Open attachment" icon="eye" color={AppConstants.buttonColor} onPress={open} style={styles.eye} />
  );
}

const styles = StyleSheet.create({
  /** The finger's 44 points reach over the lines around. */
  eye: { marginVertical: -13, marginLeft: -10 },
  wait: { marginVertical: -1 },
});
