import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import { HtmlView } from '@/component/html/HtmlView';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import AppConstants from '@/core/AppConstants';

import type { TrainingDetailRecord } from '../types';

/** Opens what the training is about. */
export function DescriptionLink({ training: { Title, Description } }: { training: TrainingDetailRecord }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Pressable role="button" aria-label="View description" hitSlop={14} onPress={() => setOpen(true)}>
        <Text kind="small" style={styles.link}>
          View
        </Text>
      </Pressable>
      <PopupFrame visible={isOpen} title={Title} onClose={() => setOpen(false)}>
        <ScrollView style={styles.scroll} contentContainerStyle={styles.text}>
          <HtmlView html={Description ?? ''} />
        </ScrollView>
      </PopupFrame>
    </>
  );
}

const styles = StyleSheet.create({
  link: { fontFamily: AppConstants.mediumFont, color: AppConstants.buttonColor, textDecorationLine: 'underline' },
  scroll: { flexGrow: 0, flexShrink: 1 },
  text: { paddingHorizontal: 16, paddingBottom: 20 },
});
