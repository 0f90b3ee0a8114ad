import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/component/basic/Text';
import { DetailColumns, type DetailColumn } from '@/component/request/DetailColumns';
import { sectionIcon } from '@/component/screen/sectionIcon';
import AppConstants from '@/core/AppConstants';
import { openURL } from '@/core/text/links';
import { look } from '@/core/look';
import { recordsIn } from '@/core/useList';
import type { IconName } from '@/images/icons';

import { DetailLink } from '../../DetailLink';
import type { CurrencyItem } from '../../types';
import { PayLine } from '../PayLine';
import type { CandidateProfile, Row } from '../types';
import * as fields from './fields';
import type { FieldLine } from './fields';
import { personIn, skillGroupsOf } from './profile';

interface Shown {
  profile: CandidateProfile;
  seesPay: boolean;
  currencies: readonly CurrencyItem[];
}

/** All that is known of a candidate, for `Sections`. */
export function profileSections({ profile, seesPay, currencies }: Shown) {
  const person = personIn(profile) ?? {};
  const tell = (row: Row, [label, field, how = fields.text]: FieldLine) =>
    [label, how(row[field], row, currencies)] as const;
  const record = (row: Row, lines: FieldLine[], isLast = true) => (
    <DetailColumns isLast={isLast} items={lines.map((line) => columnOf(line[1], tell(row, line)))} />
  );
  const details = (rows: Row[], lines: FieldLine[]) =>
    rows.map((row, i) => (
      <Block key={i} caption={`Detail ${i + 1}`}>
        {record(row, lines)}
      </Block>
    ));

  const section = (icon: IconName, title: string, isShown: boolean, render: () => ReactNode) =>
    isShown && { key: title, title, left: sectionIcon(icon), render };
  const list = (icon: IconName, title: string, set: number, lines: FieldLine[], isAllowed = true) => {
    const rows = recordsIn<Row>(profile[set]);
    return section(icon, title, isAllowed && rows.length > 0, () => <Blocks>{details(rows, lines)}</Blocks>);
  };
  const texts = (icon: IconName, title: string, set: number, field: string, caption?: string) => {
    const rows = recordsIn<Row>(profile[set]);
    return section(icon, title, rows.length > 0, () => (
      <Block caption={caption}>
        {rows.map((row, i) => (
          <Text key={i} style={caption ? styles.text : styles.name}>
            {row[field]}
          </Text>
        ))}
      </Block>
    ));
  };

  const groups = skillGroupsOf(profile);
  const skills = (icon: IconName, title: string, type: string) =>
    section(icon, title, groups.length > 0, () => (
      <Blocks>
        {groups.flatMap(({ SkillName, Skills }) =>
          details(
            Skills.filter(({ SkillType }) => SkillType === type),
            fields.skill,
          ).map((block) => <Fragment key={`${SkillName} ${block.key}`}>{block}</Fragment>),
        )}
      </Blocks>
    ));

  return [
    list('graduation-cap', 'Education Details', 1, fields.education),
    list('briefcase', 'Employment Details (Current & Previous)', 3, fields.employment),
    list('buildings', 'Client Organization', 6, fields.client),
    skills('wrench', 'Technical Skills', 'T'),
    skills('stack', 'Domain Skills', 'D'),
    skills('handshake', 'Soft Skills', 'N'),
    list('puzzle-piece', 'Project Skills', 7, fields.projectSkill),
    texts('certificate', 'Certifications', 11, 'CertificationName'),
    section('money', 'CTC & Expectations', seesPay, () => (
      <>
        {record(person, [fields.currency], false)}
        {fields.pay.map(([total, ...parts]) => (
          <PayLine key={total[0]} total={tell(person, total)} parts={parts.map((part) => tell(person, part))} />
        ))}
        {record(person, fields.expectations)}
      </>
    )),
    list('hand-coins', 'Other offer/s in hand', 5, fields.offer, seesPay),
    section('identification-card', 'Passport Details', true, () => record(person, fields.passport)),
    texts('chalkboard-teacher', 'Training', 4, 'TrainingInfo', 'Training Info'),
    section('users', 'References', true, () => record(person, fields.reference)),
    texts('trophy', 'Achievement', 8, 'AchievementDetails', 'Achievements'),
    section('chat-text', 'Comments', true, () => (
      <Block>
        <Text style={styles.text}>{fields.text(person.Remarks, person, currencies)}</Text>
      </Block>
    )),
    section('user-circle', 'Personal Details', true, () => record(person, fields.person)),
  ].filter((one) => !!one);
}

/** More than two lines of half the width. */
const isLong = (value: string) => value.length > 44;

function columnOf(field: string, [label, value]: readonly [string, string]): DetailColumn {
  if (field !== 'linkedIn' || value === '--') return [label, value, isLong(value) ? 'long' : undefined];
  // What somebody has written there may lead anywhere.
  const open = () => void openURL('https://www.linkedin.com').catch(() => {});
  return [label, <DetailLink key="" title={value} onPress={open} />, 'wide'];
}

/** Full lines part the details. */
const Blocks = ({ children }: { children: ReactNode[] }) =>
  children.map((block, i) => (
    <View key={i} style={i > 0 && styles.next}>
      {block}
    </View>
  ));

const Block = ({ caption, children }: { caption?: string; children: ReactNode }) => (
  <View style={styles.block}>
    {!!caption && <Text style={styles.caption}>{caption}</Text>}
    {children}
  </View>
);

const { ScaledPixel } = AppConstants;

const styles = StyleSheet.create({
  next: { borderTopWidth: 1, borderTopColor: look.hairline },
  block: { paddingVertical: 8 },
  caption: {
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.infoSize,
    lineHeight: ScaledPixel[18],
    color: AppConstants.buttonColor,
  },
  text: { paddingVertical: 4, fontSize: AppConstants.inputSize, lineHeight: ScaledPixel[22] },
  name: { paddingVertical: 4, fontFamily: AppConstants.mediumFont, fontSize: AppConstants.infoSize },
});
