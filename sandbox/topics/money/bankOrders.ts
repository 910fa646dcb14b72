/*
 * Lets a member order something now and pay for it by bank transfer later. The price and the
 * delivery come from purchaseKinds, where other modules register what they sell, and orderByBank
 * is exported so that they can place orders themselves. An order starts as pending and lapses
 * after seven days, is cancelled by the member, or is moved on by a waiting answer or the control
 * route. Both of those use moveOn, which delivers on payment.
 */
import type { BankAccount, BankOrder } from '@/money/payments/bank/BankOrder';

import type { Fields } from '../../kit/fields.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api, control } from '../../kit/routes.ts';
import { createIds, createMemberState } from '../../kit/state.ts';
import { ago, fromNow, hasPassed, now } from '../../kit/time.ts';
import { showWaiting } from '../../kit/waiting.ts';
import type { Wire } from '../../kit/Wire.ts';
import { getMember, idOf, type Member } from '../../world/members.ts';
import { inRavud, purchaseKinds, topUpBalance, type Purchase } from '../../world/purchases.ts';

const MAX_PENDING = 5;

const bank: BankAccount = {
  holder: 'Corvanta Payments Ltd',
  iban: 'IT00 Z000 0000 0000 0000 0123 456',
  bic: 'SNDBITM0XXX',
  bankName: 'Banca della Sabbia',
};

/**
 * The purchase part is optional because the seeded orders have no deliver function.
 */
type Order = Wire<BankOrder> & Partial<Purchase>;

/**
 * One number gives every form of the reference: 4102 becomes BT4102 and CORVANTA BT4102.
 */
const references = (id: number) => ({ id, code: `BT${id}`, causale: `CORVANTA BT${id}` });

const stored = createMemberState((memberId): Order[] =>
  memberId === idOf('ava')
    ? [
        {
          ...references(4102),
          kind: 'vcvq',
          status: 'paid',
          itemName: 'Plus',
          amountEur: 46.3,
          totalVcvq: 5500,
          createdAt: ago({ days: 23 }),
          paidAt: ago({ days: 21 }),
        },
        {
          ...references(4101),
          kind: 'verify',
          status: 'expired',
          amountEur: 19.96,
          createdAt: ago({ days: 48 }),
        },
      ]
    : [],
);
/** An order that nobody pays for in time is over. */
function orders(memberId: number) {
  // No timer ends an order. It is marked when somebody reads the list, so code that depends on the
  // status has to go through this function and not through stored.
  for (const order of stored(memberId))
    if (order.status === 'pending' && hasPassed(order.expiresAt)) order.status = 'expired';
  return stored(memberId);
}
/**
 * Starts above the seeded 4101 and 4102, so that no reference appears twice.
 */
const nextId = createIds(4201);

const price = (kind: string, me: Member, input: Fields) =>
  purchaseKinds.get(kind)?.(me, input) ?? refuse(400, 'BANK_ORDER_KIND_INVALID');

api.get('bank-orders/bank', () => ({ data: { bank } }));

api.get('bank-orders', ({ me }) => ({ data: { orders: orders(me.id), bank } }));

api.post('bank-orders/:kind/quote', ({ me, params, body }) => ({ data: price(params.kind, me, body) }));

/**
 * The purchase is priced first, so an unknown kind is refused before the limit is looked at.
 * Lapsed orders no longer count as pending, and with five still open the sixth is refused.
 */
export function orderByBank(me: Member, kind: string, input: Fields) {
  const purchase = price(kind, me, input);
  if (orders(me.id).filter(({ status }) => status === 'pending').length >= MAX_PENDING)
    refuse(409, 'BANK_ORDER_TOO_MANY_PENDING');
  // The purchase is spread first so that the order's own fields win. Its deliver function comes
  // along and is kept until the money arrives.
  const order = {
    ...purchase,
    ...references(nextId()),
    kind,
    status: 'pending',
    createdAt: now(),
    expiresAt: fromNow({ days: 7 }),
  };
  // Newest first; the control route takes the first entry as the latest order.
  orders(me.id).unshift(order);
  return { order, bank };
}

api.post('bank-orders/:kind', ({ me, params, body }) => ({ data: orderByBank(me, params.kind, body) }));

api.post('bank-orders/:id/cancel', ({ me, params }) => {
  const order = found(orders(me.id).find(({ id }) => String(id) === params.id));
  // An order whose time has run out was marked expired by the lookup above, so it is refused here
  // as well.
  if (order.status !== 'pending') refuse(409, 'BANK_ORDER_NOT_CANCELLABLE');
  order.status = 'cancelled';
  return { data: order };
});

/**
 * The first payment stamps paidAt, and that stamp keeps a second paid from delivering or crediting
 * again. With toBalance the value goes to the member's balance and nothing is delivered.
 */
function moveOn(memberId: number, order: Order, status: BankOrder['status'], toBalance = false) {
  order.status = status;
  if (status === 'paid' && !order.paidAt) {
    order.paidAt = now();
    if (toBalance) topUpBalance(memberId, inRavud(order.amountEur));
    // A deliver that returns false also counts as credited to the balance. An order without
    // deliver, such as a seeded one, gives undefined and so counts as not credited.
    order.creditedToBalance = toBalance || order.deliver?.() === false;
  }
  return order;
}

showWaiting(({ id }) =>
  orders(id)
    .filter(({ status }) => status === 'pending' || status === 'processing')
    .map((order) => ({
      title: `Bank transfer ${order.code} · €${order.amountEur.toFixed(2)}`,
      answers: {
        'The money arrives': () => moveOn(id, order, 'paid'),
        'Time runs out': () => moveOn(id, order, 'expired'),
      },
    })),
);

// Moves the member's newest order on, for example { status: 'paid', creditedToBalance: true }.
control.post('bank-orders/status', ({ body }) => {
  const { id } = getMember(body.optional.text('username') ?? 'ava');
  const status = body.oneOf('status', ['processing', 'paid', 'expired']);
  // A member without orders is refused by found. Setting processing delivers nothing, but it does
  // stop the member from cancelling.
  return moveOn(id, found(orders(id)[0]), status, body.optional.flag('creditedToBalance'));
});
