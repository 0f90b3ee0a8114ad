import { describeExchange, masked } from './log';

const exchange = {
  ...{ method: 'POST', url: 'https://firm.test/x', contentType: 'application/json', status: 200 },
  ...{ headers: {}, body: { comment: 'fine' }, answer: { id: 7 } },
};

test('the log tells what was asked and answered', () => {
  expect(describeExchange(exchange)?.split('\n\n')).toEqual([
    'Request URL - https://firm.test/x',
    'Request Body - {"comment":"fine"}',
    "Request Type - 'POST'",
    'Request Headers - {}',
    'Response Status - 200',
    'Response Data - {"id":7}',
  ]);
});

test.each<[what: string, part: Partial<typeof exchange> & { isPrivate?: boolean }]>([
  ['passwords', { body: { oldPassword: 'hidden' } as any }],
  ['credentials', { headers: { Authorization: 'hidden', cookie: 'hidden', 'AzureAD-Token': 'hidden' } }],
  ['keys in headers', { headers: { 'Ocp-Apim-Subscription-Key': 'hidden' } }],
  ['keys in addresses', { url: 'https://maps.test/?address=1,2&key=hidden' }],
  ['tokens, however deep', { answer: { all: [{ OAuthToken: 'hidden', access_token: 'hidden' }] } as any }],
  ["the firm's keys", { answer: { GoogleAPIKey: 'hidden', AzureApplicationClientSecret: 'hidden' } as any }],
  ['pictures', { contentType: 'application/octet-stream', body: { data: 'hidden' } as any }],
  ['private answers', { isPrivate: true, answer: { pay: 'hidden' } as any, body: { pay: 'hidden' } as any }],
  ['private addresses', { isPrivate: true, url: 'https://firm.test/Pay/hidden' }],
])('the log holds no %s', (_, part) => {
  expect(describeExchange({ ...exchange, ...part })).not.toMatch('hidden');
});

test.each<Partial<typeof exchange>>([
  { method: 'GET', url: 'https://firm.test/Download?DocumentId=4' },
  { body: { files: [{ AdditionalDocsInBase64: 'x' }] } as any },
])('documents leave no trace', (part) => {
  expect(describeExchange({ ...exchange, ...part })).toBeNull();
});

test('a live connection is not looked into', () => {
  const socketObject: any = {};
  socketObject.self = socketObject;
  expect(masked({ socketObject, chatCount: 1 })).toEqual({ socketObject: 'connected', chatCount: 1 });
});
