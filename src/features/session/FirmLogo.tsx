import { useEffect, useState } from 'react';
import { Image } from 'react-native';

import { Logo } from '@/component/Logo';
import { Picture } from '@/component/Picture';
import AppConstants from '@/core/AppConstants';
import { useStore } from '@/core/store';

const { ScaledPixel } = AppConstants;
const height = ScaledPixel[32];
const widest = ScaledPixel[200];

/** The firm's own logo; the app's when there is none or it cannot be loaded. */
export function FirmLogo() {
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
