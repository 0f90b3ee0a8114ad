/*
 * Checks the rows of skills and domains on their way from stored records through the form to the
 * texts that are sent back. The fixtures are shared by the tests, which works because the helpers
 * return new groups instead of changing those they get.
 */
import { withValue } from '../cells';
import {
  asCopies,
  bindRows,
  blankRow,
  blankRows,
  demandedSkills,
  firstFault,
  lacksDemanded,
  skillTexts,
  withDemanded,
  withoutRow,
  withRow,
  type AssessmentRow,
} from './skillRows';

/**
 * Ids 21 to 23 stand at positions 1 to 3.
 */
const levels = [1, 2, 3].map((Position) => ({ ExpertiseId: 20 + Position, Position }));
const stored = { YrsOfExp: 5, Description: '', ExpertiseLevel: '22', Required: 'Y' };
const rows = bindRows(
  [
    { ...stored, RRSSkillId: 7, SkillNameText: 'Contract Law', SkillType: 'T' },
    { ...stored, RRSSkillId: 8, SkillNameText: 'Negotiation', SkillType: 'N' },
  ],
  [{ ...stored, TrrsDomainDetailsID: 9, DomainNameText: 'Shipping', DomainType: 'D', ExpertiseLevel: 77 }],
  levels,
);
/**
 * Starts from a blank row and sets the given values one after another; fields not named stay
 * blank.
 */
const filled = (values: Partial<Record<keyof AssessmentRow, unknown>>, type: 'T' | 'N' | 'D' = 'T') =>
  Object.entries(values).reduce(
    (row, [name, value]) => withValue(row, name as keyof AssessmentRow, value),
    blankRow(type),
  );
const complete = { skillName: 'SQL', yearOfExperience: '3', expertiseLevel: 21 };

test('stored skills keep their ids and levels, and come back as they were', () => {
  // Level '22' is found at position 2 although its id is a text here; 77 is not among the levels,
  // which gives 0.
  expect([rows.T[0].position.value, rows.D[0].position.value]).toEqual([2, 0]);
  expect(skillTexts(rows, false)).toEqual({
    skill: '7~Contract Law~5~~22~Y~T|8~Negotiation~5~~22~Y~N',
    domain: '9~Shipping~5~~77~Y~D',
  });
});

// A row is seven fields with "~" between them, so a blank one still shows its "N" and its type.
test.each([
  ['the last skill is removed', withoutRow({ ...blankRows(), T: rows.T }, 'T', 0), false, '~~~~~N~T|~~~~~N~N'],
  ['nobody has named a skill', blankRows(), true, ''],
  ['a copy', { ...asCopies(rows), N: [blankRow('N')] }, true, '~Contract Law~5~~22~Y~T|~~~~~N~N'],
  [
    'signs that part the rows',
    { ...blankRows(), T: [filled({ ...complete, description: 'C|C++ ~ 2' })] },
    true,
    '~SQL~3~C/C++ - 2~21~N~T|~~~~~N~N',
  ],
])('%s', (_case, groups, isNew, skill) => expect(skillTexts(groups, isNew).skill).toBe(skill));

// 'It was annulled' contains the letters "null" and must still count as a name. The row with a
// description alone has been begun, so its missing skill is reported.
test.each([
  [complete, 'T', undefined],
  [{ ...complete, yearOfExperience: '' }, 'N', undefined],
  [{ ...complete, skillName: 'It was annulled' }, 'T', undefined],
  [{ description: 'Three of them' }, 'D', 'Please select Skill'],
  [{ ...complete, yearOfExperience: '' }, 'T', 'Please Enter Experience '],
  [{ ...complete, expertiseLevel: '' }, 'N', 'Please select Proficiency'],
] as const)('%j in group %s lacks: %s', (values, type, words) =>
  expect(firstFault(withRow(blankRows(), type, 0, filled(values, type)))?.words).toBe(words),
);

test('a title adds the skills that it demands, by their names', () => {
  const skills = ['Contract Law', 'Negotiation'].map((SkillName, i) => ({
    SkillID: i + 1,
    SkillName,
    TypeID: 1,
    TypeName: '',
  }));
  // The id '1' matches the number 1, and the type 'S' ends up in group N.
  const demanded = demandedSkills(
    [
      { SkillID: '1', TypeValue: 'T' },
      { SkillID: 2, TypeValue: 'S' },
    ],
    skills,
  );
  const typed = withRow(blankRows(), 'T', 0, filled(complete));
  const added = withDemanded(typed, demanded);
  expect([added.T, added.N].map((group) => group.map(({ skillName }) => skillName.value))).toEqual([
    ['SQL', 'Contract Law'],
    ['Negotiation'],
  ]);
  expect([lacksDemanded(typed, demanded), lacksDemanded(added, demanded)]).toEqual([true, false]);
  // SQL is complete, so the fault is that of Contract Law, which has a name but no years.
  expect(firstFault(added)).toEqual({ type: 'T', words: 'Please Enter Experience ' });
  // Adding the same skills again changes nothing.
  expect(withDemanded(added, demanded)).toEqual(added);

  // With another title they go, as far as nobody has filled them in.
  const half = withRow(added, 'T', 1, withValue(added.T[1], 'yearOfExperience', '4'));
  expect(withDemanded(added, [], demanded)).toEqual(typed);
  expect(withDemanded(half, [], demanded)).toEqual({ ...typed, T: half.T });
  // Negotiation is demanded by both titles and stays, while the unfilled Contract Law goes.
  expect(withDemanded(added, demanded.slice(1), demanded)).toEqual({ ...typed, N: added.N });
});
