import { Text } from '@/component/basic/Text';
import { Screen } from '@/component/screen/Screen';

/** Nothing leads to these two. */
export const ParticipationComponent = () => (
  <Screen>
    <Text> textInComponent </Text>
  </Screen>
);

export const AllParticiaption = ParticipationComponent;
