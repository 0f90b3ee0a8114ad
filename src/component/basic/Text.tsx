import { createContext, use, type Ref } from 'react';
import { StyleSheet, Text as PlatformText, type TextProps } from 'react-native';

import AppConstants from '@/core/AppConstants';

const InsideText = createContext(false);

/** Text in the app's font, whatever text size the device is set to. A text within a text keeps the outer colour. */
export function Text({ style, ...rest }: TextProps & { ref?: Ref<PlatformText> }) {
  const inside = use(InsideText);
  return (
    <InsideText value={true}>
      <PlatformText {...rest} allowFontScaling={false} style={[styles.text, !inside && styles.colour, style]} />
    </InsideText>
  );
}

const styles = StyleSheet.create({
  text: { fontFamily: AppConstants.regularFont, fontVariant: ['tabular-nums'] },
  colour: { color: AppConstants.headerColor },
});
