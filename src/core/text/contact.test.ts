import { callLink, mailLink } from './contact';

test.each([
  [mailLink(' noor+hr@firm.example'), 'mailto:noor+hr@firm.example'],
  [
    mailLink('a@b.example?bcc=me&x=#', { subject: 'A & B', body: ' ' }),
    'mailto:a@b.example%3Fbcc%3Dme%26x%3D%23?subject=A%20%26%20B&body=%20',
  ],
  [callLink('+49 30 1234 / 0171 99'), 'tel:+49%2030%201234'],
  [callLink('*31#5, 6'), 'tel:*31%235'],
  [callLink(4711), 'tel:4711'],
])('%s', (link, expected) => expect(link).toBe(expected));
