/*
 * Handles a member's life as a paid creator: applying, setting prices, and reading earnings. The
 * creator record moves from no status to pending, and then to active or rejected by a waiting
 * answer or the control route, which can also suspend. Prices can be changed only while it is
 * active. The routes write to the record that `creatorOf` gives, after their checks have passed.
 */
import { refuse } from '../../kit/refuse.ts';
import { api, control } from '../../kit/routes.ts';
import { ago } from '../../kit/time.ts';
import { showWaiting } from '../../kit/waiting.ts';
import { creatorOf, fanPayments, FANS_SETTINGS } from '../../world/creators.ts';
import { subscribersOf } from '../../world/fanSubscriptions.ts';
import { getMember } from '../../world/members.ts';
import { creatorPart, inToken } from '../../world/payCreator.ts';

const ADULT_DAYS = 18 * 365;
const MAX_DISCOUNT_PCT = 50;

api.get('fans/settings', () => ({ data: FANS_SETTINGS }));

api.get('fans/me/creator', ({ me }) => ({ data: { ...creatorOf(me.id), settings: FANS_SETTINGS } }));

api.post('fans/me/creator', ({ me, body }) => {
  const creator = creatorOf(me.id);
  const legalName = body.text('legalName');
  // A first application has no status yet, and a rejected one may be sent again. Pending, active
  // and suspended creators are turned away.
  if (creator.status && creator.status !== 'rejected') refuse(409, 'FANS_ALREADY_CREATOR');
  if (!legalName.includes(' ')) refuse(400, 'FANS_LEGAL_NAME');
  // The dates are compared as text, which follows the calendar only while both are written year
  // first, as in ISO form. A later birth date means a younger person.
  if (body.text('birthDate') > ago({ days: ADULT_DAYS })) refuse(400, 'FANS_UNDERAGE');
  if (!body.text('documentBase64').startsWith('data:image/')) refuse(400, 'FANS_DOCUMENT_FORMAT');
  return {
    data: Object.assign(creator, {
      status: 'pending',
      legalName,
      country: body.text('country'),
      priceEur: 9.99,
    }),
  };
});

api.put('fans/me/creator', ({ me, body }) => {
  const priceEur = Number(body.raw.priceEur);
  const discounts = {
    discount3: body.number('discount3'),
    discount6: body.number('discount6'),
    discount12: body.number('discount12'),
  };
  // A price that is no number becomes NaN and fails both comparisons, so it is refused as out of
  // range. Both limits themselves are allowed.
  const isInRange = priceEur >= FANS_SETTINGS.subMin && priceEur <= FANS_SETTINGS.subMax;
  if (creatorOf(me.id).status !== 'active') refuse(403, 'FANS_NOT_CREATOR');
  // Checking the largest discount covers all three: 10, 20 and 50 pass, while 10, 20 and 51 are
  // refused.
  if (!isInRange || Math.max(...Object.values(discounts)) > MAX_DISCOUNT_PCT) refuse(400, 'FANS_PRICE_RANGE');
  // The whole form is replaced at once, so leaving out the welcome message clears the old one.
  return {
    data: Object.assign(creatorOf(me.id), discounts, {
      priceEur,
      welcomeMessage: body.optional.text('welcomeMessage') ?? '',
    }),
  };
});

api.get('fans/me/earnings', ({ me }) => {
  const subscribers = subscribersOf(me.id);
  const payments = fanPayments().filter(({ creatorId }) => creatorId === me.id);
  // A Set keeps first appearance, so each kind is summed once, in the order in which the payments
  // first show it.
  const kinds = [...new Set(payments.map(({ kind }) => kind))];
  // Gross sums are in euros, while each recent payment shows the creator's part in the token it
  // was paid with. Ids count down along the list: three payments are numbered 3, 2, 1.
  return {
    data: {
      activeSubscribers: subscribers.length,
      cancelling: subscribers.filter(({ autoRenew }) => !autoRenew).length,
      commissionPct: FANS_SETTINGS.commissionPct,
      byKind: kinds.map((kind) => ({
        kind,
        grossEur: payments.reduce((sum, paid) => sum + (paid.kind === kind ? paid.grossEur : 0), 0),
      })),
      recent: payments.map(({ fanId, kind, grossEur, token, createdAt }, index) => ({
        id: payments.length - index,
        kind,
        token,
        createdAt,
        username: getMember(fanId).username,
        creatorAmount: creatorPart(inToken(grossEur, token)),
      })),
    },
  };
});

// Only a pending application is offered, so it disappears from the list once either answer has set
// another status.
showWaiting(({ id }) => {
  const creator = creatorOf(id);
  if (creator.status !== 'pending') return [];
  return [
    {
      title: 'Application as a creator',
      answers: {
        'Approve it': () => Object.assign(creator, { status: 'active' }),
        'Refuse it': () =>
          Object.assign(creator, { status: 'rejected', reviewNote: 'The document cannot be read.' }),
      },
    },
  ];
});

// Sets the status whatever it was before. Without a note, `reviewNote` is overwritten with
// undefined, so an earlier note does not linger.
control.post('fans/review', ({ body }) =>
  Object.assign(creatorOf(getMember(body.text('member')).id), {
    status: body.oneOf('status', ['active', 'rejected', 'suspended']),
    reviewNote: body.optional.text('note'),
  }),
);
