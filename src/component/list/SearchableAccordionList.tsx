import { memo, useEffect, useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import {
  FlatList,
  LayoutAnimation,
  StyleSheet,
  View,
  type FlatListProps,
  type PressableProps,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import AppConstants from '@/core/AppConstants';
import { Surroundings } from '@/core/finger';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';
import type { List } from '@/core/useList';
import { RefreshControl } from '@/platform/refresh';
import { Unfold } from '@/platform/unfold';

import { Icon } from '../basic/Icon';
import { Pressable } from '../basic/Pressable';
import { ErrorBoundary } from '../screen/ErrorBoundary';
import { KeyboardScroll } from '../screen/KeyboardScroll';
import { EmptyList } from './EmptyList';
import { keysOf, placeOf, sameRows, searchRows } from './listRows';
import { RowBoundary } from './RowBoundary';
import { SearchBar } from './SearchBar';

type DrawRow<Row> = (row: Row, index: number, isOpen: boolean) => ReactNode;

export interface AccordionList {
  /** As a tap on the header of the row at this place. */
  handleHeader: (index: number) => void;
  closeSections: () => void;
}

/** What is not told here goes on to the platform's list, such as `ListHeaderComponent`. */
interface SearchableAccordionListProps<Row> extends Omit<FlatListProps<Row>, PassedByList> {
  /** What `useList` gave. Its wait, its failure and its refresh are shown by themselves. */
  list?: List<Row>;
  /** Other rows than those of `list`, as in another order. */
  sections?: readonly Row[];
  /** When there are no rows at all. */
  emptyText?: string;
  renderHeader: DrawRow<Row>;
  /** Below the header of the open row. */
  renderContent?: DrawRow<Row>;
  /** For rows that lead somewhere instead of opening. */
  onPressRow?: (row: Row, index: number) => void;
  /** Beside the header, since a button cannot stand within one: icons to edit or delete the row. An arrow follows them. */
  renderButtons?: DrawRow<Row>;
  /** The field that identifies a row; its place does when left out. */
  keyword?: keyof Row;
  /** Changes what the header is and does, as for picking several rows: another `role`, a `onLongPress`. */
  headerProps?: (row: Row, index: number, isOpen: boolean) => PressableProps;
  /** The white card around each row. */
  rowStyle?: StyleProp<ViewStyle>;

  /** On when `searchBy` says where to look. */
  showSearch?: boolean;
  searchBy?: readonly (keyof Row)[];
  /** Instead of the list's own search. */
  onSearchPressed?: () => void;
  onChangeSearchText?: (text: string) => void;
  onSearchReset?: () => void;

  /** Ten rows at a time, with search and pull to refresh; on unless the screen loads further pages itself. */
  usePagination?: boolean;
  /** The end of the list asks for the next page, first for page 2. */
  useAPIPagination?: boolean;
  fetchNextData?: (page: number) => void;
  refreshing?: boolean;
  onRefresh?: () => void;

  /** Taps only close an open keyboard. */
  keyboardShouldPersistTaps?: boolean;
  viewStyles?: StyleProp<ViewStyle>;
  flatListStyles?: StyleProp<ViewStyle>;
  footerStyle?: StyleProp<ViewStyle>;
  searchInputViewStyles?: StyleProp<ViewStyle>;
  searchInputStyles?: StyleProp<TextStyle>;
  ref?: Ref<AccordionList>;
}

type PassedByList = 'data' | 'renderItem' | 'keyExtractor' | 'refreshing' | 'onRefresh' | 'keyboardShouldPersistTaps';

const noRows: readonly never[] = [];
const pageSize = 10;
const start = { page: 1, open: -1 };

interface Shown {
  /** What the rows are searched for, while a search is in force. */
  wanted?: string;
  page: number;
  /** The place of the open row. */
  open: number;
}

/** The one long list: rows that open, one at a time, with search, paging and pull to refresh. */
export function SearchableAccordionList<Row extends object>({
  list,
  sections: rows,
  emptyText,
  renderHeader,
  renderContent,
  onPressRow,
  renderButtons,
  keyword,
  headerProps,
  rowStyle,
  searchBy = noRows,
  showSearch: wantsSearch,
  onSearchPressed,
  onChangeSearchText,
  onSearchReset,
  useAPIPagination,
  usePagination,
  fetchNextData,
  refreshing,
  onRefresh,
  keyboardShouldPersistTaps,
  viewStyles,
  flatListStyles,
  contentContainerStyle,
  footerStyle,
  searchInputViewStyles,
  searchInputStyles,
  ref,
  ...rest
}: SearchableAccordionListProps<Row>) {
  const sections = rows ?? list?.rows ?? noRows;
  const showSearch = wantsSearch ?? searchBy.length > 0;
  const isPaged = usePagination ?? !useAPIPagination;
  const askedFor = useRef(1);
  const { shown, isSearched, open, toggle, showMore, searchText, setSearchText, restart, restarts, changes } = useRows(
    sections,
    isPaged,
    searchBy,
    keyword,
  );
  const keys = keysOf(shown, keyword);
  useEffect(() => {
    askedFor.current = 1;
  }, [restarts]);

  // Nobody would see any more why rows are missing.
  const [wasSearchShown, setWasSearchShown] = useState(showSearch);
  if (showSearch !== wasSearchShown) {
    setWasSearchShown(showSearch);
    if (!showSearch && !onSearchPressed) {
      setSearchText('');
      if (isSearched) restart();
    }
  }

  const handleHeader = (index: number) => {
    LayoutAnimation.configureNext(opening);
    toggle(index);
  };
  const closeSections = () => {
    if (open >= 0) handleHeader(open);
  };
  useImperativeHandle(ref, () => ({ handleHeader, closeSections }));

  const search = () => {
    if (onSearchPressed) onSearchPressed();
    else if (!searchText) showFlashMessage('Please enter search text');
    else restart(searchText);
  };
  const reset = () => {
    setSearchText('');
    restart();
    onSearchReset?.();
  };
  const changeText = (text: string) => {
    setSearchText(text);
    onChangeSearchText?.(text);
  };
  const reachEnd = () => {
    if (!sections.length) return; // the first page is still on its way
    if (useAPIPagination && fetchNextData) {
      askedFor.current += 1;
      fetchNextData(askedFor.current);
    } else showMore();
  };

  return (
    <View style={[styles.frame, viewStyles]}>
      {showSearch && (
        <SearchBar
          value={searchText}
          onChangeText={changeText}
          onSearch={search}
          onReset={reset}
          style={searchInputViewStyles}
          inputStyle={searchInputStyles}
        />
      )}
      <FlatList
        initialNumToRender={10}
        maxToRenderPerBatch={8}
        windowSize={7}
        showsVerticalScrollIndicator={false}
        ListEmptyComponent={
          <EmptyList
            text={isSearched || !list ? 'No records found.' : emptyText}
            list={list?.rows.length ? undefined : list}
          />
        }
        ListFooterComponent={shown.length ? <View style={[styles.footer, footerStyle]} /> : null}
        renderScrollComponent={(props) => <KeyboardScroll {...props} />}
        {...rest}
        // Begins anew with other rows: one that was at its end does not notice when as many rows come and more wait.
        key={restarts}
        data={shown}
        extraData={open}
        keyExtractor={(_row, index) => keys[index]}
        renderItem={({ item, index }) => (
          <RowBoundary row={item}>
            <Surroundings value={changes}>
              <ListRow
                row={item}
                index={index}
                isOpen={index === open}
                renderHeader={renderHeader}
                renderContent={index === open ? renderContent : undefined}
                renderButtons={renderButtons}
                headerProps={headerProps}
                onPressRow={onPressRow}
                onPress={handleHeader}
                style={rowStyle}
              />
            </Surroundings>
          </RowBoundary>
        )}
        onEndReached={reachEnd}
        onEndReachedThreshold={0.5}
        refreshControl={
          isPaged ? (
            <RefreshControl
              refreshing={refreshing ?? list?.isRefreshing ?? false}
              onRefresh={onRefresh ?? list?.reload}
              tintColor={AppConstants.buttonColor}
            />
          ) : undefined
        }
        keyboardShouldPersistTaps={keyboardShouldPersistTaps ? 'never' : 'handled'}
        style={flatListStyles}
        contentContainerStyle={[styles.content, showSearch && styles.belowSearch, contentContainerStyle]}
      />
    </View>
  );
}

/**
 * Which rows are shown, and which of them is open. Other rows than before begin again at the top, unless the open one is
 * still among them: somebody is at work in it.
 */
function useRows<Row extends object>(
  sections: readonly Row[],
  isPaged: boolean,
  searchBy: readonly (keyof Row)[],
  keyword?: keyof Row,
) {
  const [held, setHeld] = useState(sections);
  const [searchText, setSearchText] = useState('');
  const [{ wanted, page, open }, setShown] = useState<Shown>(start);
  const [restarts, setRestarts] = useState(0);
  const [changes, setChanges] = useState(0);

  const restart = (text?: string) => {
    setShown({ ...start, wanted: text });
    setRestarts(restarts + 1);
  };
  const isSearched = isPaged && wanted !== undefined;
  const found = (rows: readonly Row[]) => (isSearched ? searchRows(rows, searchBy, wanted) : rows);
  const all = found(sections);

  if (sections !== held) {
    setHeld(sections);
    if (!sameRows(sections, held)) {
      setChanges(changes + 1);
      const openRow = found(held)[open];
      const place = openRow ? placeOf(openRow, open, all, keyword) : -1;
      if (!isPaged) setShown({ wanted, page, open: place });
      else if (place < 0) {
        setSearchText('');
        restart();
      } else {
        // One page more: a list that was at its end does not notice when further rows wait.
        setShown({ wanted, page: Math.max(page, Math.ceil(place / pageSize)) + 1, open: place });
      }
    }
  }

  const shown = isPaged ? all.slice(0, page * pageSize) : all;
  const toggle = (index: number) => setShown((last) => ({ ...last, open: last.open === index ? -1 : index }));
  const showMore = () => {
    if (shown.length < all.length) setShown({ wanted, open, page: page + 1 });
  };
  return {
    shown,
    isSearched,
    open,
    toggle,
    showMore,
    searchText,
    setSearchText,
    restart,
    restarts,
    changes,
  };
}

interface ListRowProps<Row> extends Pick<
  SearchableAccordionListProps<Row>,
  'renderHeader' | 'renderContent' | 'renderButtons' | 'headerProps' | 'onPressRow'
> {
  row: Row;
  index: number;
  isOpen: boolean;
  onPress: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}

const ListRow = memo(function ListRow({ row, index, isOpen, onPressRow, ...rest }: ListRowProps<any>) {
  const { renderHeader, renderContent, renderButtons, headerProps, onPress, style } = rest;
  return (
    <View style={[styles.row, style]}>
      <View style={styles.head}>
        <Pressable
          role="button"
          aria-expanded={onPressRow ? undefined : isOpen}
          onPress={() => (onPressRow ? onPressRow(row, index) : onPress(index))}
          style={({ pressed }) => [styles.header, pressed && styles.pressed]}
          {...headerProps?.(row, index, isOpen)}
        >
          {renderHeader(row, index, isOpen)}
        </Pressable>
        {renderButtons && (
          <View style={styles.buttons}>
            {renderButtons(row, index, isOpen)}
            <Pressable aria-hidden tabIndex={-1} onPress={() => onPress(index)} style={styles.arrow}>
              <Icon
                name={isOpen ? 'caret-down' : 'caret-right'}
                size={AppConstants.ScaledPixel[18]}
                color={look.secondaryText}
              />
            </Pressable>
          </View>
        )}
      </View>
      {isOpen && renderContent && (
        <Unfold>
          <ErrorBoundary small>
            <Drawn draw={() => renderContent(row, index, isOpen)} />
          </ErrorBoundary>
        </Unfold>
      )}
    </View>
  );
});

/** A boundary catches only what fails below it. */
const Drawn = ({ draw }: { draw: () => ReactNode }) => draw();

const opening = LayoutAnimation.create(400, 'easeInEaseOut', 'opacity');

const styles = StyleSheet.create({
  frame: { flex: 1 },
  content: { flexGrow: 1, paddingTop: 12, paddingHorizontal: 16 },
  belowSearch: { paddingTop: 0 },
  footer: { height: 100 },
  head: { flexDirection: 'row' },
  header: { flex: 1, minWidth: 0 },
  pressed: { opacity: 0.5 },
  buttons: { flexDirection: 'row', alignItems: 'center', paddingRight: 4 },
  arrow: { width: 36, height: 44, alignItems: 'center', justifyContent: 'center' },
  row: {
    marginBottom: 12,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.cardShadow,
  },
});
