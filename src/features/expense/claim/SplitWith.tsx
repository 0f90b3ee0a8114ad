import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { EmployeePhoto } from '@/component/basic/EmployeePhoto';
import { Field } from '@/component/basic/Field';
import { Icon } from '@/component/basic/Icon';
import { IconButton } from '@/component/basic/IconButton';
import { FieldRow } from '@/component/screen/FieldRow';
import { LookupField } from '@/controls/LookupField';
import { SearchSelectPopup } from '@/controls/dropdown/SearchSelectPopup';
import { belowRoot } from '@/core/belowRoot';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { sameId } from '@/core/sameId';
import type { LookupItem } from '@/core/types';
import { useList, type List } from '@/core/useList';

import { GetProjectNamesandCodes } from '../services';
import { nameOf, type Claimant, type SplitWithRow } from './claimForm';
import { employeeIn, emptyRow, rowsOf } from './splitRows';

interface SplitWithProps {
  rows: SplitWithRow[];
  self: Claimant;
  team: List<Claimant>;
  onChange: (rows: SplitWithRow[]) => void;
}

/** Who shares a claim, on which project, and what part of it is theirs. */
export function SplitWith({ rows: given, self, team, onChange }: SplitWithProps) {
  const projects = useList(GetProjectNamesandCodes);
  const rows = rowsOf(given, self);
  const isListed = team.rows.some(({ EmployeeId }) => sameId(EmployeeId, self.EmployeeId));
  return (
    <View style={styles.rows}>
      {rows.map((row, index) => (
        <SplitWithCell
          key={`${rows.length} ${index}`}
          row={row}
          employees={isListed ? team.rows : [self, ...team.rows]}
          projects={belowRoot(projects.rows)}
          onChange={(part) => onChange(rows.map((one, i) => (i === index ? { ...one, ...part } : one)))}
          onRemove={index > 0 && !row.isSubmitted && (() => onChange(rows.filter((_, i) => i !== index)))}
        />
      ))}
      <IconButton
        icon="plus-circle"
        label="Add Employee"
        size={AppConstants.ScaledPixel[28]}
        color={AppConstants.buttonColor}
        onPress={() => onChange([...rows, emptyRow])}
        style={styles.add}
      />
    </View>
  );
}

interface SplitWithCellProps {
  row: SplitWithRow;
  employees: Claimant[];
  projects: LookupItem[];
  onChange: (part: Partial<SplitWithRow>) => void;
  onRemove: false | (() => void);
}

function SplitWithCell({ row, employees, projects, onChange, onRemove }: SplitWithCellProps) {
  const [isOpen, setOpen] = useState(false);
  /** What stands in the field while it is written; afterwards it shows what counts. */
  const [typed, setTyped] = useState<string>();
  const type = (percentage: string) => {
    setTyped(percentage);
    if (!/^\d{0,3}(\.\d{0,2})?$/.test(percentage)) return;
    const whole = parseInt(percentage, 10);
    onChange({ splitPercentage: Number.isNaN(whole) ? '' : whole });
  };
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Field
          label={row.EmpNameID ? 'Name' : 'Enter employee name to search'}
          mandatory
          value={row.EmpNameID}
          lines={0}
          textStyle={!!row.EmpNameID && styles.strong}
          disabled={row.isSubmitted}
          onPress={() => setOpen(true)}
          left={<EmployeePhoto employeeId={row.EmployeeId} style={styles.photo} />}
          right={<Icon name="angle-down" size={AppConstants.ScaledPixel[22]} color={look.secondaryText} />}
          style={[styles.name, !row.isSubmitted && styles.bare]}
        />
        {onRemove && (
          <IconButton
            icon="trash"
            label={`Remove ${row.EmpNameID || 'employee'}`}
            size={AppConstants.ScaledPixel[22]}
            color={look.delete}
            onPress={onRemove}
          />
        )}
      </View>
      <FieldRow>
        {projects.length > 0 && (
          <LookupField
            label="Project"
            placeholder="Select Project"
            mandatory
            disabled={row.isSubmitted}
            items={projects}
            value={row.ProjectId}
            onChange={(ProjectId) => onChange({ ProjectId })}
          />
        )}
        <Field
          label="Splitting Percentage(%)"
          mandatory
          disabled={row.isSubmitted}
          keyboardType="number-pad"
          autoCorrect={false}
          autoCapitalize="none"
          textStyle={(typed ?? row.splitPercentage) === '' ? styles.long : styles.strong}
          value={typed ?? String(row.splitPercentage)}
          onChangeText={type}
          onBlur={() => setTyped(undefined)}
        />
      </FieldRow>
      <SearchSelectPopup
        visible={isOpen}
        options={employees}
        selected={employees.filter(({ EmployeeId }) => sameId(EmployeeId, row.EmployeeId))}
        searchKey="FullName"
        uniqueKey="EmployeeId"
        keyExtractor={({ EmployeeId }) => EmployeeId}
        valueExtractor={nameOf}
        rowClicked={(employee) => {
          setOpen(false);
          onChange(employeeIn(employee));
        }}
        cancelClicked={() => setOpen(false)}
      />
    </View>
  );
}

const photo = AppConstants.ScaledPixel[40];

const styles = StyleSheet.create({
  rows: { gap: 10 },
  card: {
    padding: 12,
    paddingTop: 4,
    gap: 4,
    borderWidth: 1,
    borderColor: AppConstants.borderColor,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
  },
  head: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
  bare: { borderWidth: 0, paddingHorizontal: 0 },
  photo: { width: photo, height: photo, borderRadius: photo / 2 },
  strong: { fontFamily: AppConstants.mediumFont },
  /** The label has to fit into half a row. */
  long: { fontSize: AppConstants.labelSize },
  add: { alignSelf: 'center' },
});
