import { IconButton } from './IconButton';

export const BackButton = ({ onPress }: { onPress?: () => void }) => (
  <IconButton label="Back" icon="arrow-left" onPress={onPress} />
);
