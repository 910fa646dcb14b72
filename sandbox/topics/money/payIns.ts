import type { PayInIntent } from '@/money/balance/client/PayInIntent';

import { found, refuse } from '../../kit/refuse.ts';
import { api, control } from '../../kit/routes.ts';
import { createIds, createMemberState } from '../../kit/state.ts';
import { fromNow } from '../../kit/time.ts';
import { showWaiting } from '../../kit/waiting.ts';
import type { Wire } from '../../kit/Wire.ts';
import { getMember } from '../../world/members.ts';
import { notify, USDC_ADDRESS } from '../../world/notifications.ts';
import { inEuro, inRavud, purchaseKinds, topUpBalance } from '../../world/purchases.ts';

const TOP_UP_BOUNDS = { minAmount: 5, maxAmount: 10_000 };

const GATEWAY = '0x7c4e91b2a65d08f3c1e7a94b50d26f83e19ac5d7';
/** A hash that begins like this stands for a transaction that is not confirmed yet. */
const UNCONFIRMED_PREFIX = '0x0000';

/** `deliver` is for what is bought with the payment; without it, the balance is topped up. */
type Intent = Wire<PayInIntent> & { amount: number; deliver?: () => unknown };

const intents = createMemberState((): Intent[] => []);
const nextId = createIds(1);

const intentOf = (memberId: number, id: string) =>
  found(
    intents(memberId).find((intent) => String(intent.id) === id),
    'INTENT_NOT_FOUND',
  );

function close(memberId: number, intent: Intent) {
  intents(memberId).splice(intents(memberId).indexOf(intent), 1);
}

function settle(memberId: number, intent: Intent) {
  close(memberId, intent);
  if (intent.deliver) return intent.deliver();
  notify(memberId, null, 'PAY_IN_DONE', {
    amount: intent.amount,
    token: 'USDC',
    tokenAddress: USDC_ADDRESS,
  });
  return topUpBalance(memberId, intent.amount);
}

// A bank transfer names the rAVUD wanted, a bitcoin payment the euros to pay.
purchaseKinds.set('topup', (me, input) => {
  const amountEur = input.optional.number('amountEur') ?? inEuro(input.number('amount'));
  const creditRavud = input.optional.number('amount') ?? inRavud(amountEur);
  return { amountEur, creditRavud, deliver: () => topUpBalance(me.id, creditRavud) };
});

api.open.get('wallet-offline/config', () => ({ data: TOP_UP_BOUNDS }));

/** Waits for a payment of about that many dollars, and tells it by its last digits. */
export function expectPayIn(memberId: number, amount: number, deliver?: Intent['deliver']): Intent {
  const id = nextId();
  const amountExact = (amount + (3170 + id) / 1e6).toFixed(6);
  const expiresAt = fromNow({ hours: 2 });
  const intent = { id, amount, amountExact, gatewayAddress: GATEWAY, expiresAt, deliver };
  intents(memberId).unshift(intent);
  return intent;
}

/** Those that buy something stay out of the wallet's top-ups. */
export const purchasePayIns = (memberId: number) => intents(memberId).filter(({ deliver }) => deliver);

api.get('wallet-offline/payin', ({ me }) => ({
  data: { intents: intents(me.id).filter(({ deliver }) => !deliver) },
}));

api.post('wallet-offline/payin', ({ me, body }) => {
  const amount = body.number('amount');
  if (amount < TOP_UP_BOUNDS.minAmount || amount > TOP_UP_BOUNDS.maxAmount) refuse(400, 'INVALID_AMOUNT');
  return { data: expectPayIn(me.id, amount) };
});

api.post('wallet-offline/payin/:id/cancel', ({ me, params }) => {
  close(me.id, intentOf(me.id, params.id));
  return { data: { status: 'cancelled' } };
});

api.post('wallet-offline/payin/:id/claim', ({ me, params, body }) => {
  const intent = intentOf(me.id, params.id);
  if (body.text('txHash').startsWith(UNCONFIRMED_PREFIX)) return { data: { status: 'confirming' } };
  settle(me.id, intent);
  return { data: { status: 'credited' } };
});

showWaiting(({ id }) =>
  intents(id).map((intent) => ({
    title: `${intent.deliver ? 'Payment' : 'Top-up'} of ${intent.amountExact} USDC`,
    answers: { 'The payment arrives': () => settle(id, intent) },
  })),
);

// The exact amount of the member's newest request has arrived on the chain.
control.post('payin/credit', ({ body }) => {
  const { id } = getMember(body.optional.text('username') ?? 'ava');
  return settle(id, found(intents(id)[0]));
});
