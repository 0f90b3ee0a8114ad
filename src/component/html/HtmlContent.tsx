import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { openURL } from '@/core/links';
import { showFlashMessage } from '@/core/messages';

import { htmlBlocks, type Block, type Paragraph, type Run } from './htmlBlocks';
import { Text } from '../basic/Text';

export interface HtmlContentProps {
  html: string;
  style?: StyleProp<TextStyle>;
}

export const HtmlContent = ({ html, style }: HtmlContentProps) => <Blocks blocks={htmlBlocks(html)} style={style} />;

const Blocks = ({ blocks, style }: { blocks: Block[]; style: StyleProp<TextStyle> }) => (
  <View>
    {blocks.map((block, i) =>
      Array.isArray(block) ? (
        <View key={i} style={[styles.row, isApart(blocks, i) && styles.apart]}>
          {block.map((cell, column) => (
            <View key={column} style={styles.cell}>
              <Blocks blocks={cell} style={style} />
            </View>
          ))}
        </View>
      ) : (
        <View key={i} style={[styles.paragraph, isApart(blocks, i) && styles.apart, indent(block)]}>
          {block.marker && <Text style={[styles.text, styles.marker, style]}>{block.marker}</Text>}
          <Text style={[styles.text, styles.runs, style]}>{block.runs.map(drawRun)}</Text>
        </View>
      ),
    )}
  </View>
);

const isApart = (blocks: Block[], i: number) =>
  [blocks[i - 1], blocks[i]].every(Boolean) &&
  [blocks[i - 1], blocks[i]].some((block) => (block as Paragraph).isSpaced);

const indent = ({ depth, marker }: Paragraph) => ({ paddingLeft: 20 * Math.min(marker ? depth - 1 : depth, 5) });

const drawRun = ({ text, style, link }: Run, i: number) =>
  link ? (
    <Text key={i} role="link" onPress={() => open(link)} style={[style, styles.link]}>
      {text}
    </Text>
  ) : (
    <Text key={i} style={style}>
      {text}
    </Text>
  );

const open = (link: string) => openURL(link).catch(() => showFlashMessage('Can not open this url'));

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingVertical: 4 },
  cell: { flex: 1 },
  paragraph: { flexDirection: 'row' },
  apart: { marginTop: 8 },
  text: { fontSize: AppConstants.infoSize },
  marker: { width: 20 },
  runs: { flex: 1 },
  link: { color: AppConstants.buttonColor, textDecorationLine: 'underline' },
});
