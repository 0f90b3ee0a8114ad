import type {
  AllocationColumn,
  ResourceAllocationDecision,
  ResourceAllocationProvider,
} from '@/features/recruitment/candidates/access/types';

import { colleagues } from './colleagues';
import { only, perFirm, ras, refuse } from './kit';
import { organisationsOf } from './recruitment/lists';

type Figure = string | number | null;

/** A row is a unit, where it works, and its four figures. */
const table = (...rows: [string, string, ...Figure[]][]): AllocationColumn[] => {
  const values = (column: number) => rows.map((row) => row[column] ?? null);
  return [
    { RALabel: 'BU', RAValues: values(0), BULocationValues: rows.map(([, location]) => location) },
    ...['B', 'FP', 'NB', 'T'].map((RALabel, i) => ({ RALabel, RAValues: values(i + 2) })),
  ];
};

/** Those who lend people to projects, of both houses. */
const providers = perFirm((firm): ResourceAllocationProvider[] => {
  if (firm.customerNumber !== '2480') return [];
  const provider = (
    place: number,
    Employerid: number,
    IsApproved: ResourceAllocationProvider['IsApproved'],
    RAData: AllocationColumn[],
  ): ResourceAllocationProvider => {
    const { Employeeid, EmpName, EmployeeDesignation } = colleagues[place];
    return {
      EmployeeId: Number(Employeeid),
      Employerid,
      FullName: EmpName,
      Designation: EmployeeDesignation,
      IsApproved,
      RAData,
    };
  };
  const usual = table(['Purchasing', 'OFFSHORE', 4, 1, 2, 7], ['Logistics', 'ONSITE', 6, 0, 1, 7]);
  return [
    provider(20, firm.id, 0, usual),
    provider(
      21,
      firm.id,
      1,
      table(['Operations', 'ONSITE', 3, null, null, 3], ['Accounts', 'OFFSHORE', null, 2, 1, 3]),
    ),
    provider(22, firm.id, 2, usual),
    provider(23, 32, 0, table(['2nd Yard', 'ONSITE', 9, 0, 1, 10], ['Fleet', 'OFFSHORE', 5, 2, 0, 7])),
    provider(24, 32, 1, usual),
  ];
});

ras.get('ra/GetGlobalAccessEmployerList', ({ firm, me }) => organisationsOf(firm, me));

ras.get('raProvider/GetResourceAllocationDetails', ({ firm, me, query }) => {
  only(me, 'Administrator');
  const wanted = query.employerId.split(',').filter(Boolean);
  const own = organisationsOf(firm, me).map(({ Employerid }) => String(Employerid));
  if (!wanted.every((id) => own.includes(id))) return refuse(403, 'You do not work for this organisation.');
  return providers(firm).filter(({ Employerid }) => wanted.includes(String(Employerid)));
});

ras.post('raProvider/ApproveRejectRASProviderRequest', ({ firm, me, body }) => {
  only(me, 'Administrator');
  const { EmployeeId, EmployerId, IsApproved } = body as ResourceAllocationDecision;
  const found = providers(firm).find(
    (one) => String(one.EmployeeId) === String(EmployeeId) && String(one.Employerid) === String(EmployerId),
  );
  if (!found) return refuse(404, 'There is no such provider.');
  if (found.IsApproved)
    return refuse(409, `This provider is already ${found.IsApproved === 1 ? 'approved' : 'rejected'}.`);
  found.IsApproved = IsApproved;
  return { Message: 'Stored.' };
});

ras.delete('raProvider/DeleteResourceAllocationOwner', ({ firm, me, query }) => {
  only(me, 'Administrator');
  const place = providers(firm).findIndex(({ EmployeeId }) => String(EmployeeId) === query.employeeId);
  if (place < 0) return refuse(404, 'There is no such provider.');
  providers(firm).splice(place, 1);
  return { Message: 'Removed.' };
});
