import { useEffect, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { clipped } from '@/platform/clipped';

import { Icon } from '../basic/Icon';
import { Pressable } from '../basic/Pressable';
import { Text } from '../basic/Text';

type Key = string | number;

interface Section {
  key: Key;
  title: string;
  /** Under the title, such as a sum. */
  line?: string;
  /** A button before the header, such as a mark to choose with. */
  mark?: ReactNode;
  /** Whether the card is blue, as what was chosen. */
  isSelected?: boolean;
  /** Before the title, such as an icon. */
  left?: ReactNode;
  /** Between the title and the arrow, such as a mark. */
  right?: ReactNode;
  /** Beside the header, since a button cannot stand within one: icons to edit or delete what the section shows. */
  buttons?: ReactNode;
  /** Something in it is wrong or missing. */
  hasFault?: boolean;
  /** The content; a section without one cannot be opened. */
  render?: () => ReactNode;
}

interface SectionsProps {
  sections: readonly Section[];
  /** For a screen that opens and closes sections itself: the keys of the open ones. */
  open?: readonly Key[];
  /** What is open after a press. */
  onChange?: (open: Key[]) => void;
  /** Creates all contents at once, so that they load while closed; otherwise each one when it is first opened. */
  createAll?: boolean;
  /** For titles without a line, over details in two columns. */
  isLow?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Cards that open, each by itself. The content of a closed one keeps what was done in it. */
export function Sections({ sections, open: given, onChange, createAll, isLow, style }: SectionsProps) {
  const [own, setOwn] = useState<readonly Key[]>([]);
  const open = given ?? own;
  const toggle = (key: Key) => {
    const next = open.includes(key) ? open.filter((one) => one !== key) : [...open, key];
    setOwn(next);
    onChange?.(next);
  };
  return (
    <View style={[styles.sections, style]}>
      {sections.map(({ key, ...section }) => (
        <SectionCard
          key={key}
          {...section}
          isOpen={open.includes(key)}
          isCreated={createAll}
          isLow={isLow}
          onPress={() => toggle(key)}
        />
      ))}
    </View>
  );
}

interface SectionCardProps extends Omit<Section, 'key'> {
  isOpen: boolean;
  isCreated?: boolean;
  isLow?: boolean;
  onPress: () => void;
}

function SectionCard({ title, line, left, right, buttons, hasFault, render, isOpen, ...rest }: SectionCardProps) {
  const { mark, isSelected, isLow } = rest;
  const header = (
    <>
      {left && (
        <>
          {left}
          <View style={[styles.divider, hasFault && styles.faultyDivider]} />
        </>
      )}
      <View style={styles.titles}>
        <Text style={styles.title}>{title}</Text>
        {!!line && (
          <Text kind="small" style={hasFault ? styles.faultyLine : [styles.line, isSelected && styles.onBlue]}>
            {line}
          </Text>
        )}
      </View>
      {right}
    </>
  );
  const arrow = (
    <Icon name={isOpen ? 'caret-down' : 'caret-right'} size={AppConstants.ScaledPixel[18]} color={look.secondaryText} />
  );
  return (
    <View style={[styles.card, isSelected && styles.selected, hasFault && styles.faulty]}>
      <View style={styles.head}>
        {mark && <View style={styles.mark}>{mark}</View>}
        {render ? (
          <Pressable
            role="button"
            aria-expanded={isOpen}
            onPress={rest.onPress}
            style={({ pressed }) => [
              styles.header,
              isLow && styles.low,
              !!mark && styles.afterMark,
              !!buttons && styles.beforeButtons,
              pressed && styles.pressed,
            ]}
          >
            {header}
            {!buttons && arrow}
          </Pressable>
        ) : (
          <View style={[styles.header, !!mark && styles.afterMark]}>{header}</View>
        )}
        {buttons && <View style={styles.buttons}>{buttons}</View>}
        {buttons && render && (
          <Pressable onPress={rest.onPress} aria-hidden tabIndex={-1} style={styles.arrow}>
            {arrow}
          </Pressable>
        )}
      </View>
      {render && <Content isOpen={isOpen} isCreated={rest.isCreated} isLow={isLow} render={render} />}
    </View>
  );
}

interface ContentProps {
  isOpen: boolean;
  isCreated?: boolean;
  isLow?: boolean;
  render: () => ReactNode;
}

/** Unfolds in 400 ms, and folds again. */
function Content({ isOpen, isCreated, isLow, render }: ContentProps) {
  const [target, setTarget] = useState(isOpen);
  const [isNeeded, setNeeded] = useState(isCreated || isOpen);
  const [isMoving, setMoving] = useState(false);
  const [height, setHeight] = useState(0);
  const [opened] = useState(() => new Animated.Value(Number(isOpen)));
  if (isOpen !== target) {
    setTarget(isOpen);
    setNeeded(true);
    setMoving(true);
  }

  useEffect(() => {
    if (!isMoving) return;
    const move = Animated.timing(opened, { toValue: Number(target), duration: 400, useNativeDriver: false });
    move.start(({ finished }) => finished && setMoving(false));
    return () => move.stop();
  }, [isMoving, target, opened]);

  if (!isNeeded) return null;
  return (
    <Animated.View
      style={[
        !isOpen && !isMoving && styles.closed,
        isMoving && [styles.moving, { height: opened.interpolate({ inputRange: [0, 1], outputRange: [0, height] }) }],
      ]}
    >
      <View
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height || height)}
        style={[styles.content, isLow && styles.lowContent]}
      >
        {render()}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  sections: { gap: 12 },
  card: { borderRadius: 12, backgroundColor: AppConstants.whiteColor, boxShadow: look.cardShadow },
  selected: { backgroundColor: AppConstants.selectedItemLightBlueColor },
  /** Around the card, so that nothing in it moves. */
  faulty: { outlineStyle: 'solid', outlineWidth: 1.5, outlineColor: look.delete, outlineOffset: -1.5 },
  head: { flexDirection: 'row' },
  header: {
    flex: 1,
    minHeight: AppConstants.ScaledHeight[64],
    paddingHorizontal: 16,
    paddingVertical: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  low: { minHeight: AppConstants.ScaledHeight[52], paddingVertical: 8 },
  mark: { justifyContent: 'center', paddingLeft: 6 },
  afterMark: { paddingLeft: 4 },
  beforeButtons: { paddingRight: 0 },
  pressed: { opacity: 0.5 },
  divider: { width: 1, height: 24, backgroundColor: look.dashedLine },
  faultyDivider: { backgroundColor: look.delete },
  titles: { flex: 1, minWidth: 0 },
  title: {
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.inputSize,
    lineHeight: AppConstants.ScaledPixel[20],
  },
  line: { color: look.secondaryText },
  /** The grey of other lines is too pale there. */
  onBlue: { color: look.textOnBlue },
  faultyLine: { color: look.delete },
  buttons: { flexDirection: 'row', alignItems: 'center', paddingRight: 4 },
  /** As far from the edge as without buttons. */
  arrow: { justifyContent: 'center', marginLeft: -8, paddingLeft: 4, paddingRight: 16 },
  closed: { display: 'none' },
  moving: clipped,
  content: { marginHorizontal: 16, paddingVertical: 16, borderTopWidth: 1, borderTopColor: look.hairline },
  lowContent: { paddingVertical: 4 },
});
