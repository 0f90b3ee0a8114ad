import { Picture } from './Picture';

/** The app's word mark, from 80 points wide, or its mark alone, from 16. */
export function Logo({ width, markOnly }: { width: number; markOnly?: boolean }) {
  return markOnly ? (
    <Picture source={require('@/images/mark.png')} size={width} label="Quorvane" />
  ) : (
    <Picture
      source={require('@/images/logo_quorvane.png')}
      width={width}
      height={(width * 145) / 720}
      label="Quorvane"
    />
  );
}
