import dayjs from 'dayjs';

import type { AppliedVoucher, VoucherOffer } from '@/features/helpdesk/vouchers/types';

import { newId, node, perFirm, refuse, stamp } from './kit';
import { people, type Person } from './people';
import type { Firm } from './state';
import { waiting } from './waiting';

const month = (after: number) => {
  const first = dayjs().startOf('month').add(after, 'month');
  return {
    YearMonth: first.format('MMMM YYYY'),
    ActiveFromDate: stamp(first),
    ActiveToDate: stamp(first.endOf('month').startOf('day')),
  };
};

interface Voucher extends VoucherOffer {
  VoucherName: string;
}

const vouchers = perFirm((firm): Voucher[] => {
  const next = month(1);
  const consent = (part: string) =>
    `I authorise ${firm.name} to take my share of the voucher, ${part} of its amount, from my salary for ${next.YearMonth}.`;
  const voucher = (VoucherId: number, VoucherTypeName: string, VoucherAmounts: string, part = 'one half') => ({
    VoucherId,
    VoucherTypeName,
    VoucherName: `${VoucherTypeName} ${next.YearMonth}`,
    VoucherAmounts,
    ConfirmationMessage: consent(part),
    ...next,
  });
  return [
    voucher(701, 'Meal Voucher', '500,1000, 1500'),
    voucher(702, 'Gift Voucher', '250,500'),
    voucher(703, 'Public Transport and Bicycle Voucher', '300,600,900,1200,1500', 'a third'),
  ];
});

interface Application {
  id: number;
  EmployeeId: number;
  voucher: Voucher;
  amount: number;
  status: string;
  on: string;
}

const applications = perFirm((firm): Application[] => {
  const last = { ...vouchers(firm)[0], ...month(0), VoucherId: 700, VoucherName: 'Meals of this month' };
  const application = { id: newId(), EmployeeId: people.noor.id, voucher: last, amount: 1000, status: 'Approved' };
  return firm.customerNumber === people.noor.customerNumber ? [{ ...application, on: month(-1).ActiveToDate }] : [];
});

const of = (firm: Firm, me: Person) => applications(firm).filter(({ EmployeeId }) => EmployeeId === me.id);

const offers = (firm: Firm, me: Person) =>
  vouchers(firm).filter(({ VoucherId }) => !of(firm, me).some(({ voucher }) => voucher.VoucherId === VoucherId));

waiting('Help Desk', 'Voucher Applications', (firm, me) => offers(firm, me).length);

node.get('voucher/GetVoucherNotification', ({ firm, me }) =>
  offers(firm, me).map(({ VoucherName, ...offer }): VoucherOffer => offer),
);

/** The amount that was chosen, as a number. */
function chosen({ VoucherAmounts }: Voucher, amount: unknown) {
  const found = VoucherAmounts!.split(',').map(Number).includes(Number(amount));
  return found ? Number(amount) : refuse(400, 'This amount is not on offer.');
}

node.post('voucher/InsertVoucherRequest', ({ firm, me, body }) => {
  const voucher = vouchers(firm).find(({ VoucherId }) => VoucherId === body.VoucherId);
  if (!voucher) return refuse(404, 'Voucher not found.');
  if (!offers(firm, me).includes(voucher)) return refuse(409, 'You have already applied for this voucher.');
  if (body.IsConfirmed !== 'Y') return refuse(400, 'Please confirm the authorization!');
  const amount = chosen(voucher, body.VoucherAmount);
  applications(firm).unshift({
    id: newId(),
    EmployeeId: me.id,
    voucher,
    amount,
    status: 'Applied',
    on: stamp(dayjs()),
  });
  return true;
});

node.get('voucher/GetAppliedVoucher', ({ firm, me }) =>
  of(firm, me).map(({ id, voucher, amount, status, on }): AppliedVoucher => {
    const { VoucherId, ConfirmationMessage, ...rest } = voucher;
    return {
      ...rest,
      EmployeeVoucherId: id,
      InitiatedDate: on,
      VoucherAmount: amount,
      RequestStatus: status,
      IsEditCancelVisible: status === 'Applied' ? 'y' : 'N',
    };
  }),
);

node.post('voucher/UpdateVoucherRequest', ({ firm, me, body }) => {
  const application = of(firm, me).find(({ id }) => id === body.EmployeeVoucherId);
  if (!application) return refuse(404, 'Application not found.');
  if (!['Applied', 'Cancelled by Employee'].includes(application.status)) {
    return refuse(409, 'This voucher can no longer be changed.');
  }
  if (!['Applied', 'Cancelled by Employee'].includes(body.RequestStatus)) return refuse(403, 'Only HR may do this.');
  application.amount = chosen(application.voucher, body.VoucherAmount);
  application.status = body.RequestStatus;
  return true;
});
