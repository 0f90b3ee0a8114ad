/*
 * Shows one candidate's stored details and lets an approver decide on the shortlisting. The
 * route's id goes to the loader and to the decision hook, which also receives the loaded record.
 * Once a record is there, its recordsets are turned into titled blocks, and the blocks into cards
 * inside the decision panel; until then the empty list stands in and no decision can be taken. The
 * block builder holds no state of its own, so what a card shows follows from the profile alone.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { CardSection } from '@/component/basic/CardSection';
import { Text } from '@/component/basic/Text';
import { EmptyList } from '@/component/list/EmptyList';
import { DecisionBar } from '@/component/request/DecisionBar';
import { DetailColumns, type DetailColumn } from '@/component/request/DetailColumns';
import { Screen } from '@/component/screen/Screen';
import { formatDate } from '@/core/dates';
import type { Given } from '@/core/routes';
import { useAction } from '@/core/sending/useAction';
import { recordsIn } from '@/core/useList';
import { useRecord } from '@/core/useRecord';

import { DetailLink } from '../../DetailLink';
import { fileNameIn } from '../../interviews/documents';
import { DecisionPanel } from '../DecisionPanel';
import { openStored } from '../openStored';
import type { CandidateProfile, Row } from '../types';
import { getShortListingCandidateDetails } from './services';
import { decided, useShortlisting } from './useShortlisting';

/**
 * Overrides one message and keeps the other two, because the spread comes first.
 */
const words = { ...decided, Rejected: 'Shortlisting rejected successfully..' };

/** A candidate on one page, with the decision whether they come into the shortlist. */
export function ShortListDetailsScreen({ route }: Given<'SHORTLIST_DETAILS'>) {
  // Opened without params, the screen still asks the server, with the id 0.
  const shortlistId = route.params?.ShortlistId ?? 0;
  const loaded = useRecord(() => getShortListingCandidateDetails(shortlistId));
  const { comment, bar } = useShortlisting({
    shown: loaded,
    shortlistId,
    // Only an empty comment counts as missing here; one made of blanks passes, since a non-empty
    // string is truthy.
    isMissing: (written) => !written,
    words,
  });
  const [openResume] = useAction((path: string) => openStored('CandidateShortlisting', path, 'Loading'));
  const { record } = loaded;
  return (
    <Screen header_title="Shortlisting Approval">
      {record ? (
        <DecisionPanel label="Approver Comments" comment={comment} bar={<DecisionBar {...bar} />}>
          <ScrollView
            keyboardShouldPersistTaps="handled"
            showsVerticalScrollIndicator={false}
            contentContainerStyle={styles.content}
          >
            {blocksOf(record.recordsets ?? [], openResume).map(
              ([title, records, note]) =>
                records.flat().length > 0 && (
                  <CardSection key={title} style={styles.card}>
                    {!!title && <Text kind="title">{title}</Text>}
                    {!!note && <Text kind="caption">{note}</Text>}
                    {records.map((items, index) => (
                      <DetailColumns key={index} isLast={index === records.length - 1} items={items} />
                    ))}
                  </CardSection>
                ),
            )}
          </ScrollView>
        </DecisionPanel>
      ) : (
        <EmptyList list={loaded} />
      )}
    </Screen>
  );
}

/**
 * Null and undefined become an empty text, while 0 stays "0"; with `||` in place of `??` a zero
 * would vanish.
 */
const told = (value: unknown) => String(value ?? '');
/** Each record begins on a line of its own. */
const lines = (rows: Row[], fields: readonly (readonly [label: string, field: string])[]) =>
  rows.map((row) => fields.map(([label, field]): DetailColumn => [label, told(row[field])]));

/**
 * Each inner array of `records` is drawn as its own group of columns, and the last one is marked
 * as such. The title doubles as the React key, so no two blocks may share one; an empty title
 * draws no heading.
 */
type Block = [title: string, records: DetailColumn[][], note?: string];

/**
 * Blocks come back in display order, also when they have nothing to show. The screen drops a block
 * whose records flatten to nothing: without education rows `lines` gives [], and without skills
 * the block holds [[]], so both cards disappear. The first and the employment block have fixed
 * entries and therefore stay even when every value is empty.
 */
function blocksOf(profile: CandidateProfile | [], openResume: (path: string) => void): Block[] {
  // The sets are told apart by position only, so the holes matter: index 4 and indexes 6 to 8 are
  // skipped to reach the offers at 5 and the further skills at 9 and 10. For an empty profile all
  // of these are undefined.
  const [personal, education, skills, employment, , offers, , , , moreSkills, lastSkills] = profile;
  // Without a personal row, the empty object lets the fields below read as empty texts instead of
  // throwing.
  const person: Row = recordsIn(personal)[0] ?? {};
  // An empty path is falsy, so the Resume entry then holds an empty text and no link.
  const path = told(person.ResumePath);
  return [
    [
      '',
      [
        [
          ['Candidate Name', [person.FirstName, person.LastName].map(told).join(' ').trim(), 'wide'],
          ['Resume', path && <DetailLink key="" title={fileNameIn(path)} onPress={() => openResume(path)} />, 'wide'],
          ['RRS Title', told(person.RRSTitle)],
          ['Current Location', told(person.CurrentLocName)],
          ['Total Experience', told(person.TotalItExperience)],
        ],
      ],
    ],
    [
      'Skill Details',
      [
        [skills, moreSkills, lastSkills]
          .flatMap((set) => recordsIn(set))
          .map((row) => [told(row.skillNameText), `${told(row.SkillExpInYears)}, ${told(row.SelfRating)}`]),
      ],
      'Experiance, Self-Rating',
    ],
    [
      'Education',
      lines(recordsIn(education), [
        ['Highest Degree', 'QualificationName'],
        ['University', 'university'],
        ['Grade/CGPA', 'Grade'],
        ['Reason for gaps in Education (if any)', 'ReasonForBreak'],
      ]),
    ],
    [
      'Current Employment Details and Expectation',
      [
        ...lines(recordsIn(employment), [
          [' Current/ Last Company', 'EmployerName'],
          ['Current Role', 'Designation'],
          ['Reason for Change', 'ResonForChange'],
          ['Reason for gaps in Employment (if any)', 'ResonForBreak'],
        ]),
        [
          ['Current / Last CTC', told(person.CurrentCtc)],
          ['Expected CTC', told(person.ExpectedCtc)],
          ['Negotiated CTC', told(person.NegotiatedCtc)],
          ...recordsIn(offers).map((row): DetailColumn => {
            // Formatted before the join, so that the date stands in the line as DD/MM/YYYY. Each
            // offer row adds one wide entry, so two offers give two entries under the same label.
            const joining = formatDate(row.Joiningdate, 'DD/MM/YYYY', 'device');
            const parts = [row.Company, row.CurrentOffer, row.Location, joining];
            // A missing part still keeps its place: without CurrentOffer, two blanks stand between
            // Company and Location.
            return ['Offer in hand (Company/CTC/Location/DOJ)', parts.map(told).join(' '), 'wide'];
          }),
          ['Notice Period in days(Current)', told(person.NoticePeriod)],
          ['Source', told(person.Source)],
          ['Remarks', told(person.Remarks)],
        ],
      ],
    ],
  ];
}

const styles = StyleSheet.create({
  content: { padding: 16, paddingTop: 12, gap: 10 },
  card: { paddingVertical: 10, paddingHorizontal: 14, borderRadius: 12 },
});
