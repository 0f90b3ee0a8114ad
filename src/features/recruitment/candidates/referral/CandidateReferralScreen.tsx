import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DashedLine } from '@/component/basic/DashedLine';
import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import { HtmlView } from '@/component/html/HtmlView';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { SearchBar } from '@/component/list/SearchBar';
import { DetailColumns } from '@/component/request/DetailColumns';
import { RequestCard } from '@/component/request/RequestCard';
import { Screen } from '@/component/screen/Screen';
import AppConstants from '@/core/AppConstants';
import { fromEntities } from '@/core/entities';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useList } from '@/core/useList';
import { hideKeyboard } from '@/platform/keyboard';

import { findPostings } from './referral';
import { getJobPostings } from './services';
import type { JobPosting } from './types';

const refer = (jobData: Partial<JobPosting>) =>
  RootNavigation.navigate(Routes.ReferralForm, { jobData, of: jobData.RRSjobId });

const yearsOf = ({ MinYrsofExp, MaxYrsOfExp }: JobPosting) => `${MinYrsofExp ?? ''}-${MaxYrsOfExp ?? ''} years`;

/** The positions for which employees may refer friends. */
export function CandidateReferralScreen() {
  const list = useList(() => getJobPostings('Both,Internal'));
  const [text, setText] = useState('');
  return (
    <Screen
      header_title="Candidate Referral"
      rightIcon="user-plus"
      rightLabel="Refer a Friend"
      onPressRight={() => refer({})}
    >
      <SearchBar value={text} onChangeText={setText} buttons={null} onSearch={hideKeyboard} />
      <SearchableAccordionList
        list={list}
        sections={findPostings(list.rows, text)}
        emptyText="No record to display"
        keyword="RRSjobId"
        showSearch={false}
        contentContainerStyle={styles.belowSearch}
        renderHeader={(posting, _, isOpen) => (
          <RequestCard
            name={posting.Positionheadline ?? ''}
            nameLines={2}
            lines={[`Experience : ${yearsOf(posting)}`]}
            isOpen={isOpen}
          />
        )}
        renderContent={(posting) => <Position {...posting} />}
      />
    </Screen>
  );
}

function Position(posting: JobPosting) {
  const { SkillStack, JobDetails, CoreResponsibilities, JobLocationName, RecuiterName } = posting;
  return (
    <View style={styles.position}>
      <DashedLine />
      <View style={styles.texts}>
        {!!SkillStack && (
          <Text kind="name" numberOfLines={1}>
            {SkillStack}
          </Text>
        )}
        {!!JobDetails && <Described label="Job Description : " html={JobDetails} />}
        {!!CoreResponsibilities && <Described label="Role And Responsibility Details: " html={CoreResponsibilities} />}
      </View>
      <DashedLine />
      <DetailColumns
        items={[['Experience : ', yearsOf(posting)], !!JobLocationName && ['Location : ', JobLocationName]]}
      />
      <View style={styles.last}>
        <View style={styles.recruiter}>
          {!!RecuiterName && <DetailColumns isLast items={[['Recuiter : ', RecuiterName, 'wide']]} />}
        </View>
        <IconButton
          icon="user-plus"
          label="Refer a Friend"
          color={AppConstants.whiteColor}
          onPress={() => refer(posting)}
          style={styles.refer}
        />
      </View>
    </View>
  );
}

const Described = ({ label, html }: { label: string; html: string }) => (
  <View>
    <Text kind="caption">{label}</Text>
    <HtmlView html={fromEntities(html)} />
  </View>
);

const styles = StyleSheet.create({
  belowSearch: { paddingTop: 0 },
  position: { paddingHorizontal: 12, paddingBottom: 12 },
  texts: { gap: 8, paddingVertical: 12 },
  last: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 8 },
  recruiter: { flex: 1, minWidth: 0 },
  refer: { width: 48, height: 48, borderRadius: 24, backgroundColor: AppConstants.buttonColor },
});
