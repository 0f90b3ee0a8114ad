import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { Logo } from '@/component/basic/Logo';
import { Picture } from '@/component/basic/Picture';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { useStore } from '@/core/store';

const { ScaledHeight, ScaledPixel } = AppConstants;
const height = ScaledPixel[32];
const widest = ScaledPixel[200];

/** What a form begins with that is seen before the app opens: whose app it is, and a title. */
export const FirmHeading = ({ title }: { title: string }) => (
  <>
    <View style={styles.logo}>
      <FirmLogo />
    </View>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
  </>
);

/** The firm's own logo; the app's when there is none or it cannot be loaded. */
function FirmLogo() {
  const organization = useStore((state) => state.organization);
  const url = organization?.LogoURL;
  const [size, setSize] = useState<{ width: number; height: number } | null>();

  useEffect(() => {
    if (!url) return;
    Image.getSize(
      url,
      (width, high) => setSize({ width: Math.min((width / high) * height, widest), height }),
      () => setSize(null),
    );
  }, [url]);

  if (!url || size === null) return <Logo width={ScaledPixel[160]} />;
  return <Picture source={{ uri: url }} height={height} {...size} label={organization.NickName} />;
}

const styles = StyleSheet.create({
  logo: { marginTop: ScaledHeight[47] },
  title: {
    marginTop: ScaledHeight[37],
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.signText,
    lineHeight: ScaledPixel[36],
  },
});
