/*
 * Shows the help texts on voice commands as titled sections. The texts come from helpSections,
 * Sections gets a render function for each, and Line sets a line's mark apart from its words.
 * Headers and lines serve as React keys, so headers may not repeat, nor lines within a section.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Screen } from '@/component/screen/Screen';
import { Sections } from '@/component/screen/Sections';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';

import { helpSections } from './help';

/** Tells which voice commands there are. */
export function InformationScreen() {
  // Worked out once, on mounting: menus that change while the screen is open do not change the
  // sections.
  const [sections] = useState(() =>
    helpSections().map(({ header, lines }) => ({
      key: header,
      title: header,
      render: () => (
        <View style={styles.lines}>
          {lines.map((line) => (
            <Line key={line} line={line} />
          ))}
        </View>
      ),
    })),
  );
  return (
    <Screen header_title="Information">
      <ScrollView contentContainerStyle={styles.content}>
        <Sections sections={sections} />
      </ScrollView>
    </Screen>
  );
}

/** The text stands clear of the number or the bullet before it. */
function Line({ line }: { line: string }) {
  // "1.Types" gives the mark "1.", and "• Leave" gives "• " with its space. Without a mark at the
  // start exec returns null and this throws, as it would for "10. Leave", because only one digit
  // is taken.
  const [mark] = /^(•|\d\.) ?/.exec(line)!;
  const isBullet = mark.startsWith('•');
  return (
    <View style={[styles.line, isBullet ? styles.bullet : styles.numbered]}>
      <Text style={[styles.text, isBullet ? styles.bulletMark : styles.number]}>{mark}</Text>
      <Text style={[styles.text, styles.rest]}>{line.slice(mark.length)}</Text>
    </View>
  );
}

const { ScaledPixel } = AppConstants;
const styles = StyleSheet.create({
  content: { paddingVertical: 12, paddingHorizontal: 16 },
  /** The first line needs no space above it. */
  lines: { marginTop: -12 },
  line: { flexDirection: 'row' },
  numbered: { marginTop: 12 },
  bullet: { marginTop: 4, marginLeft: ScaledPixel[20] },
  text: { fontSize: AppConstants.infoSize, lineHeight: ScaledPixel[20] },
  number: { width: ScaledPixel[20] },
  bulletMark: { width: ScaledPixel[14] },
  rest: { flex: 1 },
});
