import { node, refuse } from './kit';
import { sendMail } from './mails';
import { people } from './people';

/** What there is to celebrate today. */
const celebrations = [
  { kind: 'Birthday', person: people.maximiliane },
  { kind: 'birthday', person: people.kwame },
  { kind: 'Anniversary', person: people.priya },
  { kind: 'Anniversary', person: people.teodor },
];

node.get('dashBoard/GetBirthdayAnniversaryDetails', ({ firm }) =>
  celebrations
    .filter(({ person }) => person.customerNumber === firm.customerNumber)
    .map(({ kind, person }) => ({
      Type: kind,
      EmployeeId: person.id,
      Name: `${person.name}(${person.designation})`,
    })),
);

/** A wish comes to the colleague by mail. */
node.as('main').post('dashBoard/SendWishes', ({ firm, me, body }) => {
  const found = celebrations.find(({ kind, person }) => kind === body.EventType && person.id === body.toEmployeeId);
  if (!found) return refuse(400, 'This colleague does not celebrate that today.');
  sendMail(firm, {
    to: found.person.userName,
    subject: `${found.kind}: a wish from ${me.name}`,
    text: body.wishMessage,
  });
  return { Message: 'Your wish has been sent.' };
});
