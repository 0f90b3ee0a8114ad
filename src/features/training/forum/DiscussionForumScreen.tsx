import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Icon } from '@/component/basic/Icon';
import { IconButton } from '@/component/basic/IconButton';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { DetailColumns } from '@/component/request/DetailColumns';
import { Screen } from '@/component/screen/Screen';
import { isAllowedClaim } from '@/core/access';
import AppConstants from '@/core/AppConstants';
import { TrainingClaims } from '@/core/tne/claims';
import { formatDate } from '@/core/dates';
import { look } from '@/core/look';
import { whileBusy } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { sameId } from '@/core/sameId';
import { accepted } from '@/core/sending/accepted';
import { useAction } from '@/core/sending/useAction';
import { recordsIn } from '@/core/useList';
import { usePages } from '@/core/usePages';
import { useRecord } from '@/core/useRecord';

import { GetUserSetupDetails } from '../services';
import { GetDiscussionList } from './services';
import type { DiscussionRecord } from './types';

const pageSize = 20;

function load(page: number) {
  const ask = () => GetDiscussionList(page, pageSize);
  return page === 1 ? whileBusy(ask) : ask();
}

const edit = (discussion?: DiscussionRecord) =>
  RootNavigation.navigate(Routes.CreateDiscussion, {
    createMode: discussion ? 'edit' : 'create',
    discussionData: discussion ?? {},
    of: discussion?.TTrainingDiscussionID,
  });

/** The discussions to which the user is invited, or has invited others. */
export function DiscussionForumScreen() {
  const claims = useRecord(async () => ({ granted: await GetUserSetupDetails() }), { isQuiet: true }).record?.granted;
  const discussions = usePages(load, { keyword: 'TTrainingDiscussionID', onFocus: true });
  const [change] = useAction(async (seen: DiscussionRecord, index: number) => {
    // As it is now: saving writes all of it over what is stored.
    const { payload } = await whileBusy(() => accepted(GetDiscussionList(Math.floor(index / pageSize) + 1, pageSize)));
    const id = seen.TTrainingDiscussionID;
    edit(recordsIn(payload).find(({ TTrainingDiscussionID }) => sameId(TTrainingDiscussionID, id)) ?? seen);
  });
  const isNarrow = useWindowDimensions().width < 360;
  return (
    <Screen
      header_title="Discussion Forum"
      rightImage={isAllowedClaim(claims, TrainingClaims.CNST_CREATE_DISCUSSION) && require('@/images/add.png')}
      rightLabel="Create Discussion"
      onPressRight={() => edit()}
    >
      <SearchableAccordionList
        list={discussions}
        keyword="TTrainingDiscussionID"
        useAPIPagination
        fetchNextData={discussions.loadMore}
        ListFooterComponent={
          discussions.rows.length ? (
            <View style={styles.footer}>
              {discussions.isLoadingMore && <ActivityIndicator aria-label="Loading" color={AppConstants.buttonColor} />}
              {discussions.hasFailed && !discussions.isLoadingMore && (
                <Button small kind="outline" button_title="Try again" onPress={discussions.loadMore} />
              )}
            </View>
          ) : null
        }
        renderHeader={({ DiscussionTitle }) => (
          <View style={styles.header}>
            <Icon name="users-three" color={AppConstants.buttonColor} />
            <Text kind="name" style={styles.title}>
              {DiscussionTitle}
            </Text>
          </View>
        )}
        renderButtons={(discussion, index) => (
          <View style={isNarrow ? styles.stacked : styles.buttons}>
            {!!discussion.CanEditDiscussion && (
              <IconButton
                icon="pencil-simple"
                label={`Edit ${discussion.DiscussionTitle}`}
                size={AppConstants.ScaledPixel[22]}
                color={AppConstants.buttonColor}
                onPress={() => change(discussion, index)}
              />
            )}
            <CommentCount discussion={discussion} />
          </View>
        )}
        renderContent={(discussion) => (
          <DetailColumns
            isLast
            items={[
              ['Created By', discussion.CreatedBy],
              ['Created Date', dayText(discussion.CreatedDate)],
              ['Last Comment by', discussion.LastCommentBy],
              ['Last Comment Date', dayText(discussion.LastCommentDate)],
            ]}
            style={styles.details}
          />
        )}
      />
    </Screen>
  );
}

const dayText = (date: string | null | undefined) => formatDate(date, 'DD-MMM-YYYY', 'UTC');

/** Opens the discussion. */
const CommentCount = ({ discussion }: { discussion: DiscussionRecord }) => (
  <Pressable
    role="button"
    aria-label={`${discussion.CommentCount} comments, ${discussion.DiscussionTitle}`}
    onPress={() =>
      RootNavigation.navigate(Routes.ViewDiscussion, {
        discussionData: discussion,
        of: discussion.TTrainingDiscussionID,
      })
    }
    hitSlop={6}
    style={({ pressed }) => [styles.count, pressed && styles.pressed]}
  >
    <Icon name="chat-circle-dots" size={AppConstants.ScaledPixel[20]} color={AppConstants.buttonColor} />
    <Text kind="small" style={styles.number}>
      {discussion.CommentCount}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  header: {
    flex: 1,
    minHeight: AppConstants.ScaledHeight[60],
    paddingLeft: 12,
    paddingVertical: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  title: { flex: 1, minWidth: 0 },
  buttons: { flexDirection: 'row', alignItems: 'center' },
  /** Leaves room for the title. */
  stacked: { alignItems: 'flex-end', paddingVertical: 8 },
  count: {
    height: AppConstants.ScaledHeight[32],
    marginLeft: 8,
    paddingHorizontal: 13,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderRadius: AppConstants.ScaledHeight[32] / 2,
    backgroundColor: look.paleViolet,
  },
  pressed: { opacity: 0.5 },
  number: { fontFamily: AppConstants.boldFont, color: AppConstants.buttonColor },
  details: {
    marginHorizontal: 12,
    paddingBottom: 4,
    borderTopWidth: 1,
    borderStyle: 'dashed',
    borderColor: look.dashedLine,
  },
  footer: { height: 100, alignItems: 'center' },
});
