import { ScrollView, StyleSheet, View } from 'react-native';

import { CardSection } from '@/component/basic/CardSection';
import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import { EmptyList } from '@/component/list/EmptyList';
import { DecisionBar } from '@/component/request/DecisionBar';
import { DetailColumns } from '@/component/request/DetailColumns';
import { Screen } from '@/component/screen/Screen';
import { Sections } from '@/component/screen/Sections';
import AppConstants from '@/core/AppConstants';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given } from '@/core/routes';
import { failure } from '@/core/sending/result';
import { useStore } from '@/core/store';
import { dial, writeMail } from '@/core/text/contact';
import type { Id } from '@/core/types';
import { type Changed, useList } from '@/core/useList';
import { useRecord } from '@/core/useRecord';

import { DetailLink } from '../../DetailLink';
import type { CandidateDetailsParams } from '../../interviews/types';
import { GetCurrencies } from '../../services';
import { CandidateImage } from '../CandidateImage';
import { DecisionPanel } from '../DecisionPanel';
import { getSelectCandidateDetails } from '../services';
import { useShortlisting } from '../shortlisting/useShortlisting';
import type { CandidateProfile, Row } from '../types';
import { localDay, text } from './fields';
import { personIn, rightsIn } from './profile';
import { profileSections } from './profileSections';

type Opened = Partial<CandidateDetailsParams['paramData']>;

async function load(shortlistId: Id) {
  const { payload } = await getSelectCandidateDetails(shortlistId);
  if (!Array.isArray(payload?.recordsets)) throw failure(0);
  return payload;
}

/** All that is known of a candidate; who is asked for it decides here whether they come into the shortlist. */
export function CandidateDetailsScreen({ route }: Given<'CANDIDATE_DETAILS'>) {
  const opened: Opened = route.params?.paramData ?? {};
  const { ShortListId } = opened;
  const loaded = useRecord(ShortListId ? () => load(ShortListId) : null);
  const isThere = loaded.record || !ShortListId;
  return (
    <Screen header_title="Candidate Details">
      {isThere ? (
        <Candidate
          opened={opened}
          shown={loaded}
          profile={loaded.record?.recordsets ?? ([] as unknown as CandidateProfile)}
        />
      ) : (
        <EmptyList list={loaded} />
      )}
    </Screen>
  );
}

interface CandidateProps {
  opened: Opened;
  profile: CandidateProfile;
  /** How that is loaded. */
  shown: Changed<unknown>;
}

function Candidate({ opened, profile, shown }: CandidateProps) {
  const me = useStore(({ userInfo }) => userInfo?.EmployeeID ?? 0);
  const { seesPay, canDecide } = rightsIn(opened, me, profile);
  const person = personIn(profile);
  const currencies = useList(person && seesPay ? () => GetCurrencies(person.EmployerId) : null, {
    isQuiet: true,
    isUnseen: true,
  });
  const { comment, bar } = useShortlisting({
    shown,
    shortlistId: opened.ShortListId ?? 0,
    mappingId: opened.CandidateMappingID,
    isMissing: (written) => !written.trim(),
  });
  return (
    <DecisionPanel label="Approver Comments" comment={comment} bar={canDecide && <DecisionBar {...bar} />}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <ContactCard opened={opened} person={person} />
        <Sections
          isLow
          style={styles.sections}
          sections={profileSections({ profile, seesPay, currencies: currencies.rows })}
        />
      </ScrollView>
    </DecisionPanel>
  );
}

function ContactCard({ opened, person }: { opened: Opened; person: Row | undefined }) {
  const row = person ?? {};
  const name = row.FirstName && row.LastName ? `${row.FirstName} ${row.LastName}` : '';
  const openMenu = (tab: 'notes' | 'attachments') => {
    if (!person) return;
    RootNavigation.navigate(Routes.ScrollableMenu, {
      data: {
        tab,
        SourceId: null,
        showStatus: true,
        showAddComment: false,
        shortlistid: person.Shortlistid,
        details: { CandidateMappingID: opened.CandidateMappingID!, CandidateName: name || undefined },
      },
      initialPage: tab === 'notes' ? 0 : 1,
      candidateId: opened.CandidateId!,
    });
  };
  const link = (value: string | null | undefined, open: (value: string) => unknown) =>
    value ? <DetailLink role="link" title={value} onPress={() => open(value)} /> : '--';
  const told = (value: unknown) => text(value, row, []);
  return (
    <CardSection style={styles.card}>
      <View style={styles.top}>
        <CandidateImage CandidateId={opened.CandidateId} />
        <Text kind="title" style={styles.name}>
          {name}
        </Text>
        <View style={styles.icons}>
          <IconButton icon="paperclip" label="Attachments" {...icon} onPress={() => openMenu('attachments')} />
          <IconButton icon="chat-text" label="Notes" {...icon} onPress={() => openMenu('notes')} />
        </View>
      </View>
      <DetailColumns
        isLast
        items={[
          ['Email:', link(row.EmailId, writeMail), 'wide'],
          ['Contact:', link(row.ContactNumber, dial)],
          ['Current Work Location:', told(row.CurrentWorkLocation)],
          ['Expected Work Location:', told(row.preferredLocation)],
          ['Total Experience:', told(row.TotalItExperience)],
          ['Working Sector:', told(row.workingSector)],
          ['Domain:', told(row.domain)],
          ['Visa:', told(row.visaType)],
          ['Visa Validity:', localDay(row.visaValidity, row, [])],
        ]}
      />
    </CardSection>
  );
}

const icon = { size: AppConstants.ScaledPixel[22], color: AppConstants.buttonColor };

const styles = StyleSheet.create({
  content: { padding: 16, paddingTop: 12, gap: 10 },
  card: { paddingVertical: 8, paddingHorizontal: 14, borderRadius: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 4 },
  name: { flex: 1, minWidth: 0 },
  icons: { flexDirection: 'row', marginRight: -11 },
  sections: { gap: 10 },
});
