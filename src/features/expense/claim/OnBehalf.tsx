import { SearchSelectField } from '@/controls/dropdown/SearchSelectField';
import { SideChoice } from '@/controls/SideChoice';
import { isAllowedClaim } from '@/core/access';
import { TNEClaims } from '@/core/tne/claims';
import { useStore } from '@/core/store';
import { getTNEConfig } from '@/core/tne/tneConfig';
import type { FormFields } from '@/core/useForm';
import { useList } from '@/core/useList';

import { nameOf, type Claimant, type ClaimForm, type SplitWithRow } from './claimForm';
import { loadTeam } from './loadTeam';
import { SplitWith } from './SplitWith';

interface OnBehalfProps {
  claim: FormFields<ClaimForm>;
  self: Claimant;
  /** A stored draft stays with those whom it is for. */
  isLocked: boolean;
  onRowsChange: (rows: SplitWithRow[]) => void;
}

/** Whom the claim is for: the user, a member of the team, or several who share it. */
export function OnBehalf({ claim: { form, change, value }, self, isLocked, onRowsChange }: OnBehalfProps) {
  const { SplitWith: splitting } = useStore(getTNEConfig);
  const mayClaimForOthers = useStore((state) =>
    isAllowedClaim(state.tneClaims, TNEClaims.CNST_ADD_EXPENSEREQ_ONBEHALF_OF),
  );
  const team = useList(loadTeam);

  if (!mayClaimForOthers && !isLocked) return null;
  return (
    <>
      <SideChoice
        label="On Behalf"
        labelAbove
        options={[['S', 'Self'], ['T', 'Team Member'], ...(splitting.Visible ? ([['SW', 'Split With']] as const) : [])]}
        disabled={isLocked}
        {...value('onBehalf')}
      />
      {form.onBehalf === 'T' && (
        <SearchSelectField
          label="Employee Search"
          options={team.rows}
          onPressEmpty={team.failure && team.reload}
          uniqueKey="EmployeeId"
          searchKey="FullName"
          valueExtractor={nameOf}
          {...value('member')}
        />
      )}
      {form.onBehalf === 'SW' && splitting.Visible && (
        <SplitWith
          rows={form.split}
          self={self}
          team={team}
          onChange={(split) => {
            change({ split });
            onRowsChange(split);
          }}
        />
      )}
    </>
  );
}
