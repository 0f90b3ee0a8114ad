import { wayBack } from '@/core/finger';

import { IconButton } from '../basic/IconButton';

export const BackButton = ({ onPress }: { onPress?: () => void }) => (
  <IconButton label="Back" icon="arrow-left" target={wayBack} onPress={onPress} />
);
