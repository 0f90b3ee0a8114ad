import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';

import type { NewsDocument, NewsEventItem } from '@/features/workplace/types';

import { day, main, refuse } from './kit';
import { stream } from './stream';

/** Names of files in pictures/news, by their documents. The one of a video has the video's number. */
const pictures: Record<string, string> = {
  7101: 'harbour',
  7102: 'depot',
  7103: 'ship',
  7104: 'evening',
  7105: 'lunch',
  8102: 'wind',
};
const groups: Record<string, string[]> = { 71: ['7101', '7102', '7103'], 72: ['7104'] };

const picture = (DocumentId: string): NewsDocument => ({ DocumentId, FileExtension: '.PNG' });

/** The service keeps texts with their markup written as entities. */
const escaped = (html: string) => html.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;');

const item = (NewsEventHeader: string, ago: number, html: string, rest: Partial<NewsEventItem>) => ({
  NewsEventHeader,
  NewsEventDetails: escaped(html),
  CreatedDate: day(-ago).format('DD-MMM-YYYY'),
  documentType: 'html',
  DocumentId: null,
  DocumentGroupId: null,
  FileExtension: null,
  ...rest,
});

const election = (first = day(12).format('D MMMM'), last = day(16).format('D MMMM')) =>
  item(
    `Works council election: where and how to vote between ${first} and ${last}`,
    2,
    `<p>From <b>${first} to ${last}</b> everybody chooses the seven members of the works council for the next four
      years.</p><script>document.title = 'Stolen'</script>
      <h3>Where</h3><ul><li>Marenholt House, ground floor, Quay Room</li><li>Depot Nord, canteen</li></ul>
      <h3>When</h3><p>8:00 to 17:30, on the last day until 14:00</p>
      <p>Bring your staff card. Whoever travels that week can vote by letter: ask Priya Venkataraghavan for the papers.</p>
      <p onclick="alert(1)">The votes are counted on the last day at 15:00. Everybody may watch.</p>`,
    {},
  );

main.get('dashboard/newsandevents/:employerId/:employeeId', (): NewsEventItem[] => [
  item(
    `The new depot at the harbour opens on ${day(40).format('D MMMM')}`,
    1,
    '<p>Three halls, forty docks and a crane of our own: from then on, ships are unloaded where the goods are kept.</p>',
    { ...picture('7101'), documentType: 'image', DocumentGroupId: 71 },
  ),
  election(),
  item('Founders’ Day: pictures of the evening on the quay', 6, '<p>Thank you for a lovely evening.</p>', {
    ...picture('7104'),
    documentType: 'Image',
    DocumentGroupId: '72',
  }),
  item('How our cranes learned to save a third of their power', 12, '<p>They give back what they brake.</p>', {
    ...picture('8102'),
    documentType: 'Video',
  }),
  item('New lunch menu', 19, '<p>Soup &amp; salad every day.</p>', picture('7105')),
  item('Parking', 26, '<p>The lower deck is closed on Friday.</p>', { documentType: 'pdf' }),
]);

main.get('dashboard/newsandeventsimage/:groupId', ({ params }) => (groups[params.groupId] ?? []).map(picture));

main.get('dashboard/FetchDocument/:documentId/:employerId/true', ({ params }) => {
  const name = pictures[params.documentId] ?? refuse(404, 'There is no such picture.');
  return readFileSync(resolve(__dirname, `pictures/news/${name}.png`), 'base64');
});

main
  .as('main cookie')
  .get('video/StreamVideo/:documentId', ({ params, headers }) => stream(params.documentId, headers));
