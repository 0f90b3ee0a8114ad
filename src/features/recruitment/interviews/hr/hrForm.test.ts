import { withValue } from '../../cells';
import { blankRow, hrFaults, recordsOf, unsentComments, withIds, withoutRow, type HRRecords } from './hrForm';
import type { HRRecord } from './hrTemplates';
import { ratedText, storedTime } from './saveHRFeedback';
import { sectionsOf, type SectionKey } from './sections';

const ids = { createdBy: 412, candidateId: 501, interviewId: 1703, employerId: 31, rrsEmployer: 31 };
const blank = recordsOf([], false, ids);
const filled = (record: HRRecord, values: object) =>
  Object.entries(values).reduce((now, [member, value]) => withValue(now, member, value), record);

const job = { employerName: 'Fjordlink', fromdate: '2021-08-01', todate: '2026-01-31', leaveReason: 'A team' };
const employed = (...rows: object[]) => ({
  employmentDetails: rows.map((row) => filled(blank.employmentDetails[0], row)),
});
const fit = { onsite: 1, startTime: '05:45 PM', endTime: '02:15 AM' };
const fitting = (values: object) => ({ otherDetails: [filled(blank.otherDetails[0], { ...fit, ...values })] });
const paid = (values: object) => ({
  recommendationDetails: [
    filled(blank.recommendationDetails[0], { recommendedCTCCurrency: 1, recommendedFixCTCInput: '9' }),
  ],
  ctcDetails: [
    filled(blank.ctcDetails[0], {
      currentDesignation: 'Buyer',
      currentCTCCurrency: 1,
      currentFixCTCInput: '1,500,000',
      expectedCTCCurrency: 1,
      expectedFixctcInput: '12.5',
      dateOfJoining: '01-Mar-2027',
      ...values,
    }),
  ],
});

const rated = (...rows: object[]) => ({
  hrSoftSkillsDetails: rows.map((row) => filled(blank.hrSoftSkillsDetails[0], row)),
});

test.each<[string, Partial<HRRecords>, SectionKey, string[]]>([
  ['an employment', employed(job), 'employmentDetails', []],
  [
    'one that ends as it begins',
    employed({ ...job, todate: '2021-08-01T00:00:00.000Z' }),
    'employmentDetails',
    ['From date cannot be greater than or equal to date in employment details.'],
  ],
  [
    'a missing reason, and then a missing name',
    employed({ ...job, leaveReason: ' ' }, { ...job, employerName: '' }),
    'employmentDetails',
    ['Reason for change value is required', 'Company Name value is required'],
  ],
  ['a vacation of one day', fitting({ vacationFrom: '2027-02-01', vacationTo: '2027-02-01' }), 'otherDetails', []],
  [
    'a vacation that ends before it begins',
    fitting({ vacationFrom: '2027-02-02', vacationTo: '2027-02-01' }),
    'otherDetails',
    ['"From date cannot be greater than to date."'],
  ],
  ['no notice period', paid({ noticePeriod: 0 }), 'ctcDetails', []],
  ['a salary of 0', paid({ currentFixCTCInput: '0' }), 'ctcDetails', ['Current Fixed CTC value is required']],
  ['a point for a salary', paid({ currentFixCTCInput: '.' }), 'ctcDetails', ['Current Fixed CTC value is required']],
  ['a skill without a rating, and a blank row', rated({ skillid: 7 }, {}), 'hrSoftSkillsDetails', []],
  [
    'a rating without a skill',
    rated({ skillid: 7 }, { rating: 3 }),
    'hrSoftSkillsDetails',
    ['Please select Soft Skill'],
  ],
])('%s', (_, given, section, words) => {
  expect(hrFaults({ ...blank, ...given }, [section]).map((fault) => fault.words)).toEqual(words);
});

