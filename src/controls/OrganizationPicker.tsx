import { StyleSheet } from 'react-native';

import { useStore } from '@/core/store';
import type { List } from '@/core/useList';

import { AnchoredDropdown } from './dropdown/AnchoredDropdown';

export interface OrganizationItem {
  Employerid: number | string;
  EmployerName: string;
}

interface OrganizationPickerProps {
  organizations: List<OrganizationItem>;
  selected: OrganizationItem | undefined;
  onSelectItem: (organization: OrganizationItem) => void;
  /** Leaves the place to the list where the firm names no organisations. */
  hidesEmpty?: boolean;
}

/** Above a list, the organisation whose records it shows; only for users who may work for several. */
export function OrganizationPicker({ organizations, hidesEmpty, ...field }: OrganizationPickerProps) {
  const canPick = useStore(({ userInfo }) => userInfo?.IsGlobalAccess === 'Y');
  const isEmpty = !organizations.rows.length && !organizations.isLoading && !organizations.failure;
  if (!canPick || (hidesEmpty && isEmpty)) return null;
  return (
    <AnchoredDropdown
      {...field}
      noCaption
      defaultText="Select Organization"
      options={organizations.rows}
      onPressEmpty={organizations.failure && organizations.reload}
      rowKeyExtractor={({ Employerid }) => Employerid}
      rowValueExtractor={({ EmployerName }) => EmployerName}
      style={styles.field}
    />
  );
}

const styles = StyleSheet.create({ field: { marginHorizontal: 16, marginTop: 12 } });
