import { createContext, use, type Ref } from 'react';
import { StyleSheet, Text as PlatformText, type TextProps as PlatformTextProps } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { replaceable } from '@/platform/words';

const InsideText = createContext(false);

interface TextProps extends PlatformTextProps {
  /** What the text is, and with it its size: a heading, somebody's name, what is read, details, what stands above. */
  kind?: keyof typeof kinds;
  ref?: Ref<PlatformText>;
}

/** Text in the app's font, whatever text size the device is set to. A text within a text keeps the outer colour. */
export function Text({ kind, style, children, ...rest }: TextProps) {
  const inside = use(InsideText);
  return (
    <InsideText value={true}>
      <PlatformText
        {...rest}
        allowFontScaling={false}
        style={[styles.text, !inside && styles.colour, kind && kinds[kind], style]}
      >
        {replaceable(children)}
      </PlatformText>
    </InsideText>
  );
}

const { ScaledPixel } = AppConstants;

const kinds = StyleSheet.create({
  title: { fontFamily: AppConstants.boldFont, fontSize: AppConstants.titleSize, lineHeight: ScaledPixel[22] },
  name: { fontFamily: AppConstants.mediumFont, fontSize: AppConstants.inputSize, lineHeight: ScaledPixel[20] },
  value: { fontSize: AppConstants.inputSize, lineHeight: ScaledPixel[20] },
  small: { fontSize: AppConstants.infoSize, lineHeight: ScaledPixel[18] },
  caption: { fontSize: AppConstants.labelSize, lineHeight: ScaledPixel[16], color: look.secondaryText },
});

const styles = StyleSheet.create({
  text: { fontFamily: AppConstants.regularFont, fontVariant: ['tabular-nums'] },
  colour: { color: AppConstants.headerColor },
});
