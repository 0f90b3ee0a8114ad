import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { openURL } from '@/core/text/links';
import { showFlashMessage } from '@/core/messages';

import { htmlBlocks, type Block, type Paragraph, type Run } from './htmlBlocks';
import { Text } from '../basic/Text';

export interface HtmlContentProps {
  html: string;
  /** Draws lists without dots and numbers. */
  hasPlainLists?: boolean;
  style?: StyleProp<TextStyle>;
}

export const HtmlContent = ({ html, ...rest }: HtmlContentProps) => <Blocks blocks={htmlBlocks(html)} {...rest} />;

const Blocks = ({ blocks, ...rest }: { blocks: Block[] } & Omit<HtmlContentProps, 'html'>) => (
  <View>
    {blocks.map((block, i) =>
      Array.isArray(block) ? (
        <View key={i} style={[styles.row, isApart(blocks, i) && styles.apart]}>
          {block.map((cell, column) => (
            <View key={column} style={styles.cell}>
              <Blocks blocks={cell} {...rest} />
            </View>
          ))}
        </View>
      ) : (
        <View key={i} style={[styles.paragraph, isApart(blocks, i) && styles.apart, indent(block)]}>
          {block.marker && !rest.hasPlainLists && (
            <Text style={[styles.text, styles.marker, rest.style]}>{block.marker}</Text>
          )}
          <Text style={[styles.text, styles.runs, rest.style]}>{block.runs.map(drawRun)}</Text>
        </View>
      ),
    )}
  </View>
);

/** Paragraphs stand apart, and what follows a list; a heading belongs to what is below it. */
function isApart(blocks: Block[], i: number) {
  const [above, own] = [blocks[i - 1], blocks[i]] as Paragraph[];
  if (!above || above.isHeading) return false;
  return !!above.isSpaced || !!own.isSpaced || (above.depth > 0 && !own.depth);
}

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
  runs: { flex: 1, minWidth: 0 },
  link: { color: AppConstants.buttonColor, textDecorationLine: 'underline' },
});
