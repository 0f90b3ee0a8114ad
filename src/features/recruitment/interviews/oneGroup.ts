export const questionsKey = 'questions';

type Keys = readonly (string | number)[];

/** What stays open of the sections: the last of the groups of skills, and the questions, which open by themselves. */
export const oneGroup = (open: Keys): Keys => {
  const group = open.findLast((key) => key !== questionsKey);
  return [...new Set(open)].filter((key) => key === group || key === questionsKey);
};
