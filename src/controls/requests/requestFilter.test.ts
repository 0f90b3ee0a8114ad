import { filterRequests, noCriteria, type RequestCriteria } from './requestFilter';

const rows = [
  { id: 1, on: '2026-03-02T09:00:00', who: 'Noor Aldermann', status: 'Submitted' },
  { id: 2, on: '2026-03-04T23:30:00', who: 'Kwame Bessong', status: 'in-process' },
  { id: 3, on: '2026-03-09T00:00:00', who: null, status: 'Rejected' },
];

test.each<[Partial<RequestCriteria>, number[]]>([
  [{}, [1, 2, 3]],
  [{ from: '2026-03-04' }, [2, 3]],
  [{ to: '2026-03-04' }, [1, 2]],
  [{ from: '2026-03-04', to: '2026-03-04' }, [2]],
  [{ name: 'AL' }, [1]],
  [{ name: ' ' }, [1, 2]],
  [{ status: 'In-Process' }, [2]],
  [{ status: 'Rejected', name: 'noor' }, []],
])('%o', (criteria, found) => {
  const fields = { day: 'on', name: 'who', status: 'status' } as const;
  expect(filterRequests(rows, { ...noCriteria, ...criteria }, fields).map(({ id }) => id)).toEqual(found);
});
