import { useNavigation } from '@react-navigation/native';

import { EmptyList } from '@/component/list/EmptyList';
import { Screen } from '@/component/screen/Screen';

/** Stands in for a screen that this version of the app does not have. */
export function NotAvailable() {
  const navigation = useNavigation();
  return (
    <Screen header_title="Not available yet" hideBack={!navigation.canGoBack()} onPress={navigation.goBack}>
      <EmptyList text="This version of the app does not have this screen." />
    </Screen>
  );
}
