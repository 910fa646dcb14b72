/*
 * Sells memberships with creators, changes their renewal and takes tips. Plans are worked out from
 * the creator's current settings on each request, so a purchase is checked against the same list
 * that the card shows. Payment goes through payCreator, and the callback given to it writes the
 * subscription. The card is built in one place, and the auto-renew route answers with it again
 * after the change.
 */
import { found, refuse } from '../../kit/refuse.ts';
import { api, control } from '../../kit/routes.ts';
import { now } from '../../kit/time.ts';
import { creatorOf, FANS_SETTINGS, type Subscription } from '../../world/creators.ts';
import { findSubscription, isRunning, subscribersOf, subscriptions } from '../../world/fanSubscriptions.ts';
import { getMember, publicRecord } from '../../world/members.ts';
import { inToken, lessPercent, payCreator } from '../../world/payCreator.ts';
import { posts } from '../../world/posts.ts';

/**
 * One month is offered at no discount, and a longer term only when its discount is above zero; an
 * undefined discount fails that test too. With a price of 10 and discount6 of 15, the six-month
 * plan passes 60 and 15 to lessPercent.
 */
function plansOf(creatorId: number) {
  // The default of 0 keeps the sums below from turning into NaN when no price is set.
  const { priceEur = 0, discount3, discount6, discount12 } = creatorOf(creatorId);
  return Object.entries({ 1: 0, 3: discount3, 6: discount6, 12: discount12 })
    .filter(([months, discountPct]) => months === '1' || discountPct > 0)
    .map(([months, discountPct]) => {
      const eur = lessPercent(priceEur * Number(months), discountPct);
      return {
        months: Number(months),
        discountPct,
        eur,
        rAVUD: inToken(eur, 'rAVUD'),
        vCVQ: inToken(eur, 'vCVQ'),
      };
    });
}

/**
 * Running or not is worked out at read time and put on a copy, so the stored row never carries
 * `active`.
 */
const stateOf = (subscription: Subscription) => ({ ...subscription, active: isRunning(subscription) });

function cardFor(viewerId: number, creatorId: number) {
  const { status, priceEur } = creatorOf(creatorId);
  // Without an active creator status nothing else is told, not even a subscription the viewer
  // still holds.
  if (status !== 'active') return { isCreator: false };
  const subscription = findSubscription(viewerId, creatorId);
  return {
    isCreator: true,
    priceEur,
    subscribers: subscribersOf(creatorId).length,
    lockedPosts: posts().filter((post) => post.createByUserId === creatorId && post.fanLock).length,
    plans: plansOf(creatorId),
    subscription: subscription ? stateOf(subscription) : null,
  };
}

function extend(fanId: number, creatorId: number, months: number, token: string) {
  const held = findSubscription(fanId, creatorId);
  // A running period is extended from its own end, so days already paid for are kept. A lapsed or
  // new one starts from now.
  const end = new Date(held && isRunning(held) ? held.periodEnd : now());
  // setMonth carries over the year: November plus 3 gives February of the next year.
  end.setMonth(end.getMonth() + months);
  const period = { periodEnd: end.toISOString(), autoRenew: true, status: 'active', token };
  // Changes the stored row in place, which also turns renewal back on and replaces a past_due
  // status.
  if (held) Object.assign(held, period);
  else subscriptions().push({ fanId, creatorId, ...period });
}

api.get('fans/creators/:id', ({ me, params }) => ({ data: cardFor(me.id, getMember(params.id).id) }));

api.post('fans/creators/:id/subscribe', ({ me, params, body }) => {
  const creatorId = getMember(params.id).id;
  const plan =
    plansOf(creatorId).find(({ months }) => months === body.number('months')) ??
    refuse(400, 'FANS_PLAN_INVALID');
  // The amount comes from the plan and not from the request. The period grows only when payCreator
  // calls back with the token.
  return payCreator(me, body, { creatorId, kind: 'subscription', grossEur: plan.eur }, (token) =>
    extend(me.id, creatorId, plan.months, token),
  );
});

api.post('fans/creators/:id/auto-renew', ({ me, params, body }) => {
  const subscription = found(findSubscription(me.id, Number(params.id)));
  // Renewal can be switched only while the period runs; afterwards the fan has to subscribe again.
  if (!isRunning(subscription)) refuse(409, 'FANS_SUBSCRIPTION_ENDED');
  subscription.autoRenew = body.flag('on');
  return { data: cardFor(me.id, subscription.creatorId) };
});

api.post('fans/creators/:id/tip', ({ me, params, body }) => {
  const grossEur = body.number('amountEur');
  // Both limits are themselves allowed amounts.
  if (grossEur < FANS_SETTINGS.tipMin || grossEur > FANS_SETTINGS.tipMax) refuse(400, 'FANS_TIP_RANGE');
  return payCreator(me, body, { creatorId: getMember(params.id).id, kind: 'tip', grossEur });
});

api.get('fans/me/subscriptions', ({ me }) => ({
  data: subscriptions()
    .filter(({ fanId }) => fanId === me.id)
    .map((subscription) => {
      const {
        id,
        username,
        firstName,
        lastName,
        avatarUrl: avatar,
      } = publicRecord(getMember(subscription.creatorId));
      // The row holds only ids, so name, avatar and price are looked up now. The price is the
      // creator's current one, not what the fan paid.
      return {
        ...stateOf(subscription),
        username,
        avatar,
        name: `${firstName} ${lastName}`,
        priceEur: creatorOf(id).priceEur,
      };
    }),
}));

control.post('fans/past-due', ({ body }) => {
  const subscription = findSubscription(getMember(body.text('fan')).id, getMember(body.text('creator')).id);
  return Object.assign(found(subscription), { status: 'past_due' });
});
