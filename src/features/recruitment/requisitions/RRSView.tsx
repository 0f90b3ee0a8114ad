import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { Text } from '@/component/basic/Text';
import { TextLink } from '@/component/basic/TextLink';
import { HtmlView } from '@/component/html/HtmlView';
import { EmptyList } from '@/component/list/EmptyList';
import { RecordView } from '@/component/list/RecordView';
import { DetailColumns } from '@/component/request/DetailColumns';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { Screen } from '@/component/screen/Screen';
import { Sections } from '@/component/screen/Sections';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { useAction } from '@/core/sending/useAction';
import { getFileIcon } from '@/core/text/format';
import type { Id } from '@/core/types';
import { useList } from '@/core/useList';
import { useRecord } from '@/core/useRecord';

import { Ratings } from '../Ratings';
import { noAmount } from '../RecruitmentTemplates';
import { skillGroups } from '../skillGroups';
import { requisitionDetails } from './requisitionDetails';
import {
  GetDecrypt,
  GetEmploymentTypes,
  GetExpertise,
  GetOrgEmployees,
  GetRRSDetailsById,
  GetRRSDomainDetails,
  GetRRSSkillDetails,
} from './services';
import { bindRows, mapExpertise, type AssessmentRow } from './skillRows';
import { documentName, openSupportDocument } from './supportDocument';
import type { ExpertiseItem, RRSDetailRow } from './types';

/** A requisition to read, for whoever has to do with it. */
export function RRSView({ rrsId }: { rrsId: Id }) {
  const requisition = useRecord(() => GetRRSDetailsById(rrsId), { of: rrsId });
  return (
    <Screen header_title="View RRS">
      <RecordView of={requisition} emptyText="No Data found">
        {(row) => (
          <KeyboardScroll>
            <Particulars row={row} />
            <AssessmentAreas row={row} />
          </KeyboardScroll>
        )}
      </RecordView>
    </Screen>
  );
}

/** What cannot be loaded leaves only its own place empty. */
const quietly = { isQuiet: true };

function Particulars({ row }: { row: RRSDetailRow }) {
  const employees = useList(() => GetOrgEmployees(row.EmployerId), quietly);
  const employmentTypes = useList(() => GetEmploymentTypes(row.EmployerId), quietly);
  const cipher = row.MaxCTC !== noAmount && row.MaxCTC;
  const budget = useRecord(cipher ? () => GetDecrypt(cipher) : null, quietly);
  const [open] = useAction(() => openSupportDocument(row));

  const known = { employees: employees.rows, employmentTypes: employmentTypes.rows, budget: budget.record };
  const description = row.JobDescription && <HtmlView html={row.JobDescription} style={styles.description} />;
  const document = documentName(row.RRSApprovedDocPath);
  return (
    <View style={styles.particulars}>
      <DetailColumns
        isLast={!document}
        items={[...requisitionDetails(row, known), ['View Job Description', description, 'long']]}
      />
      {!!document && (
        <View style={styles.document}>
          <Icon name={getFileIcon(document)} color={look.secondaryText} />
          <TextLink title={document} onPress={open} />
        </View>
      )}
    </View>
  );
}

function AssessmentAreas({ row }: { row: RRSDetailRow }) {
  const levels = useList(() => GetExpertise(row.EmployerId), quietly);
  const skills = useList(() => GetRRSSkillDetails(row.RRSId), quietly);
  const domains = useList(() => GetRRSDomainDetails(row.RRSId), quietly);
  const [open, setOpen] = useState<(string | number)[]>([]);

  const scale = mapExpertise(levels.rows);
  const groups = bindRows(skills.rows, domains.rows, scale);
  const shown = skillGroups.filter(({ type }) => groups[type].length);
  const failed = [skills, domains].find(({ failure }) => failure);
  if (!shown.length && !failed) return null;
  return (
    <View style={styles.areas}>
      <Text role="heading" kind="title">
        Assessment Areas
      </Text>
      <Sections
        isLow
        open={open}
        onChange={(keys) => setOpen(keys.slice(-1))}
        sections={shown.map(({ type, title, word, icon }) => ({
          key: type,
          title,
          left: <Icon name={icon} color={AppConstants.buttonColor} />,
          render: () =>
            groups[type].map((skill, index) => (
              <Fragment key={index}>
                {index > 0 && <View style={styles.between} />}
                <Skill skill={skill} word={word} scale={scale} />
              </Fragment>
            )),
        }))}
      />
      {failed && <EmptyList list={failed} />}
    </View>
  );
}

interface SkillProps {
  skill: AssessmentRow;
  word: string;
  scale: ExpertiseItem[];
}

const Skill = ({ skill, word, scale }: SkillProps) => (
  <DetailColumns
    isLast
    items={[
      [word, skill.skillName.value],
      [
        'Proficiency',
        <Ratings
          key=""
          label="Proficiency"
          arrRatingDetails={scale}
          position="Position"
          value={skill.position.value}
        />,
      ],
      skill.skillType.value !== 'N' && ['Experience', skill.yearOfExperience.value],
      ['Comments', skill.description.value],
      ['Mandatory', skill.isRequired.value ? 'Yes' : 'No'],
    ]}
  />
);

const styles = StyleSheet.create({
  particulars: { paddingHorizontal: 16, paddingBottom: 8, backgroundColor: AppConstants.whiteColor },
  description: { fontSize: AppConstants.inputSize, lineHeight: AppConstants.ScaledPixel[22] },
  document: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  areas: { padding: 16, gap: 12 },
  /** From edge to edge of the card. */
  between: { height: 4, marginHorizontal: -16, backgroundColor: AppConstants.backgroundColor },
});
