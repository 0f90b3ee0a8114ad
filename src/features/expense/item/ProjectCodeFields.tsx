import { Field } from '@/component/basic/Field';
import { AnchoredDropdown } from '@/controls/dropdown/AnchoredDropdown';
import { sameId } from '@/core/sameId';
import { useStore } from '@/core/store';
import { getTNEConfig } from '@/core/tne/tneConfig';
import type { FormFields } from '@/core/useForm';
import { useList } from '@/core/useList';

import { GetProjectCodes, GetProjectNamesandCodes, GetWorkLocation } from '../services';
import type { ExpenseSummaryItem, ProjectCodeItem } from '../types';

/** On whose account an item goes, and where that is. */
export function ProjectCodeFields({ item: { form, change } }: { item: FormFields<ExpenseSummaryItem> }) {
  const { isCostCenter, showProjectRegion } = useStore(getTNEConfig);
  const hasRegion = showProjectRegion.Visible;
  const codes = useList(GetProjectCodes);
  const projects = useList(hasRegion ? GetProjectNamesandCodes : null);
  const locations = useList(hasRegion ? GetWorkLocation : null);

  const rows = codes.rows.filter(({ LookupParentId, ProjectCode }) => Number(LookupParentId) === 2000 && ProjectCode);
  const toSend = ({ LookupId, CostCenterName, ParentUnitName }: ProjectCodeItem) =>
    isCostCenter.showProjectCodes ? LookupId : `${CostCenterName} (${ParentUnitName})`;
  const chosen =
    rows.find(({ LookupId }) => sameId(LookupId, form.costCenterId ?? null)) ??
    rows.find((row) => sameId(toSend(row), form.CostCenter));
  // One that the firm no longer has stays until another is picked.
  const unknown = form.CostCenter && ({ LookupId: 0, ProjectCode: String(form.CostCenter) } as ProjectCodeItem);

  const project = projects.rows.find(({ LookupId }) => sameId(LookupId, chosen?.LookupId ?? null));
  const location = locations.rows.find(({ LocationId }) => sameId(LocationId, project?.WorkLocationID ?? null));
  const region = location?.LocationName ?? (project && locations.rows.length ? '--' : '');
  return (
    <>
      <AnchoredDropdown
        heading={isCostCenter.Label}
        defaultText="Select Project Code"
        options={rows}
        onPressEmpty={codes.failure && codes.reload}
        selected={chosen ?? (unknown || null)}
        onSelectItem={(row) =>
          change({
            CostCenter: toSend(row),
            costCenterId: row.LookupId,
            ProjectRegion: isCostCenter.showProjectCodes ? row.WorkLocationID : '',
          })
        }
        rowKeyExtractor={({ LookupId }) => LookupId}
        rowValueExtractor={({ ProjectCode }) => ProjectCode ?? ''}
      />
      {hasRegion && <Field label="Project Region" disabled value={region} />}
    </>
  );
}
