import { withValue } from '../../cells';
import { firstUnanswered } from '../questions';
import { TemplateQuestionsForm } from '../TemplateQuestionsForm';
import { HRFields } from './HRFields';
import type { HRForm, ShownFault } from './hrForm';
import { HRRows } from './HRRows';
import { HRSectionFacts } from './HRSectionFacts';
import type { HRRecord } from './hrTemplates';
import type { LoadedHRFeedback } from './loadHRFeedback';
import { PaySection } from './PaySection';
import {
  additionalFields,
  compatibilityFields,
  educationFields,
  employmentFields,
  jobFields,
  otherInformationFields,
  personalFields,
  softSkillFields,
} from './recordFields';
import type { SectionKey } from './sections';

interface HRSectionFieldsProps {
  section: SectionKey;
  loaded: LoadedHRFeedback;
  form: HRForm;
  /** What was said about the salaries before. */
  comments: HRRecord[];
  fault?: ShownFault;
  onChange: (section: SectionKey, part: Partial<HRForm>) => void;
}

/** Sections with one record, and where it is kept. */
const single = {
  personalDetails: ['personalDetails', personalFields],
  otherDetails: ['otherDetails', jobFields],
  otherInformation: ['ctcDetails', otherInformationFields],
  compatibilityMatrix: ['compatibilityMatrix', compatibilityFields],
} as const;

/** Those with a row for each thing, and what stands above a row. */
const several = {
  educationalDetails: ['Educational Details', educationFields],
  employmentDetails: ['Employment Details', employmentFields],
  hrSoftSkillsDetails: [undefined, softSkillFields],
  additionalInfo: [undefined, additionalFields],
} as const;

const isIn = <Table extends object>(table: Table, section: SectionKey): section is SectionKey & keyof Table =>
  section in table;

/** A section of HR's to fill in. */
export function HRSectionFields({ section, loaded, form, comments, fault, onChange }: HRSectionFieldsProps) {
  const { lists, scale, ids, questions, sections } = loaded;
  // Without the salaries nobody stores the record that this one is about.
  if (section === 'otherInformation' && !sections.includes('ctcDetails')) {
    return <HRSectionFacts {...{ section, form, lists, scale, comments }} />;
  }
  if (section === 'ctcDetails') {
    const { ctcDetails, recommendationDetails, comments: written } = form;
    return (
      <PaySection
        {...{ loaded, lists, comments, fault }}
        form={{ ctcDetails, recommendationDetails, comments: written }}
        onChange={(part) => onChange(section, part)}
      />
    );
  }
  if (isIn(single, section)) {
    const [name, fields] = single[section];
    const [record] = form[name];
    return (
      <HRFields
        {...{ fields, record, lists, scale, fault }}
        onChange={(member, value) => onChange(section, { [name]: [withValue(record, member, value)] })}
      />
    );
  }
  if (isIn(several, section)) {
    const [title, fields] = several[section];
    return (
      <HRRows
        {...{ title, fields, ids, lists, scale, fault }}
        list={section}
        rows={form[section]}
        onChange={(rows) => onChange(section, { [section]: rows })}
      />
    );
  }
  return (
    <TemplateQuestionsForm
      questions={questions[section]}
      answers={form[section]}
      missing={fault && firstUnanswered(form[section])}
      fault={fault}
      onChange={(answers) => onChange(section, { [section]: answers })}
    />
  );
}
