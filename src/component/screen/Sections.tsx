import { useState, type ReactNode } from 'react';
import { Animated, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { Icon } from '../basic/Icon';
import { Text } from '../basic/Text';

interface Section {
  key: string | number;
  title: string;
  /** Before the title, such as an icon. */
  left?: ReactNode;
  /** Between the title and the arrow, such as a mark. */
  right?: ReactNode;
  render: () => ReactNode;
}

interface SectionsProps {
  sections: readonly Section[];
  /** Creates all contents at once, so that they load while closed; otherwise each one when it is first opened. */
  createAll?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Cards that open, each by itself. The content of a closed one keeps what was done in it. */
export const Sections = ({ sections, createAll, style }: SectionsProps) => (
  <View style={[styles.sections, style]}>
    {sections.map(({ key, ...section }) => (
      <SectionCard key={key} {...section} isCreated={createAll} />
    ))}
  </View>
);

type Stage = 'new' | 'opening' | 'open' | 'closing' | 'closed';

function SectionCard({ title, left, right, render, isCreated }: Omit<Section, 'key'> & { isCreated?: boolean }) {
  const [stage, setStage] = useState<Stage>('new');
  const [height, setHeight] = useState(0);
  const [opened] = useState(() => new Animated.Value(0));
  const isOpen = stage === 'opening' || stage === 'open';
  const isMoving = stage === 'opening' || stage === 'closing';

  const toggle = () => {
    setStage(isOpen ? 'closing' : 'opening');
    Animated.timing(opened, { toValue: isOpen ? 0 : 1, duration: 400, useNativeDriver: false }).start(
      ({ finished }) => finished && setStage(isOpen ? 'closed' : 'open'),
    );
  };

  return (
    <View style={styles.card}>
      <Pressable
        role="button"
        aria-expanded={isOpen}
        onPress={toggle}
        style={({ pressed }) => [styles.header, pressed && styles.pressed]}
      >
        {left}
        <Text style={styles.title}>{title}</Text>
        {right}
        <Icon
          name={isOpen ? 'caret-down' : 'caret-right'}
          size={AppConstants.ScaledPixel[18]}
          color={look.secondaryText}
        />
      </Pressable>
      {(isCreated || stage !== 'new') && (
        <Animated.View
          style={[
            !isOpen && !isMoving && styles.closed,
            isMoving && [
              styles.moving,
              { height: opened.interpolate({ inputRange: [0, 1], outputRange: [0, height] }) },
            ],
          ]}
        >
          <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height || height)} style={styles.content}>
            {render()}
          </View>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  sections: { gap: 12 },
  card: { borderRadius: 12, backgroundColor: AppConstants.whiteColor, boxShadow: look.cardShadow },
  header: {
    minHeight: AppConstants.ScaledHeight[64],
    paddingHorizontal: 16,
    paddingVertical: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  pressed: { opacity: 0.5 },
  title: {
    flex: 1,
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.inputSize,
    lineHeight: AppConstants.ScaledPixel[20],
  },
  closed: { display: 'none' },
  moving: { overflow: 'hidden' },
  content: { marginHorizontal: 16, paddingVertical: 16, borderTopWidth: 1, borderTopColor: look.hairline },
});
