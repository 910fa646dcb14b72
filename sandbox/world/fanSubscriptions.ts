import { hasPassed } from '../kit/time.ts';
import { creatorOf, subscriptions as stored, type Subscription } from './creators.ts';
import { balanceOf } from './ledger.ts';
import { getMember } from './members.ts';
import { inToken, sendToCreator } from './payCreator.ts';

/** How long a subscription goes on while its renewal can't be paid. */
const GRACE_MS = 3 * 86_400_000;

export const isRunning = (held?: Subscription) =>
  Date.parse(held?.periodEnd ?? '') + (held?.status === 'past_due' ? GRACE_MS : 0) > Date.now();

/** Takes the next month's price when a month is over. A fan who can't pay has some days to top up. */
function renewWhenDue(held: Subscription) {
  const { fanId, creatorId, token } = held;
  const grossEur = creatorOf(creatorId).priceEur ?? 0;
  while (held.autoRenew && hasPassed(held.periodEnd)) {
    if (inToken(grossEur, token) > balanceOf(fanId, token)) {
      held.status = 'past_due';
      if (!isRunning(held)) Object.assign(held, { status: 'ended', autoRenew: false });
      return;
    }
    sendToCreator(getMember(fanId), { creatorId, kind: 'renewal', grossEur }, token);
    const end = new Date(held.periodEnd);
    end.setMonth(end.getMonth() + 1);
    Object.assign(held, { periodEnd: end.toISOString(), status: 'active' });
  }
}

export function subscriptions() {
  for (const held of stored()) renewWhenDue(held);
  return stored();
}

export const findSubscription = (fanId: number, creatorId: number) =>
  subscriptions().find((held) => held.fanId === fanId && held.creatorId === creatorId);

export const subscribersOf = (creatorId: number) =>
  subscriptions().filter((held) => held.creatorId === creatorId && isRunning(held));
