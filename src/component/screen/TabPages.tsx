import { useEffect, useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { PageShown } from '@/core/PageShown';
import { Pager } from '@/platform/pager';

import { Pressable } from '../basic/Pressable';
import { Text } from '../basic/Text';

interface Page {
  key: string;
  /** May have two lines: "My\nRequests". */
  title: string;
  render: () => ReactNode;
}

export interface TabPagesHandle {
  show: (index: number) => void;
}

interface TabPagesProps {
  pages: readonly Page[];
  /** The page that is shown first. */
  start?: number;
  onChange?: (index: number) => void;
  /** Creates all pages at once, so that all of them load; otherwise each one when it is first seen. */
  createAll?: boolean;
  /** Instead of the tabs. */
  bar?: ReactNode;
  canSwipe?: boolean;
  ref?: Ref<TabPagesHandle>;
}

/** Pages under a row of tabs, turned by tab or by finger. A page that was seen keeps what was done in it. */
export function TabPages({ pages, start = 0, onChange, createAll, bar, canSwipe = true, ref }: TabPagesProps) {
  const [current, setCurrent] = useState((pages[start] ?? pages[0])?.key);
  const [beside, setBeside] = useState<number>();
  const shown = useRef(current);
  const page = Math.max(
    pages.findIndex(({ key }) => key === current),
    0,
  );

  const show = (index: number) => {
    const key = pages[index]?.key;
    if (key === undefined || key === shown.current) return;
    shown.current = key;
    Keyboard.dismiss();
    setCurrent(key);
    onChange?.(index);
  };
  useImperativeHandle(ref, () => ({ show }));

  const follow = (position: number) => {
    const nearest = Math.round(position);
    show(nearest);
    setBeside(position === nearest ? undefined : nearest + Math.sign(position - nearest));
  };

  return (
    <View style={styles.all}>
      {bar ?? <Tabs pages={pages} page={page} onPress={show} />}
      <Pager page={page} beside={beside} canSwipe={canSwipe} onMove={follow}>
        {pages.map(({ key, title, render }, index) => (
          <View key={key} role="tabpanel" aria-label={title} style={styles.all}>
            <PageShown value={index === page}>
              <WhenSeen isSeen={createAll || index === page || index === beside} render={render} />
            </PageShown>
          </View>
        ))}
      </Pager>
    </View>
  );
}

function WhenSeen({ isSeen, render }: { isSeen: boolean; render: () => ReactNode }) {
  const [wasSeen, setWasSeen] = useState(isSeen);
  if (isSeen && !wasSeen) setWasSeen(true);
  return wasSeen && render();
}

interface TabsProps {
  pages: readonly Page[];
  page: number;
  onPress: (index: number) => void;
}

function Tabs({ pages, page, onPress }: TabsProps) {
  const row = useRef<ScrollView>(null);
  const places = useRef<number[]>([]);
  const showTab = (index: number) => row.current?.scrollTo({ x: places.current[index] - 60 });
  useEffect(() => {
    if (page in places.current) showTab(page);
  }, [page]);
  const isEven = pages.length === 2 || pages.length === 3;
  /** Around the title; the line under it begins and ends with what stands below. */
  const inset = isEven ? 12 : 6;

  return (
    <ScrollView
      ref={row}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.tabs}
      contentContainerStyle={[styles.row, { paddingHorizontal: 16 - inset }]}
    >
      {pages.map(({ key, title }, index) => (
        <Pressable
          key={key}
          role="tab"
          aria-selected={index === page}
          onPress={() => onPress(index)}
          onLayout={({ nativeEvent }) => {
            places.current[index] = nativeEvent.layout.x;
            if (index === page) showTab(index);
          }}
          style={({ pressed }) => [
            styles.tab,
            { paddingHorizontal: inset },
            isEven && styles.evenly,
            pressed && styles.pressed,
          ]}
        >
          <Text style={[styles.title, index === page && styles.currentTitle]}>{title}</Text>
          {index === page && <View style={[styles.line, { left: inset, right: inset }]} />}
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  all: { flex: 1 },
  tabs: { flexGrow: 0, borderBottomWidth: 1, borderColor: look.hairline, backgroundColor: AppConstants.whiteColor },
  row: { flexGrow: 1, justifyContent: 'space-between' },
  tab: { minHeight: 44, minWidth: 44, alignItems: 'center', justifyContent: 'center' },
  evenly: { flex: 1 },
  pressed: { opacity: 0.5 },
  title: {
    paddingVertical: 8,
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.infoSize,
    lineHeight: AppConstants.ScaledPixel[18],
    textAlign: 'center',
    color: look.secondaryText,
  },
  currentTitle: { color: AppConstants.buttonColor },
  line: {
    position: 'absolute',
    bottom: 0,
    height: 3,
    borderTopLeftRadius: 3,
    borderTopRightRadius: 3,
    backgroundColor: AppConstants.tabBorderColor,
  },
});
