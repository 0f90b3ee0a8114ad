/*
 * Shows the feedback on one candidate as sections that open one at a time: the comparison of the
 * technical levels, the answers for each level that has a question template, and HR's findings.
 * The history is loaded once; its first set supplies the interview rows, and the sets as a whole
 * are handed on to the HR section. levelsIn sorts the rows into technical, HR and awaited, and the
 * sections and the heading are built from that.
 */
import { useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/component/basic/Text';
import { RecordView } from '@/component/list/RecordView';
import { DetailColumns } from '@/component/request/DetailColumns';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { Screen } from '@/component/screen/Screen';
import { Sections } from '@/component/screen/Sections';
import { sectionIcon } from '@/component/screen/sectionIcon';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { look } from '@/core/look';
import type { Given } from '@/core/routes';
import { useRecord } from '@/core/useRecord';

import { isHRLevel } from '../board';
import { loadHistory } from '../hr/loadHRFeedback';
import type { InterviewHistoryRow } from '../types';
import { levelsIn } from './comparison';
import { FeedbackComparisonRows } from './FeedbackComparisonRows';
import { HRSectionsView } from './HRSectionsView';
import { TemplateAnswersView } from './TemplateAnswersView';

/** What all levels have found about a candidate for one requisition. */
export function ViewFeedbackScreen({ route }: Given<'VIEW_FEEDBACK'>) {
  // The interview details may be absent from the route, and then each value read from them falls
  // back to 0 or an empty text.
  const details = route.params.candidateInterviewDetails ?? {};
  // A mapping id given directly in the route goes before the one in the details. As ?? is used, a
  // 0 given directly is kept too.
  const candidateMappingID = route.params.candidateMappingID ?? details.candidateMappingID ?? 0;
  const rrsEmployer = details.RRSEmployer ?? 0;
  // Holds the keys of the open sections, at most one. The change handler keeps just the last key
  // it is told: ['comparison', 'hr'] becomes ['hr'], and an empty list stays empty, so all
  // sections can be closed.
  const [open, setOpen] = useState<ComponentProps<typeof Sections>['open']>([]);
  const history = useRecord(async () => ({ sets: await loadHistory(details.CandidateId ?? 0, candidateMappingID) }));

  return (
    <Screen header_title="View Feedback">
      <RecordView of={history}>
        {({ sets }) => {
          const rows = (sets[0] ?? []) as InterviewHistoryRow[];
          // The level id comes under either spelling. A 0, or a value that is no number, sets no
          // limit, because levelsIn compares levels only with a limit above 0. With a limit of 2,
          // accepted interviews of level 3 are left out, though they can still be named as
          // awaited.
          const { technical, hr, awaited } = levelsIn(rows, Number(details.levelId ?? details.LevelId ?? 0));
          // A level without a template has no questions to show. A null id counts as 0 and a
          // missing one as NaN, and neither is above 0.
          const asked = technical.filter(({ TemplateId }) => Number(TemplateId) > 0);
          return (
            <KeyboardScroll>
              <Heading candidate={rows[0]} awaited={awaited} />
              <Sections
                isLow
                open={open}
                onChange={(now) => setOpen(now.slice(-1))} // one at a time
                style={styles.sections}
                sections={[
                  {
                    key: 'comparison',
                    title: 'FEEDBACK COMPARISON',
                    left: sectionIcon('columns'),
                    render: () => <FeedbackComparisonRows items={technical} rrsEmployer={rrsEmployer} />,
                  },
                  ...asked.map((row) => ({
                    key: row.Interviewid,
                    title: `PANEL INTERVIEW FEEDBACK [${row.Level}]`,
                    left: sectionIcon('clipboard-text'),
                    // Section keys come from the interview ids here, so they must differ from each
                    // other and from 'comparison' and 'hr'.
                    render: () => (
                      <TemplateAnswersView
                        {...{ rrsEmployer, candidateMappingID }}
                        interviewId={row.Interviewid}
                        templateId={row.TemplateId}
                        interviewPanel={row.InterviewPanel}
                      />
                    ),
                  })),
                  ...(hr
                    ? [
                        {
                          key: 'hr',
                          title: `HR FEEDBACK - ${hr.InterviewPanelName}`,
                          line: formatDate(hr.Interviewdate, 'DD-MMM-YYYY', 'written'),
                          left: sectionIcon('user'),
                          // The section exists only if an accepted HR interview lies within the
                          // limit. Whether the reader belongs to HR is decided by the level in the
                          // route's details, not by the interview being shown.
                          render: () => (
                            <HRSectionsView
                              {...{ candidateMappingID }}
                              interviewId={hr.Interviewid}
                              sectionContent={sets}
                              isForHR={isHRLevel(String(details.LEVEL ?? ''))}
                            />
                          ),
                        },
                      ]
                    : []),
                ]}
              />
            </KeyboardScroll>
          );
        }}
      </RecordView>
    </Screen>
  );
}

interface HeadingProps {
  /**
   * The first row of the history, or undefined if there is none; the fields below then stay blank.
   */
  candidate: InterviewHistoryRow | undefined;
  /**
   * May overlap with the compared levels: a completed interview that is not yet approved is both
   * compared and listed here.
   */
  awaited: InterviewHistoryRow[];
}

/**
 * Draws the candidate's details and, if some levels are awaited, a notice naming them. The name is
 * joined from the parts that exist, so a missing one leaves no stray space. Each underscore in the
 * requisition title is followed by a zero-width space, which lets a long title such as A_B_C wrap
 * after an underscore without a visible change.
 */
const Heading = ({ candidate, awaited }: HeadingProps) => (
  <View style={styles.heading}>
    <DetailColumns
      isLast={!awaited.length}
      items={[
        ['Candidate Id:', candidate?.CandidateNumber],
        ['Candidate Name:', [candidate?.FirstName, candidate?.LastName].filter(Boolean).join(' ')],
        ['Contact:', candidate?.Contactno],
        ['RRS Details:', String(candidate?.RRSTitle ?? '').replaceAll('_', '_\u200b')],
      ]}
    />
    {awaited.length > 0 && (
      <View style={styles.notice}>
        <Text kind="caption">Feedback Comment:</Text>
        <Text kind="small" style={styles.awaited}>
          {[
            'Awaiting feedback review and acceptance by Recruitment Team for below level(s):',
            ...awaited.map(({ Level }) => `• ${Level}`),
          ].join('\n')}
        </Text>
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  heading: { paddingHorizontal: 16, paddingBottom: 4, backgroundColor: AppConstants.whiteColor },
  notice: { paddingVertical: 8 },
  awaited: { fontFamily: AppConstants.boldFont, color: look.delete },
  sections: { paddingHorizontal: 16, paddingVertical: 12, gap: 10 },
});
