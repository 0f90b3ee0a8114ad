import { memo, useEffect, useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import {
  FlatList,
  LayoutAnimation,
  Pressable,
  StyleSheet,
  View,
  type FlatListProps,
  type PressableProps,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';
import { RefreshControl } from '@/platform/refresh';
import { Unfold } from '@/platform/unfold';

import { KeyboardScroll } from '../screen/KeyboardScroll';
import { sameRows, searchRows } from './listRows';
import { NoRecordsView } from './NoRecordsView';
import { SearchBar } from './SearchBar';

type DrawRow<Row> = (row: Row, index: number, isOpen: boolean) => ReactNode;

export interface AccordionList {
  /** As a tap on the header of the row at this place. */
  handleHeader: (index: number) => void;
  closeSections: () => void;
}

/** What is not told here goes on to the platform's list, such as `ListHeaderComponent`. */
interface SearchableAccordionListProps<Row> extends Omit<FlatListProps<Row>, PassedByList> {
  sections: readonly Row[];
  renderHeader: DrawRow<Row>;
  /** Below the header of the open row. */
  renderContent?: DrawRow<Row>;
  /** The field that identifies a row; its place does when left out. */
  keyword?: keyof Row;
  /** Changes what the header is and does, as for picking several rows: another `role`, a `onLongPress`. */
  headerProps?: (row: Row, index: number) => PressableProps;
  /** The white card around each row. */
  rowStyle?: StyleProp<ViewStyle>;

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

const pageSize = 10;
const start = { page: 1, open: -1 };

/** The one long list: rows that open, one at a time, with search, paging and pull to refresh. */
export function SearchableAccordionList<Row extends object>({
  sections,
  renderHeader,
  renderContent,
  keyword,
  headerProps,
  rowStyle,
  showSearch,
  searchBy = [],
  onSearchPressed,
  onChangeSearchText,
  onSearchReset,
  useAPIPagination,
  usePagination = !useAPIPagination,
  fetchNextData,
  refreshing = false,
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
  const askedFor = useRef(1);
  const { shown, open, toggle, showMore, searchText, setSearchText, restart, restarts } = useRows(
    sections,
    usePagination,
    keyword,
  );
  useEffect(() => {
    askedFor.current = 1;
  }, [restarts]);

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
    else restart(searchRows(sections, searchBy, searchText));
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
    if (useAPIPagination && fetchNextData) fetchNextData(++askedFor.current);
    else showMore();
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
        ListEmptyComponent={<NoRecordsView value="No records found." />}
        ListFooterComponent={<View style={[styles.footer, footerStyle]} />}
        renderScrollComponent={(props) => <KeyboardScroll {...props} />}
        {...rest}
        // Begins anew with other rows: one that was at its end does not notice when as many rows come and more wait.
        key={restarts}
        data={shown}
        extraData={open}
        keyExtractor={(row, index) => String((keyword && row[keyword]) ?? index)}
        renderItem={({ item, index }) => (
          <ListRow
            row={item}
            index={index}
            isOpen={index === open}
            renderHeader={renderHeader}
            renderContent={index === open ? renderContent : undefined}
            headerProps={headerProps}
            onPress={handleHeader}
            style={rowStyle}
          />
        )}
        onEndReached={reachEnd}
        onEndReachedThreshold={0.5}
        refreshControl={
          usePagination ? (
            <RefreshControl refreshing={refreshing} onRefresh={onRefresh} tintColor={AppConstants.buttonColor} />
          ) : undefined
        }
        keyboardShouldPersistTaps={keyboardShouldPersistTaps ? 'never' : 'handled'}
        style={flatListStyles}
        contentContainerStyle={[styles.content, showSearch && styles.belowSearch, contentContainerStyle]}
      />
    </View>
  );
}

/** Which rows are shown, and which of them is open. Other rows than before begin again at the top. */
function useRows<Row extends object>(sections: readonly Row[], isPaged: boolean, keyword?: keyof Row) {
  const [held, setHeld] = useState(sections);
  const [searchText, setSearchText] = useState('');
  const [{ found, page, open }, setShown] = useState<{ found?: readonly Row[]; page: number; open: number }>(start);
  const [restarts, setRestarts] = useState(0);

  const restart = (results?: readonly Row[]) => {
    setShown({ ...start, found: results });
    setRestarts(restarts + 1);
  };
  const isSame = (row?: Row, other?: Row) =>
    keyword && row && other ? row[keyword] === other[keyword] : sameRows([row], [other]);
  if (sections !== held) {
    setHeld(sections);
    if (isPaged && !sameRows(sections, held)) {
      setSearchText('');
      restart();
    }
    // Another row has come to the place of the open one.
    if (!isPaged && !isSame(sections[open], held[open])) setShown({ found, page, open: -1 });
  }

  const all = (isPaged && found) || sections;
  const shown = isPaged ? all.slice(0, page * pageSize) : all;
  const toggle = (index: number) => setShown((last) => ({ ...last, open: last.open === index ? -1 : index }));
  const showMore = () => {
    if (shown.length < all.length) setShown({ found, open, page: page + 1 });
  };
  return { shown, open, toggle, showMore, searchText, setSearchText, restart, restarts };
}

interface ListRowProps<Row> {
  row: Row;
  index: number;
  isOpen: boolean;
  renderHeader: DrawRow<Row>;
  renderContent?: DrawRow<Row>;
  headerProps?: (row: Row, index: number) => PressableProps;
  onPress: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}

const ListRow = memo(function ListRow({ row, index, isOpen, renderHeader, renderContent, ...rest }: ListRowProps<any>) {
  return (
    <View style={[styles.row, rest.style]}>
      <Pressable
        role="button"
        aria-expanded={isOpen}
        onPress={() => rest.onPress(index)}
        {...rest.headerProps?.(row, index)}
      >
        {renderHeader(row, index, isOpen)}
      </Pressable>
      {isOpen && renderContent && <Unfold>{renderContent(row, index, isOpen)}</Unfold>}
    </View>
  );
});

const opening = LayoutAnimation.create(400, 'easeInEaseOut', 'opacity');

const styles = StyleSheet.create({
  frame: { flex: 1 },
  content: { flexGrow: 1, paddingTop: 12, paddingHorizontal: 16 },
  belowSearch: { paddingTop: 0 },
  footer: { height: 100 },
  row: {
    marginBottom: 12,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.cardShadow,
  },
});
