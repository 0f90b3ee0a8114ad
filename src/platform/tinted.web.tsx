import { View, type ImageProps, type ViewStyle } from 'react-native';

interface TintedProps extends ImageProps {
  color: string;
}

/** As a mask over the colour: an image with a tint is a filter, which costs long lists their frames. */
export const Tinted = ({ source, color, style, ...rest }: TintedProps) => (
  <View
    {...rest}
    style={[
      styles.mask,
      { backgroundColor: color, maskImage: `url("${(source as { uri: string }).uri}")` } as ViewStyle,
      style as ViewStyle,
    ]}
  />
);

const styles = { mask: { maskSize: 'contain', maskPosition: 'center', maskRepeat: 'no-repeat' } as ViewStyle };
