import { useRef, useState, type ComponentType } from 'react';
import { Keyboard, type PressableProps } from 'react-native';

import { showAlert, showFlashMessage } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { inFull, wordsOf } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import { useStore } from '@/core/store';
import type { Id, ServiceResult } from '@/core/types';
import type { Fault } from '@/core/useForm';
import { useKept } from '@/core/useKept';
import { useList } from '@/core/useList';
import { useSelection } from '@/core/useSelection';
import { useTyped } from '@/core/useTyped';

import { Button } from '../basic/Button';
import { pickedProps } from '../list/pickedProps';
import { SearchableAccordionList, type AccordionList } from '../list/SearchableAccordionList';
import { SelectionBar } from '../list/SelectionBar';
import { Screen } from '../screen/Screen';
import { approveAll } from './approveAll';
import { CommentBox } from './CommentBox';
import { DecisionBar } from './DecisionBar';
import { DetailRows } from './DetailRows';
import { DocumentEye } from './DocumentEye';
import { RequestCard } from './RequestCard';
import { detailRows, type Detail } from './requestDetails';

/** All that tells one kind of request from another. */
export interface Approval<Row> {
  title: string;
  load: () => Promise<ServiceResult<Row[]> | Row[]>;
  /** The field whose value a decision names; not needed where there is nothing to decide. */
  id?: keyof Row;

  /** The card: `EmployeeName` when left out. */
  name?: (row: Row) => string;
  /** Whose photo the card shows; null for none. */
  photo?: keyof Row | null;
  /** Under the name. */
  lines?: (row: Row) => string[];
  status?: keyof Row;
  details: readonly Detail<Row>[];
  /** Whether the details stand two in a line, each below its label. */
  inColumns?: boolean;
  /** The document of a request, as Base64 text, for the detail of the kind "document". */
  loadDocument?: (id: Id) => Promise<ServiceResult<string>>;

  decide?: (id: Id, comment: string, isApprove: boolean) => Promise<ServiceResult>;
  /** Where there is nothing to decide: another button below the details. */
  action?: { title: string; onPress: (row: Row) => void };
  /** A long press begins to select several requests, which are approved together. */
  selectsSeveral?: boolean;
  /** Which decisions need a comment. */
  commentFor?: 'reject' | 'both' | 'none';
  /** What is typed is gone when another request is opened, stays for whichever is decided, or belongs to its row. */
  comment?: 'of opened' | 'of screen' | 'of row';
  commentHint?: string;
  commentMissing?: string;
  /** What is said after a decision, instead of all that the firm says. */
  done?: (answer: ServiceResult, isApprove: boolean) => string;
  /** Leaves the screen after a decision. */
  thenBack?: boolean;

  /** Adds the search for these fields, ten rows at a time, and pull to refresh. */
  searchBy?: readonly (keyof Row)[];
  emptyText?: string;
  /** Loads again whenever the user comes back. */
  onFocus?: boolean;
}

