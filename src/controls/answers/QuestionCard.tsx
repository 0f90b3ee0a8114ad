import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Text } from '@/component/basic/Text';

import { feedbackFormStyles as styles } from './feedbackFormStyles';

interface QuestionCardProps {
  /** Its place, from 1. */
  number: number;
  text: string;
  /** The control for the answer, if the form has one for this kind of question. */
  children?: ReactNode;
}

/** One question of a survey or a feedback form. */
export const QuestionCard = ({ number, text, children }: QuestionCardProps) => (
  <View style={styles.card}>
    <Text kind="name" role="heading">
      <Text style={styles.number}>{`Q ${number}.  `}</Text>
      {text}
    </Text>
    {children || (
      <Text kind="value" style={styles.quiet}>
        No options available
      </Text>
    )}
  </View>
);
