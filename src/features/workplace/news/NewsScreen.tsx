import { useState } from 'react';
import { FlatList, ScrollView, StyleSheet } from 'react-native';

import { HtmlView } from '@/component/html/HtmlView';
import { EmptyList } from '@/component/list/EmptyList';
import { RowBoundary } from '@/component/list/RowBoundary';
import { SearchBar } from '@/component/list/SearchBar';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import { Screen } from '@/component/screen/Screen';
import AppConstants from '@/core/AppConstants';
import { findRows } from '@/core/text/findRows';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';
import { useLater } from '@/core/useLater';
import { RefreshControl } from '@/platform/refresh';

import type { NewsEventItem } from '../types';
import { kindOf, type NewsKind } from './kindOf';
import { NewsCard } from './NewsCard';
import { NewsImageGalleryPopup } from './NewsImageGalleryPopup';
import { NewsVideoPopup } from './NewsVideoPopup';
import { useNews } from './useNews';

/** The firm's news and events: texts, pictures and videos. */
export function NewsScreen() {
  const { news, pictures } = useNews();
  const [searchText, setSearchText] = useState('');
  const wanted = useLater(searchText, 500);
  const [open, setOpen] = useState<{ item: NewsEventItem; kind: NewsKind }>();
  const close = () => setOpen(undefined);

  return (
    <Screen header_title="News">
      <SearchBar
        placeholder="Search news...."
        value={searchText}
        onChangeText={setSearchText}
        onSearch={() => !searchText && showFlashMessage('Please enter relevant topic')}
        buttons={null}
      />
      <FlatList
        data={findRows(news.rows, ['NewsEventHeader'], wanted)}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => (
          <RowBoundary row={item}>
            <NewsCard
              menuData={item}
              imageData={pictures[item.DocumentId ?? '']}
              onImagePress={() => setOpen({ item, kind: kindOf(item)! })}
              onCardPress={() => setOpen({ item, kind: 'html' })}
            />
          </RowBoundary>
        )}
        ListEmptyComponent={<EmptyList list={news} />}
        refreshControl={
          <RefreshControl refreshing={news.isRefreshing} onRefresh={news.reload} tintColor={AppConstants.buttonColor} />
        }
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
      />
      {open?.kind === 'html' && (
        <PopupFrame title={open.item.NewsEventHeader} onClose={close} style={styles.popup}>
          <ScrollView style={styles.details} contentContainerStyle={styles.text}>
            <HtmlView html={String(open.item.NewsEventDetails ?? '')} hasPlainLists style={styles.words} />
          </ScrollView>
        </PopupFrame>
      )}
      {open?.kind === 'image' && <NewsImageGalleryPopup DocumentGroupId={open.item.DocumentGroupId} onClose={close} />}
      {open?.kind === 'video' && <NewsVideoPopup DocumentId={open.item.DocumentId} onClose={close} />}
    </Screen>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, gap: 12, paddingHorizontal: 16, paddingBottom: 40 },
  popup: { maxHeight: AppConstants.ScaledHeight[660] },
  details: { flexGrow: 0, flexShrink: 1, borderTopWidth: 1, borderColor: look.hairline },
  text: { padding: 16 },
  words: { fontSize: AppConstants.inputSize, lineHeight: AppConstants.ScaledPixel[22] },
});
