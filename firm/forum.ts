import type { DiscussionComment, DiscussionRecord } from '@/features/training/forum/types';

import { addDocument } from './documents';
import { day, newId, perFirm, refuse, training } from './kit';
import { employeeRow } from './lookups';
import { people, type Person } from './people';
import type { Firm } from './state';
import { escaped, needs } from './training';

interface Discussion {
  id: number;
  by: number;
  title: string;
  /** HTML. */
  text: string;
  created: string;
  /** Who is invited. */
  people: number[];
  /** Its first and last day. */
  from: string;
  to: string;
  documents: { DocumentId: number; FileName: string }[];
  /** The newest first. */
  comments: { id: number; by: number; text: string; date: string }[];
}

const dayText = (after: number) => day(after).format('YYYY-MM-DD');
const moment = (daysAgo: number, minutes = 0) =>
  day(-daysAgo)
    .add(8 * 60 + minutes, 'minute')
    .toISOString();

const questions = [
  'English for the harbour office',
  'Who has a good example of a price clause?',
  'First aid refresher: which date suits you?',
  'Which book on negotiating did you finish?',
  'A checklist for customs papers',
  'Who explains the new warehouse system to me?',
  'Short videos or long courses?',
  'What was your worst spreadsheet?',
  'Learning in the early shift',
  'How do you take notes?',
  'A reading group for contracts',
];

const remarks = [
  'Thursday after lunch, perhaps?',
  'Could somebody show it to us in Purchasing, too? We carry sample boxes all week.',
  'We do it together at the start of the shift. Since then nobody forgets it.',
  'Five minutes on the stairs, then the shoulders. It takes no longer than the coffee machine.',
];

export const discussions = perFirm((firm): Discussion[] => {
  const { noor, ilse, amal, kwame, maximiliane, priya, tobias } = people;
  if (!firm.people.some(({ id }) => id === priya.id)) return [];
  const all = [noor, ilse, amal, kwame, maximiliane, tobias].map(({ id }) => id);
  const discussion = (id: number, title: string, daysAgo: number, own: Partial<Discussion> = {}): Discussion => ({
    id,
    by: priya.id,
    title,
    text: `<p>${title} Please write what you <b>think</b>.</p>`,
    created: moment(daysAgo),
    people: all,
    from: dayText(-daysAgo),
    to: dayText(60),
    documents: [],
    comments: [],
    ...own,
  });
  const talk = (count: number) =>
    Array.from({ length: count }, (_, i) => ({
      id: 4000 + count * 100 - i,
      by: [maximiliane, amal, kwame, ilse][i % 4].id,
      text: count > 9 ? `${count - i}. ${remarks[i % 4]}` : remarks[i % 4],
      date: moment(1 + i, i * 7),
    }));
  return [
    discussion(801, 'How do you warm up before lifting?', 2, {
      comments: talk(4),
      documents: [
        { DocumentId: addDocument(firm, 'Exercises.pdf', undefined, priya.id).id, FileName: 'Exercises.pdf' },
      ],
    }),
    discussion(802, 'Questions about the new framework contracts before the workshop', 3, { comments: talk(26) }),
    discussion(803, 'Only for the trainers', 3, { people: [ilse.id, kwame.id] }),
    discussion(804, 'What did you learn last year?', 90, { to: dayText(-30), comments: talk(7) }),
    ...questions.flatMap((title, i) => [
      discussion(810 + i, title, 4 + i, { comments: talk(i % 4) }),
      discussion(830 + i, `Last quarter: ${title}`, 30 + i),
    ]),
  ];
});

const nameOf = (firm: Firm, id: number) => firm.people.find((person) => person.id === id)?.name ?? '';
const isOpenTo = (me: Person) => (one: Discussion) => one.by === me.id || one.people.includes(me.id);

const isOn = ({ from, to }: Discussion) => from <= dayText(0) && dayText(0) <= to;

const page = <Row>(rows: Row[], { PageNumber, PageSize }: Record<string, string>) =>
  rows.slice((Number(PageNumber) - 1) * Number(PageSize), Number(PageNumber) * Number(PageSize));