/** A list of requests that wait for the user's decision. */
export function ApprovalScreen<Row extends object>(kind: Approval<Row>) {
  const { id, commentFor = 'reject', comment = 'of opened', searchBy } = kind;
  const list = useRef<AccordionList>(null);
  const user = useStore((state) => state.userInfo);
  const requests = useList(() => kind.load(), { onFocus: kind.onFocus, isQuiet: false });
  const { rows, peek, reloadAfterChange } = requests;
  const [comments, setComments] = useTyped<Record<string, string>>('comments', {});
  /** The request that was opened last. A comment that a session or the app has ended on is for no other. */
  const [opened, setOpened] = useKept('opened', '');
  const leftFor = useRef(opened);
  const [missing, setMissing] = useState<Fault>();
  const [selected, toggle] = useSelection(rows);

  const idOf = (row: Row) => row[id!] as Id;
  const placeOf = (row: Row) => (comment === 'of screen' ? '' : String(idOf(row)));

  const [undecided, setUndecided] = useState<Row>();
  if (undecided && !rows.some((row) => idOf(row) === idOf(undecided))) {
    const place = placeOf(undecided);
    setUndecided(undefined);
    setComments({ ...comments, [place]: '' }); // else it would go with the next decision
  }

  /** Where another request is opened, only its own comment is left: one that a session has ended on. */
  const keepComment = (row?: Row) => {
    setMissing(undefined);
    const place = row ? placeOf(row) : '';
    if (comment === 'of opened') setComments(row ? { [place]: comments[place] ?? '' } : {});
    if (comment !== 'of screen' || !row) return;
    if (leftFor.current && leftFor.current !== String(idOf(row))) setComments({});
    leftFor.current = '';
    setOpened(String(idOf(row)));
  };
  const change = useChange(requests);

  const [decide, isDeciding] = useAction(async (row: Row, isApprove: boolean) => {
    const text = comments[placeOf(row)] ?? '';
    const isNeeded = commentFor === 'both' || (commentFor === 'reject' && !isApprove);
    if (isNeeded && !text) {
      setMissing({});
      return showFlashMessage(kind.commentMissing ?? 'Please enter comment!');
    }
    Keyboard.dismiss();
    await change(kind.decide!(idOf(row), text, isApprove), {
      done: (answer) => kind.done?.(answer, isApprove) ?? wordsOf(answer, ''),
      isDone: (now) => !now.some((one) => idOf(one) === idOf(row)),
      reloads: !kind.thenBack,
    }).catch((refusal) => {
      setUndecided(row); // it stays open with its comment, if it still waits
      return inFull(Promise.reject(refusal));
    });
    setComments({});
    if (kind.thenBack) return RootNavigation.goBack();
    setUndecided(undefined);
    list.current?.closeSections();
  });

  const [approveSelected, isApproving] = useAction(async () => {
    const approve = (one: Id) => kind.decide!(one, '', true);
    const { words, isDone } = await approveAll(selected.map(idOf), approve, async () => (await peek()).map(idOf));
    showFlashMessage(words);
    if (isDone) setComments({});
    setUndecided(undefined);
    list.current?.closeSections();
    reloadAfterChange();
  });

  const headerProps = (row: Row, index: number, isOpen: boolean): PressableProps => {
    const select = () => {
      list.current?.closeSections();
      keepComment();
      toggle(row);
    };
    const open = () => {
      list.current?.handleHeader(index);
      keepComment(isOpen ? undefined : row);
    };
    return {
      onPress: selected.length ? () => toggle(row) : open,
      onLongPress: kind.selectsSeveral ? select : undefined,
      delayLongPress: 500,
      ...(selected.length && pickedProps(selected.includes(row))),
    };
  };

  const renderHeader = (row: Row, _: number, isOpen: boolean) => (
    <RequestCard
      employeeId={kind.photo === null ? undefined : (row[kind.photo ?? ('EmployeeId' as keyof Row)] as Id)}
      name={kind.name?.(row) ?? (row as { EmployeeName?: string }).EmployeeName ?? ''}
      lines={kind.lines?.(row)}
      smallLines
      status={kind.status && (row[kind.status] as string)}
      isOpen={isOpen}
      isSelected={selected.includes(row)}
    />
  );

  const renderContent = (row: Row) => (
    <DetailRows
      inColumns={kind.inColumns}
      rows={detailRows(kind.details, row, user!, (name) => (
        <DocumentEye name={name} load={() => kind.loadDocument!(idOf(row))} />
      ))}
    >
      {kind.decide && (
        <>
          <CommentBox
            placeholder={kind.commentHint ?? 'Comments'}
            value={comments[placeOf(row)] ?? ''}
            fault={comments[placeOf(row)] ? undefined : missing}
            onChangeText={(text) => {
              const place = placeOf(row);
              setComments({ ...comments, [place]: text });
              if (undecided && placeOf(undecided) === place) setUndecided(row); // it is for this one now
            }}
          />
          <DecisionBar onDecide={(isApprove) => decide(row, isApprove)} disabled={isDeciding} />
        </>
      )}
      {kind.action && <Button button_title={kind.action.title} onPress={() => kind.action!.onPress(row)} />}
    </DetailRows>
  );

  const tellSelection = () => showAlert('Information', 'Long press on any request to select multiple items', 'Ok');

  return (
    <Screen
      header_title={kind.title}
      rightIcon={kind.selectsSeveral ? 'info-circle' : undefined}
      onPressRight={tellSelection}
    >
      <SearchableAccordionList
        ref={list}
        list={requests}
        emptyText={kind.emptyText}
        keyword={id}
        searchBy={searchBy}
        usePagination={!!searchBy}
        renderHeader={renderHeader}
        renderContent={renderContent}
        headerProps={headerProps}
      />
      {selected.length > 0 && (
        <SelectionBar>
          <Button button_title="APPROVE" disabled={isApproving} onPress={approveSelected} />
        </SelectionBar>
      )}
    </Screen>
  );
}

/** Without the id, a decision would name no request. */
type Decided<Row> = { decide?: undefined } | { id: keyof Row };

/** A kind of request as a screen for the navigator. */
export function approvalScreen<Row extends object>(kind: Approval<Row> & Decided<Row>): ComponentType {
  return function Screen() {
    return <ApprovalScreen {...kind} />;
  };
}
