/*
 * Sells the verified tick by the week and tells how long it lasts. Reads and payments go through
 * ticks, which first ends a paid tick whose time has passed, so no timer is needed. Both ways of
 * paying end in extendTick, which changes the member's verified flag together with the stored
 * source and end.
 */
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createMemberState } from '../../kit/state.ts';
import { fromNow, hasPassed } from '../../kit/time.ts';
import { chargeOnce, roundAmount } from '../../world/ledger.ts';
import { getMember, type Member } from '../../world/members.ts';
import { purchaseKinds } from '../../world/purchases.ts';

const WEEK_MS = 7 * 86_400_000;
const PRICE = { priceUsdc: 5.39, priceEur: 4.99 };

const stored = createMemberState((memberId): { source?: string; paidUntil?: string } => {
  const { verified, corvantaTeam } = getMember(memberId);
  if (corvantaTeam) return { source: 'admin' };
  return verified ? { source: 'subscription', paidUntil: fromNow({ days: 19 }) } : {};
});

/** A tick that was paid for ends with its time. */
function ticks(memberId: number) {
  const tick = stored(memberId);
  if (hasPassed(tick.paidUntil)) {
    getMember(memberId).verified = false;
    Object.assign(tick, { source: undefined, paidUntil: undefined });
  }
  return tick;
}

function extendTick(member: Member, weeks: number) {
  const tick = ticks(member.id);
  // Time that is left is kept: two weeks bought with 3 days to go end in 17 days.
  const start = tick.paidUntil ? Date.parse(tick.paidUntil) : Date.now();
  tick.source = 'subscription';
  tick.paidUntil = new Date(start + weeks * WEEK_MS).toISOString();
  member.verified = true;
  return { verified: true, ...tick };
}

api.get('verification/me', ({ me }) => {
  const tick = ticks(me.id);
  return { data: { verified: me.verified, ...tick } };
});

api.get('verification/config', () => ({ data: PRICE }));

api.post('verification/pay-ravud', ({ me, body }) => {
  const tick = ticks(me.id);
  const weeks = body.number('weeks');
  // Refused before anything is charged. extendTick would turn the admin tick, which has no end,
  // into a subscription that runs out.
  if (tick.source === 'admin') refuse(400, 'ALREADY_VERIFIED');

  const booking = {
    kind: 'spend',
    label: 'verification',
    token: 'rAVUD',
    amount: roundAmount(PRICE.priceUsdc * weeks),
  };
  return chargeOnce(me.id, body.text('requestId'), booking, () => ({ data: extendTick(me, weeks) }));
});

// The price is worked out at once, but the tick is extended only when deliver is called.
purchaseKinds.set('verify', (me, input) => {
  const weeks = input.number('weeks');
  return { amountEur: roundAmount(PRICE.priceEur * weeks), deliver: () => extendTick(me, weeks) };
});