function discussionOf(firm: Firm, me: Person, id: number | string) {
  const found = discussions(firm).find((one) => String(one.id) === String(id));
  return found && isOpenTo(me)(found) ? found : refuse(403, 'You are not invited to this discussion.');
}

const at = (name: string) => `training/discussionForum/${name}`;

training.get(at('getTrainingDiscussionList'), ({ firm, me, query }) => {
  const latest = ({ created, comments }: Discussion) => comments[0]?.date ?? created;
  const rows = discussions(firm)
    .filter(isOpenTo(me))
    .sort((a, b) => latest(b).localeCompare(latest(a)));
  return page(rows, query).map((one): DiscussionRecord => ({
    TTrainingDiscussionID: one.id,
    DiscussionTitle: one.title,
    Description: escaped(one.text),
    CanEditDiscussion: one.by === me.id,
    CanAddComment: isOn(one) ? 1 : 0,
    CommentCount: String(one.comments.length), // some services write counts as text
    CreatedBy: nameOf(firm, one.by),
    CreatedDate: one.created,
    LastCommentBy: one.comments[0] ? nameOf(firm, one.comments[0].by) : null,
    LastCommentDate: one.comments[0]?.date ?? null,
    EmployeeIds: one.people.join(','),
    StartDate: `${one.from}T00:00:00Z`,
    EndDate: `${one.to}T00:00:00Z`,
    TTrainingDiscussionDocuments: one.documents,
  }));
});

training.get(at('getTrainingDiscussionCommentList'), ({ firm, me, query }) => {
  const discussion = discussionOf(firm, me, query.TrainingDiscussionId);
  return page(discussion.comments, query).map(({ id, by, text, date }): DiscussionComment => ({
    TTrainingDiscussionCommentID: id,
    TTrainingDiscussionID: discussion.id,
    EmployerID: firm.id,
    CommentText: text,
    CreatedBy: by,
    CreatedByName: nameOf(firm, by),
    CreatedDate: date,
  }));
});

training.post(at('insertTrainingDiscussionComment'), ({ firm, me, body }) => {
  const discussion = discussionOf(firm, me, body.TTrainingDiscussionID);
  if (!isOn(discussion)) refuse(409, 'This discussion is over.');
  if (!String(body.CommentText).trim()) refuse(400, 'Please write something.');
  discussion.comments.unshift({ id: newId(), by: me.id, text: body.CommentText, date: new Date().toISOString() });
  return true;
});

training.post(at('createNewDiscussion'), ({ firm, me, body }) => {
  const stored = body.TTrainingDiscussionID ? discussionOf(firm, me, body.TTrainingDiscussionID) : undefined;
  if (stored && stored.by !== me.id) refuse(403, 'Only who started a discussion may change it.');
  if (!stored) needs(me, 'TR018');
  const fields = {
    title: body.DiscussionTitle,
    text: body.Description,
    people: String(body.EmployeeIds).split(',').map(Number),
    from: body.StartDate,
    to: body.EndDate,
    documents: body.DiscussionDocuments,
  };
  if (stored) Object.assign(stored, fields);
  else {
    discussions(firm).push({ id: newId(), by: me.id, created: new Date().toISOString(), comments: [], ...fields });
  }
  return { Message: 'Saved.' };
});

training.as('secure').delete(at('deleteTrainingDiscussionDocument'), ({ firm, me, query }) => {
  const discussion = discussions(firm).find(({ documents }) =>
    documents.some(({ DocumentId }) => String(DocumentId) === query.DocumentId),
  );
  if (!discussion) return false;
  if (discussion.by !== me.id) refuse(403, 'Only who started a discussion may change it.');
  discussion.documents = discussion.documents.filter(({ DocumentId }) => String(DocumentId) !== query.DocumentId);
  return true;
});

/** Everybody may be invited. */
training
  .as('secure')
  .get('Employee/GetEmployeeDetails', ({ firm, me, query }) =>
    (query.SearchType === 'A' ? firm.people : [me]).map((person) => employeeRow(firm, person)),
  );