test('what is missing is looked for in the section where it stands', () => {
  const [fault] = hrFaults({ ...blank, ...paid({ dateOfJoining: '' }) }, ['ctcDetails', 'otherInformation']);
  expect(fault).toEqual({ section: 'otherInformation', words: 'Please select Date of Joining' });
});

test('a list of rows is never empty', () => {
  const [row] = blank.educationalDetails;
  expect(withoutRow([row], row, 'educationalDetails', ids)).toEqual([blankRow('educationalDetails', ids)]);
});

test.each([
  ['new rows take the new ids', [], [0], [77], [77]],
  ['each beside those that have theirs', [5], [0, 5, 0], [5, 78, 79], [78, 5, 79]],
  ['also when the firm gives all of them new ones', [5, 6], [5, 6], [7, 8], [7, 8]],
  ['what was not stored has none', [5], [5, 0], [5], [5, 0]],
  ['not even that of a row that was deleted', [5], [0], [5], [0]],
])('%s', (_, before, own, theirs, taken) => {
  const storedAs = (all: number[]) =>
    recordsOf([[], [], all.map((id) => ({ EducationDetailId: id, University: 'Older' }))], false, ids);
  const rows = own.map((id) => filled(blank.educationalDetails[0], { eucationDetailId: id, university: 'Delft' }));
  const now = withIds({ ...blank, educationalDetails: rows }, storedAs(theirs), storedAs(before)).educationalDetails;
  expect(now.map(({ eucationDetailId, university }) => [eucationDetailId.value, university.value])).toEqual(
    taken.map((id) => [id, 'Delft']),
  );
});

test('a comment that has arrived is not sent again, the same words said once more are', () => {
  const said = (comment: string, commentFor = 'C') => filled(blank.comments[0], { comment, commentFor });
  const [seen, other, none] = [said('Seen'), said('Seen', 'E'), said('')];
  expect(unsentComments([seen, other, none], [], [said('Seen ')])).toEqual([other]);
  expect(unsentComments([seen], [seen], [seen])).toEqual([seen]);
});

test('shift times belong to no day and to no zone', () => {
  const sets = [[], [], [], [], [], [{ StartTime: '1970-01-01T14:05:00.000Z' }]];
  expect(recordsOf(sets, false, ids).otherDetails[0].startTime.value).toBe('02:05 PM');
  expect(['02:05 PM', '12:15 AM', '12:00 PM', ''].map(storedTime)).toEqual([
    '1970-01-01T14:05:00.000Z',
    '1970-01-01T00:15:00.000Z',
    '1970-01-01T12:00:00.000Z',
    '',
  ]);
});

test('the ratings are stored again as they came', () => {
  const soft = filled(blank.hrSoftSkillsDetails[0], {
    skillid: 7,
    areaOfImprovement: 'Listening',
    rating: 4,
    isNew: false,
  });
  const shipping = {
    DomainId: 3,
    Qualityassessment: 'Good',
    Strength: '',
    AreaOfImprovement: '',
    Rating: 2,
    Comments: '',
    Required: 'N',
    isNew: true,
    SkillName: 'Shipping',
  };
  const unrated = filled(soft, { skillid: 8, areaOfImprovement: null, rating: null });
  expect(ratedText({ skillRows: [], domainRows: [shipping], softSkills: [soft, unrated] })).toBe(
    '7~N~Listening~~Listening~4~~false|8~N~null~~null~0~~false|3~D~Good~~~2~~true',
  );
});

test('the firm and the templates say which sections there are', () => {
  const listed = ['Soft Skills / Competencies', 'employment details', 'Fitment & Recommendations', 'Unheard of'];
  const names = listed.map((SectionName) => ({ SectionName }));
  expect(sectionsOf(names, { TemplateId: 61, PersonalityTemplateId: 0 })).toEqual([
    'employmentDetails',
    'hrSoftSkillsDetails',
    'otherInformation',
    'compatibilityMatrix',
    'additionalInfo',
    'panelFeedback',
  ]);
  expect(sectionsOf([], {})).toEqual(['otherInformation']);
});
