import { useRef, useState, type ComponentType } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

import { showFlashMessage } from '@/core/messages';
import { messageOf } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import type { ServiceResult, UserInfo } from '@/core/types';
import type { Fault } from '@/core/useForm';
import { useList } from '@/core/useList';
import { getUserInfo } from '@/core/user';
import { useTyped } from '@/core/useTyped';

import { Button } from '../basic/Button';
import { SearchableAccordionList, type AccordionList } from '../list/SearchableAccordionList';
import { SearchBar } from '../list/SearchBar';
import { Screen } from '../screen/Screen';
import { CommentBox } from './CommentBox';
import { DetailRows } from './DetailRows';
import { findRequests, type RequestSearch } from './findRequests';
import { RequestCard } from './RequestCard';
import { detailRows, type Detail } from './requestDetails';

/** All that tells one kind of the employee's own requests from another. */
export interface OwnRequests<Row> {
  title: string;
  load: () => Promise<ServiceResult<Row[]> | Row[]>;
  /** The field that identifies a request. */
  id: keyof Row;

  name: (row: Row, user: UserInfo) => string;
  /** Under the name. */
  line: (row: Row) => string;
  /** The field that tells whose photo the card shows; the user's own when left out. */
  photo?: keyof Row;
  /** Shown as a line and as a dot. */
  status?: keyof Row;
  details: readonly Detail<Row>[];

  /** The search bar. */
  search?: RequestSearch<Row>;
  pullBack: (row: Row, comment: string) => Promise<ServiceResult>;
}

/** What is typed for the open request. */
const noComment = { of: undefined as unknown, text: '' };

interface Marked {
  /** "N": the request can be pulled back. "Y": `Remark` tells why not. */
  IsHide: string;
  Remark?: string;
}

/** The employee's own requests and what became of them. Those that the firm marks as open for it can be pulled back. */
export function OwnRequestsScreen<Row extends Marked>(kind: OwnRequests<Row>) {
  const { search, status } = kind;
  const list = useRef<AccordionList>(null);
  const [user] = useState(() => getUserInfo()!);
  const requests = useList(() => kind.load(), { onFocus: true });
  const { rows, reload } = requests;
  const change = useChange(requests);
  const [searchText, setSearchText] = useState('');
  const [wanted, setWanted] = useState('');
  const [comment, setComment] = useTyped('comment', noComment);
  const [missing, setMissing] = useState<Fault>();
  const isOver = comment.text && rows.some((row) => row[kind.id] === comment.of && row.IsHide !== 'N');
  if (isOver) setComment(noComment); // else the screen would ask before it is left, with nothing to be seen
  const found = search && wanted ? findRequests(rows, search, wanted) : rows;

  const find = (text: string) => {
    setWanted(text);
    setComment(noComment);
    list.current?.closeSections();
  };
  const openRow = (row: Row, index: number, isOpen: boolean) => {
    // Only one that a session has ended on is still there when its request is opened.
    if (isOpen || comment.of !== row[kind.id]) setComment(noComment);
    setMissing(undefined);
    list.current?.handleHeader(index);
  };
  const startAgain = () => {
    Keyboard.dismiss();
    find('');
  };

  const [pullBack, isPulling] = useAction(async (row: Row) => {
    if (!comment.text) {
      setMissing({});
      return showFlashMessage('Please enter comment!');
    }
    const isSame = (one: Row) => one[kind.id] === row[kind.id];
    await change(kind.pullBack(row, comment.text), {
      done: (answer) => messageOf(answer, ''),
      isDone: (now) => !now.some((one) => isSame(one) && one.IsHide === 'N'),
    });
    startAgain();
  });

  const renderHeader = (row: Row, _: number, isOpen: boolean) => (
    <RequestCard
      employeeId={kind.photo ? (row[kind.photo] as string) : user.EmployeeID}
      name={kind.name(row, user)}
      lines={[kind.line(row)]}
      note={status && `Status: ${row[status] ?? ''}`}
      status={status && (row[status] as string)}
      isOpen={isOpen}
    />
  );

  const renderContent = (row: Row) => {
    const details = detailRows(kind.details, row, user);
    if (row.IsHide !== 'N') {
      return <DetailRows rows={[...details, row.IsHide === 'Y' && ['Remark', row.Remark || 'NA']]} />;
    }
    return (
      <DetailRows rows={details}>
        <CommentBox
          placeholder="Comments"
          value={comment.text}
          fault={comment.text ? undefined : missing}
          onChangeText={(text) => setComment(text ? { of: row[kind.id], text } : noComment)}
        />
        <Button button_title="Pullback" disabled={isPulling} onPress={() => pullBack(row)} />
      </DetailRows>
    );
  };

  return (
    <Screen header_title={kind.title}>
      {search && (
        <SearchBar
          placeholder="Search by name, status"
          value={searchText}
          onChangeText={(text) => {
            setSearchText(text);
            find(text);
          }}
          onSearch={() => {
            if (!searchText && search.emptyText) showFlashMessage(search.emptyText);
            find(searchText);
          }}
          onReset={() => {
            setSearchText('');
            startAgain();
            reload();
          }}
        />
      )}
      <SearchableAccordionList
        ref={list}
        list={requests}
        sections={found}
        keyword={kind.id}
        usePagination={false}
        renderHeader={renderHeader}
        renderContent={renderContent}
        headerProps={(row, index, isOpen) => ({ onPress: () => openRow(row, index, isOpen) })}
        contentContainerStyle={search && styles.belowSearch}
      />
    </Screen>
  );
}

/** A kind of own requests as a screen for the navigator. */
export function ownRequestsScreen<Row extends Marked>(kind: OwnRequests<Row>): ComponentType {
  return function Screen() {
    return <OwnRequestsScreen {...kind} />;
  };
}

const styles = StyleSheet.create({
  belowSearch: { paddingTop: 0 },
});
