import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { SearchBar } from '@/component/list/SearchBar';
import { findRows } from '@/core/text/findRows';
import { showFlashMessage } from '@/core/messages';
import type { Id, ServiceResult } from '@/core/types';
import { useLater } from '@/core/useLater';
import { useList, type List } from '@/core/useList';

import { AnchoredDropdown } from '../dropdown/AnchoredDropdown';
import { filterRequests, noCriteria, type CriteriaFields, type RequestCriteria } from './requestFilter';
import { RequestFilterPopup } from './RequestFilterPopup';

interface Employer {
  EmployerID: number;
  EmployerName: string;
}

interface RequestListTabProps<Row> {
  /** Asks for the requests of an organisation; 0 stands for the user's own. */
  load: (employerId: Id) => Promise<ServiceResult<Row[]>>;
  /** The organisations to choose from. Left out for the user's own requests, which need no filter either. */
  employers?: List<Employer>;
  /** Whose requests are shown until the user chooses, if not those of the first organisation. */
  firstEmployer?: Id;
  keyword: keyof Row;
  searchBy: readonly (keyof Row)[];
  filterBy?: CriteriaFields<Row>;
  /** Which requests are shown while no filter is in force, if not all. */
  unfiltered?: (row: Row) => boolean;
  renderHeader: (row: Row) => ReactNode;
  onPressRow: (row: Row) => void;
}

/**
 * A list of requests for journeys or of claims: one's own, or those of an organisation with a filter. It loads again
 * whenever the user comes back to it.
 */
export function RequestListTab<Row extends object>(props: RequestListTabProps<Row>) {
  const { load, employers, firstEmployer, searchBy, filterBy, unfiltered, ...rows } = props;
  const [text, setText] = useState('');
  const wantedText = useLater(text, 500);
  const [criteria, setCriteria] = useState(noCriteria);
  const [picked, setPicked] = useState<Employer>();
  const [isFirst, setFirst] = useState(true);

  const employer = picked ?? employers?.rows[0];
  const employerId = employers ? (isFirst && firstEmployer) || employer?.EmployerID : 0;
  const requests = useList(employerId === undefined ? null : () => load(employerId), {
    of: employerId,
    after: employers,
    onFocus: true,
  });

  const filter = (wanted: RequestCriteria) => {
    setText('');
    setCriteria(wanted);
    setFirst(false); // from here on the organisation that stands above the list counts
    requests.reload();
  };
  const isFiltered = Object.values(criteria).some(Boolean);
  const offered = unfiltered && !isFiltered ? requests.rows.filter(unfiltered) : requests.rows;
  const found = filterBy ? filterRequests(offered, criteria, filterBy) : offered;

  return (
    <View style={styles.tab}>
      {employers && (
        <AnchoredDropdown
          defaultText="Select Organization"
          noCaption
          options={employers.rows}
          selected={employer}
          onSelectItem={(item) => {
            setPicked(item);
            setFirst(false);
          }}
          rowKeyExtractor={({ EmployerID }) => EmployerID}
          rowValueExtractor={({ EmployerName }) => EmployerName}
          style={styles.employer}
        />
      )}
      <SearchBar
        placeholder="Search Request"
        value={text}
        onChangeText={setText}
        onSearch={() => !text && showFlashMessage('Please enter relevant topic')}
        buttons={filterBy ? <RequestFilterPopup criteria={criteria} onFilter={filter} /> : null}
      />
      <SearchableAccordionList
        {...rows}
        list={requests}
        sections={findRows(found, searchBy, wantedText)}
        contentContainerStyle={styles.belowSearch}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  employer: { marginHorizontal: 16, marginTop: 12 },
  belowSearch: { paddingTop: 0 },
});
