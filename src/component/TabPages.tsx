import { useState, type ReactNode } from 'react';
import { Keyboard, Pressable, ScrollView, StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { Text } from './Text';

interface Page {
  key: string;
  title: string;
  render: () => ReactNode;
}

interface TabPagesProps {
  pages: Page[];
  /** The page that is shown first. */
  start?: number;
  onChange?: (index: number) => void;
}

/** Pages under a row of tabs. A page is drawn when it is first shown, and keeps what was typed in it. */
export function TabPages({ pages, start = 0, onChange }: TabPagesProps) {
  const [opened, setOpened] = useState([pages[start]?.key]);
  const [current = pages[0]?.key] = opened;

  const open = (key: string, index: number) => {
    Keyboard.dismiss();
    setOpened([key, ...opened.filter((other) => other !== key)]);
    onChange?.(index);
  };

  return (
    <View style={styles.all}>
      <ScrollView horizontal role="tablist" style={styles.tabs} contentContainerStyle={styles.row}>
        {pages.map(({ key, title }, index) => (
          <Pressable key={key} role="tab" aria-selected={key === current} onPress={() => open(key, index)}>
            <Text style={[styles.title, key === current && styles.currentTitle]}>{title}</Text>
            {key === current && <View style={styles.line} />}
          </Pressable>
        ))}
      </ScrollView>
      {pages.map(
        ({ key, render }) =>
          (key === current || opened.includes(key)) && (
            <View key={key} role="tabpanel" style={key === current ? styles.all : styles.hidden}>
              {render()}
            </View>
          ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  all: { flex: 1 },
  hidden: { display: 'none' },
  tabs: { flexGrow: 0, borderBottomWidth: 1, borderColor: look.hairline, backgroundColor: AppConstants.whiteColor },
  row: { flexGrow: 1, justifyContent: 'space-between', paddingHorizontal: 18, gap: 16 },
  title: {
    paddingVertical: 13,
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.infoSize,
    lineHeight: AppConstants.ScaledPixel[18],
    color: look.secondaryText,
  },
  currentTitle: { color: AppConstants.buttonColor },
  line: {
    position: 'absolute',
    left: -2,
    right: -2,
    bottom: 0,
    height: 3,
    borderTopLeftRadius: 3,
    borderTopRightRadius: 3,
    backgroundColor: AppConstants.tabBorderColor,
  },
});
