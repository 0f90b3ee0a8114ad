import { SearchSelectField } from '@/controls/dropdown/SearchSelectField';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/types';
import type { Fault } from '@/core/useForm';
import { useList } from '@/core/useList';
import { GetCostCenterDetails, GetProjectCodes } from '@/features/expense/services';
import type { ProjectCodeItem } from '@/features/expense/types';

interface CostCenterFieldProps<Value> {
  label: string;
  mandatory?: boolean;
  /** Kept as it is, whether or not the firm still has it, until the user picks another. */
  value: Id | undefined;
  /** Told an empty text when the pick is removed. */
  onChange: (value: Value) => void;
  fault?: Fault;
}

/** A cost centre, or a client, who is one too. Requests hold it by its words. */
export function CostCenterField({ value, onChange, ...field }: CostCenterFieldProps<string>) {
  const centers = useList(GetCostCenterDetails);
  const options = centers.rows
    .filter(({ CostCenterId }) => Number(CostCenterId) !== 0)
    .map((row) => ({ name: row.CostCenterName, text: `${row.CostCenterName} (${row.ParentUnitName})` }));
  return (
    <SearchSelectField
      {...field}
      options={options}
      onPressEmpty={centers.failure && centers.reload}
      uniqueKey="text"
      searchKey="name"
      valueExtractor={({ text }) => text}
      value={value ? { name: '', text: String(value) } : null}
      canRemove
      onChange={(center) => onChange(center?.text ?? '')}
    />
  );
}

/** A project, which requests hold by its id. */
export function ProjectCodeField({ value, onChange, ...field }: CostCenterFieldProps<Id>) {
  const projects = useList(GetProjectCodes);
  const options = projects.rows.filter((row) => Number(row.LookupParentId) === 2000 && row.ProjectCode);
  const unknown = { LookupId: Number(value), ProjectCode: String(value) } as ProjectCodeItem;
  return (
    <SearchSelectField
      {...field}
      options={options}
      onPressEmpty={projects.failure && projects.reload}
      uniqueKey="LookupId"
      searchKey="ProjectCode"
      value={value ? (options.find(({ LookupId }) => sameId(LookupId, value)) ?? unknown) : null}
      canRemove
      onChange={(project) => onChange(project?.LookupId ?? '')}
    />
  );
}
