import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type PressableProps } from 'react-native';

import { Button } from '@/component/basic/Button';
import { DashedLine } from '@/component/basic/DashedLine';
import { IconButton } from '@/component/basic/IconButton';
import { pickedProps } from '@/component/list/pickedProps';
import { SearchableAccordionList, type AccordionList } from '@/component/list/SearchableAccordionList';
import { SearchBar } from '@/component/list/SearchBar';
import { SelectionBar } from '@/component/list/SelectionBar';
import { DetailColumns, type DetailColumn } from '@/component/request/DetailColumns';
import { RequestCard } from '@/component/request/RequestCard';
import AppConstants from '@/core/AppConstants';
import { contains, searched } from '@/core/text/findRows';
import { showFlashMessage } from '@/core/messages';
import { formatAmountText } from '@/core/money';
import { useLater } from '@/core/useLater';
import type { List } from '@/core/useList';
import { useSelection } from '@/core/useSelection';

import type { TimesheetSummary } from '../types';
import { LabelledTexts, type LabelledTextProps } from './LabelledTexts';

interface PeriodListProps {
  periods: List<TimesheetSummary>;
  searchBy: readonly (keyof TimesheetSummary)[];
  /** Under the project's name, each with one or several labels and their values. */
  lines: (period: TimesheetSummary) => LabelledTextProps[][];
  details: (period: TimesheetSummary) => DetailColumn[];
  onViewDetails: (period: TimesheetSummary) => void;
  /** Told the selected ones, at least one. */
  onExport: (periods: TimesheetSummary[]) => void;
  /** The funnel in the search bar. */
  filter: ReactNode;
  /** Between search and list. */
  heading?: ReactNode;
  emptyText: string;
  /** Ten at a time, with pull to refresh. */
  onRefresh?: () => void;
  /** What can be done with the selected ones, which are in view. */
  action: (selected: TimesheetSummary[]) => { title: string; onPress: () => void; disabled: boolean } | false;
}

/** Review periods to look into, to export, and to pick for one action together. */
export function PeriodList({ periods, lines, details, onRefresh, ...rest }: PeriodListProps) {
  const list = useRef<AccordionList>(null);
  const [text, setText] = useState('');
  const wanted = searched(useLater(text, 300));
  const found = wanted ? periods.rows.filter((row) => isFound(row, rest.searchBy, wanted)) : periods.rows;
  const [picked, toggle] = useSelection(periods.rows);
  const selected = found.filter((row) => picked.includes(row));
  const action = selected.length > 0 && rest.action(selected);

  const headerProps = (row: TimesheetSummary, index: number): PressableProps => ({
    onPress: () => (selected.length ? toggle(row) : list.current?.handleHeader(index)),
    onLongPress: () => {
      list.current?.closeSections();
      toggle(row);
    },
    delayLongPress: 800,
    ...(selected.length && pickedProps(selected.includes(row))),
  });

  return (
    <View style={styles.screen}>
      <SearchBar
        value={text}
        onChangeText={setText}
        buttons={
          <>
            <IconButton
              icon="file-csv"
              label="Export as CSV"
              color={AppConstants.buttonColor}
              onPress={() => (selected.length ? rest.onExport(selected) : showFlashMessage('Please select a task'))}
            />
            {rest.filter}
          </>
        }
      />
      {rest.heading}
      <SearchableAccordionList
        ref={list}
        list={periods}
        sections={found}
        emptyText={rest.emptyText}
        usePagination={!!onRefresh}
        onRefresh={onRefresh}
        headerProps={headerProps}
        contentContainerStyle={styles.rows}
        renderHeader={(row, _, isOpen) => (
          <RequestCard
            name={row.ProjectName}
            lines={lines(row).map((texts, i) => (
              <LabelledTexts key={i} texts={texts} />
            ))}
            isOpen={isOpen}
            isSelected={selected.includes(row)}
          />
        )}
        renderContent={(row) => (
          <View style={styles.details}>
            <DashedLine />
            <DetailColumns items={details(row)} />
            <Button
              button_title="VIEW DETAILS"
              onPress={() => rest.onViewDetails(row)}
              buttonStyle={styles.detailsButton}
            />
          </View>
        )}
      />
      {action && (
        <SelectionBar>
          <Button button_title={action.title} onPress={action.onPress} disabled={action.disabled} />
        </SelectionBar>
      )}
    </View>
  );
}

/** Hours are found as they are shown. */
const isFound = (row: TimesheetSummary, searchBy: PeriodListProps['searchBy'], wanted: string) =>
  searchBy.some((field) =>
    contains(field === 'TotalDuration' ? formatAmountText(row.TotalDuration) : row[field], wanted),
  );

const styles = StyleSheet.create({
  screen: { flex: 1 },
  rows: { paddingTop: 0 },
  details: { paddingHorizontal: 12, paddingBottom: 12 },
  detailsButton: { marginTop: 12 },
});
