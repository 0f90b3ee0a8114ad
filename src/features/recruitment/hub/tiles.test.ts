import { allowedTiles, filterOf } from './tiles';

test.each([
  [['RRS Dashboard'], ['RRS Dashboard', 'Interview Dashboard'], ['RRS Dashboard']],
  [undefined, ['Shortlisting Dashboard', 'RRS Dashboard'], ['Shortlisting Dashboard']],
  [['Candidate Referral'], ['View Job Postings'], ['Candidate Referral']],
  [['Candidate Referral'], [], []],
])('with the options %j and the menus %j the tiles are %j', (AllowedOptions, menus, titles) => {
  const state = {
    userConfig: { HomeScreen: { AllowedOptions: ['Interview Dashboard'] }, RecruitmentScreen: { AllowedOptions } },
    menuOptions: menus.map((MenuName) => ({ MenuName })),
  };
  expect(allowedTiles(state).map(({ title }) => title)).toEqual(titles);
});

test.each([
  ['All', ''],
  ['Approval Pending', 'Pending'],
  ['In Process', 'inprocess'],
  ['Allocated', 'Allocated'],
])('the count %j opens the list with the filter %j', (description, filter) => {
  expect(filterOf(description)).toBe(filter);
});
