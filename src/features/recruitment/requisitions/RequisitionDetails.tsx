import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { DashedLine } from '@/component/basic/DashedLine';
import { Icon } from '@/component/basic/Icon';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import { DetailColumns } from '@/component/request/DetailColumns';
import { MultiSelectDropdown } from '@/controls/dropdown/MultiSelectDropdown';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useStore } from '@/core/store';
import type { IconName } from '@/images/icons';

import { DetailLink } from '../DetailLink';
import { shownDay } from './requisitionDetails';
import { actionsFor, type CardAction, type RecruiterOption } from './requisitionList';
import type { RRSDetailRow } from './types';

interface RequisitionDetailsProps {
  row: RRSDetailRow;
  /** For whoever may hand requisitions to recruiters. */
  recruiters?: RecruiterOption[];
  /** Loads them again, for as long as that has failed. */
  loadRecruiters?: (() => void) | null;
  picked: RecruiterOption[];
  onPick: (recruiters: RecruiterOption[]) => void;
  onAct: (action: CardAction) => void;
  onAssign: () => void;
  isAssigning: boolean;
}

const icons: Record<CardAction, IconName> = {
  Edit: 'edit',
  Copy: 'copy',
  Delete: 'trash',
  Close: 'archive',
  Cancel: 'prohibit',
};

/** The open part of a requisition's card. */
export function RequisitionDetails({ row, recruiters, ...rest }: RequisitionDetailsProps) {
  const role = useStore(({ userInfo }) => userInfo?.RoleName ?? '');
  const view = () => RootNavigation.navigate(Routes.CreateRRS, { mode: 'vw', rrsId: row.RRSId });
  return (
    <View style={styles.details}>
      <View>
        <DashedLine />
        <DetailColumns
          items={[
            ['RRS ID', <DetailLink key="" title={String(row.RRSNumber)} onPress={view} />],
            ['BU', trimmed(row.OrganizationUnit)],
            ['Job Title', trimmed(row.EmployeeDesignation)],
            ['Primary Skill', given(row.Technology)],
            ['Created By', given(row.CreatedByName)],
            ['Created On', given(shownDay(row.RRSCreationDate))],
            ['Required From', given(shownDay(row.ResourceRequiredFrom))],
            !recruiters && ['Assign Recruiter', given(row.RecruiterName)],
          ]}
        />
        {recruiters && (recruiters.length > 0 || rest.loadRecruiters) && (
          <MultiSelectDropdown
            heading="Assign Recruiter"
            defaultText="Select Recruiter"
            searchPlaceHolder="Search Recruiters"
            searchKey="label"
            options={recruiters}
            onPressEmpty={rest.loadRecruiters}
            selectedItems={rest.picked}
            onSelectItem={rest.onPick}
            rowKeyExtractor={({ value }) => value}
            rowValueExtractor={({ label }) => label}
            style={styles.recruiters}
          />
        )}
        <DetailColumns
          items={[
            ['Status', given(row.RRSStatus)],
            ['Approved By', given(row.RRSApprovedByName)],
          ]}
        />
        <View style={styles.actions}>
          {actionsFor(row.RRSStatus, role).map((action) => {
            const color = action === 'Delete' ? look.delete : AppConstants.buttonColor;
            return (
              <Pressable
                key={action}
                role="button"
                aria-label={action}
                onPress={() => rest.onAct(action)}
                style={({ pressed }) => [styles.action, pressed && styles.pressed]}
              >
                <Icon name={icons[action]} color={color} size={AppConstants.ScaledPixel[22]} />
                <Text style={[styles.word, { color }]}>{action}</Text>
              </Pressable>
            );
          })}
        </View>
      </View>
      {recruiters && <Button button_title="Assign Recruiter" disabled={rest.isAssigning} onPress={rest.onAssign} />}
    </View>
  );
}

const trimmed = (text: string | null | undefined) => String(text ?? '').trim();
const given = (text: string | null | undefined) => trimmed(text) || '--';

const styles = StyleSheet.create({
  details: { paddingHorizontal: 12, paddingBottom: 12, gap: 6 },
  recruiters: { marginTop: 10 },
  actions: { flexDirection: 'row', marginTop: 6 },
  action: { flex: 1, minHeight: AppConstants.ScaledHeight[56], alignItems: 'center', justifyContent: 'center', gap: 4 },
  pressed: { opacity: 0.5 },
  word: { fontFamily: AppConstants.mediumFont, fontSize: AppConstants.labelSize },
});
