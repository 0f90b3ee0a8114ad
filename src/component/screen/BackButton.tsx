import { IconButton } from '../basic/IconButton';

export const BackButton = ({ onPress }: { onPress?: () => void }) => (
  <IconButton label="Back" icon="arrow-left" onPress={onPress} />
);
