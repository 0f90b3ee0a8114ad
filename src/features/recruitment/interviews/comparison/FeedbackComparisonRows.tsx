/*
 * Loads the rating scale, skill feedback and domain feedback of each interview it is given and
 * shows them by group of skills, and within a group level by level. The loaded levels form one
 * list, and the index into it, passed on as position, ties together a level's row, its scale and
 * its ratings in each compared skill. That list must therefore keep its order from loading to
 * drawing. A level whose details fail to load keeps its place without them and offers a retry, so
 * the others can still be read.
 */
import { Fragment, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { DashedLine } from '@/component/basic/DashedLine';
import { Icon } from '@/component/basic/Icon';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import { TextLink } from '@/component/basic/TextLink';
import { EmptyList } from '@/component/list/EmptyList';
import { DetailColumns } from '@/component/request/DetailColumns';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { look } from '@/core/look';
import type { Id } from '@/core/types';
import { useList } from '@/core/useList';

import { isMissing } from '../../isMissing';
import { Ratings } from '../../Ratings';
import { rowsOf } from '../loadFeedback';
import { getCandidateDomainFeedback, getCandidateSkillFeedback, getRatingScaleDetails } from '../services';
import type { InterviewHistoryRow, RatingScaleDetail } from '../types';
import { skillGroupsOf, type ComparedLevel, type ComparedSkill } from './comparison';

interface FeedbackComparisonRowsProps {
  /** The accepted interviews, HR's left out. */
  items: InterviewHistoryRow[];
  /**
   * Needed only to fetch the rating scales; the feedback itself is found by interview and
   * requisition.
   */
  rrsEmployer: Id;
}

/**
 * The three requests run side by side, and if one fails the whole level is rejected, so ratings do
 * not appear without the scale they are drawn on.
 */
async function loadLevel(row: InterviewHistoryRow, employerId: Id): Promise<ComparedLevel> {
  const { Interviewid, RRSId, RatingScaleId } = row;
  const [scale, skills, domains] = await Promise.all([
    rowsOf(getRatingScaleDetails(RatingScaleId, employerId, true)),
    rowsOf(getCandidateSkillFeedback(Interviewid, RRSId)),
    rowsOf(getCandidateDomainFeedback(Interviewid, RRSId)),
  ]);
  return { row, found: { scale, skills, domains } };
}

/** What the levels have found, one below the other: each with the dots of its own scale. */
export function FeedbackComparisonRows({ items, rrsEmployer }: FeedbackComparisonRowsProps) {
  // Catching inside the map keeps one failing level from rejecting the whole list: it comes back
  // as its row alone. Promise.all keeps the order of the items, so when the second of three fails,
  // the first and third still stand at 0 and 2. Without items the list is empty, and the notice
  // below is shown instead.
  const levels = useList(() => Promise.all(items.map((row) => loadLevel(row, rrsEmployer).catch(() => ({ row })))));
  if (!levels.rows.length) return <EmptyList text="No level is accepted yet." list={levels} />;
  return (
    <View style={styles.groups}>
      {skillGroupsOf(levels.rows).map(({ title, skills }) => (
        <Group key={title} title={title}>
          <Levels levels={levels.rows} reload={levels.reload}>
            {(level, position) => <SkillsOfLevel skills={skills} position={position} scale={level.scale} />}
          </Levels>
        </Group>
      ))}
      <Group title="Other Details">
        <Levels levels={levels.rows} reload={levels.reload}>
          {({ scale }, position) => {
            // What was found does not hold the interview itself, so its texts and overall rating
            // are taken from the row at the same position.
            const { observations, ReasonForRecommendation, RatingDetailId } = levels.rows[position].row;
            return (
              <DetailColumns
                items={[
                  ['Other Observation', observations, 'long'],
                  ['Reason for Recommendation/ Rejection', ReasonForRecommendation, 'long'],
                  ['Overall Rating', <Dots key="" label="Overall Rating" scale={scale} value={RatingDetailId} />],
                ]}
              />
            );
          }}
        </Levels>
      </Group>
    </View>
  );
}

/**
 * Each group keeps its own open state and starts closed. The children are mounted only while it is
 * open, so the rows of a closed group are not built at all.
 */
function Group({ title, children }: { title: string; children: ReactNode }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <View>
      <Pressable
        role="button"
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={({ pressed }) => [styles.header, pressed && styles.pressed]}
      >
        <Text kind="name" style={styles.grow}>
          {title}
        </Text>
        <Icon
          name={isOpen ? 'caret-down' : 'caret-right'}
          size={AppConstants.ScaledPixel[18]}
          color={look.secondaryText}
        />
      </Pressable>
      {isOpen && children}
    </View>
  );
}

