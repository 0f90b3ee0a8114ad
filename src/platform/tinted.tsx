import { Image, type ImageProps } from 'react-native';

interface TintedProps extends ImageProps {
  color: string;
}

/** The shape of one of the app's own pictures in one colour. */
export const Tinted = ({ color, style, ...rest }: TintedProps) => (
  <Image resizeMode="contain" {...rest} style={[{ tintColor: color }, style]} />
);
