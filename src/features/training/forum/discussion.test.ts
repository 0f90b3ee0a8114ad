import { firstFault } from '@/core/useForm';

import { discussionChecks, toForm, type DiscussionForm } from './discussion';

const people = [
  { EmployeeId: 0, FullName: '' },
  { EmployeeId: 7, FullName: 'Ilse' },
  { EmployeeId: 17, FullName: 'Noor' },
];

test('a stored discussion stands in the form as it was written', () => {
  const record = {
    Description: '&lt;p&gt;A &amp;amp; B&#33;&lt;/p&gt;',
    EmployeeIds: '17,99,0',
    StartDate: '2026-03-05T00:00:00Z',
    EndDate: '2026-03-06T12:00:00Z',
  };
  expect(toForm(record, people)).toMatchObject({
    title: '',
    description: '<p>A &amp; B!</p>',
    documents: [],
    participants: [people[2]],
    start: '2026-03-05',
    end: '2026-03-06',
  });
  expect(toForm({ Description: '<p>A &lt; B</p>' }, people)).toMatchObject({
    description: '<p>A &lt; B</p>',
    participants: [],
    start: '',
  });
});

const complete: DiscussionForm = {
  title: ' ',
  description: '<p>a</p>',
  documents: [],
  participants: [people[1]],
  start: '2026-03-05',
  end: '2026-03-05',
};
test.each<[string | undefined, Partial<DiscussionForm>]>([
  [undefined, {}],
  ['Please enter topic title', { title: '', description: '' }],
  ['Please enter description', { description: '', participants: [] }],
  ['Please select employees', { participants: [], start: '' }],
  ['Please select start date', { start: '', end: '' }],
  ['Please select end date', { end: '' }],
  ['End Date should be greater than or equal to Start date', { end: '2026-03-04' }],
])('says %j', (words, part) => {
  expect(firstFault(discussionChecks({ ...complete, ...part }))?.[2]).toBe(words);
});