/** Not everybody works in a project. */
const placeOf = ({ Designation, ProjectName }: InterviewHistoryRow) =>
  [Designation, ProjectName].filter((part) => !isMissing(part)).join('-');

interface LevelsProps {
  levels: ComparedLevel[];
  /**
   * Belongs to the whole list, so a retry beside one level asks for the others again too.
   */
  reload: () => void;
  /**
   * Called only for a level whose details were loaded. The position is the level's index, and
   * serves equally as the index into the levels of a ComparedSkill.
   */
  children: (found: NonNullable<ComparedLevel['found']>, position: number) => ReactNode;
}

const Levels = ({ levels, reload, children }: LevelsProps) =>
  levels.map(({ row, found }, position) => (
    <Fragment key={row.Interviewid}>
      <View style={styles.band}>
        <View style={styles.firstLine}>
          <Text kind="name" style={styles.level}>{`${row.Level} -${row.InterviewPanelName}`}</Text>
          <Text kind="caption" style={styles.onBand}>
            {formatDate(row.Interviewdate, 'DD-MMM-YYYY', 'written')}
          </Text>
        </View>
        <Text kind="small" style={styles.onBand}>{`[${placeOf(row)}]`}</Text>
      </View>
      <View style={styles.found}>
        {found ? (
          children(found, position)
        ) : (
          <TextLink label="This level could not be loaded." title="Try again" onPress={reload} />
        )}
      </View>
    </Fragment>
  ));

/**
 * Takes the place of an empty list of ratings, so that a skill which another level has rated still
 * gets one line here, with its name and no rating.
 */
const unrated = [{ rating: null, comment: null }];

interface SkillsOfLevelProps {
  skills: ComparedSkill[];
  position: number;
  scale: RatingScaleDetail[];
}

/**
 * Draws one line for each rating the level gave a skill, and one unrated line where it gave none.
 * With ratings [[1, 2], []] for skill 5, position 0 gives two lines, keyed 5/0 and 5/1, and
 * position 1 gives one, keyed 5/0. The sum index + i is 0 only for the very first line, so a
 * dashed line separates the lines but does not open the list.
 */
const SkillsOfLevel = ({ skills, position, scale }: SkillsOfLevelProps) =>
  skills.flatMap(({ id, name, levels }, index) =>
    (levels[position].length ? levels[position] : unrated).map(({ rating, comment }, i) => (
      <Fragment key={`${id}/${i}`}>
        {index + i > 0 && <DashedLine />}
        <View style={styles.skill}>
          <View style={styles.firstLine}>
            <Text kind="name" style={styles.grow}>
              {name}
            </Text>
            <Dots label={`Ratings of ${name}`} scale={scale} value={rating} />
          </View>
          {!isMissing(comment) && <Text kind="small">{comment}</Text>}
        </View>
      </Fragment>
    )),
  );

/**
 * The position and description are names of fields in a scale record, not values. An unrated skill
 * arrives here with a null value.
 */
const Dots = ({ label, scale, value }: { label: string; scale: RatingScaleDetail[]; value: Id | null }) => (
  <Ratings
    label={label}
    arrRatingDetails={scale}
    position="DetailsTransId"
    description="LevelDescription"
    value={value}
  />
);

/**
 * The negative margin of groups widens the rows by 16 on either side, and header, band and found
 * pad by the same 16 to bring their content back in line. Change these numbers together.
 */
const styles = StyleSheet.create({
  groups: { marginHorizontal: -16 },
  header: {
    minHeight: AppConstants.ScaledHeight[44],
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  pressed: { opacity: 0.5 },
  grow: { flex: 1, minWidth: 0 },
  band: { paddingHorizontal: 16, paddingVertical: 8, backgroundColor: look.paleViolet },
  firstLine: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  level: { flex: 1, minWidth: 0, fontFamily: AppConstants.boldFont },
  onBand: { color: look.textOnBlue },
  found: { paddingHorizontal: 16 },
  skill: { paddingVertical: 8, gap: 2 },
});
