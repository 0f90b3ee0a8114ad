import { FieldRow } from '@/component/screen/FieldRow';
import { DateField, type DateFieldProps } from '@/controls/DateField';

type Bound = Pick<DateFieldProps, 'value' | 'onChange' | 'fault'>;

interface DayRangeFieldsProps extends Pick<DateFieldProps, 'min' | 'max' | 'caption'> {
  from: Bound;
  to: Bound;
}

/** The first and the last day of a request. */
export const DayRangeFields = ({ from, to, ...both }: DayRangeFieldsProps) => (
  <FieldRow>
    <DateField label="From date" placeholder="DD-MMM-YYYY" {...both} {...from} />
    <DateField label="To date" placeholder="DD-MMM-YYYY" {...both} {...to} />
  </FieldRow>
);
