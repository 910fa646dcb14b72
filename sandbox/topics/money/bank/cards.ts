/*
 * Keeps each member's virtual bank cards and lets them be issued, listed, frozen, limited, deleted
 * and shown in detail. Listing and issuing use cardsOf, which asks for a euro account; the routes
 * that change or reveal one card go through cardOf, which also refuses a blocked card. Cards are
 * changed in place, so the list sent back already shows the change. A separate control sets the
 * status of a member's cards and the way their details are shown.
 */
import type { BankCard, CardAuthorization, CardDetails, CardsInfo } from '@/money/bank/client/BankCard';

import { sandboxUrl } from '../../../kit/address.ts';
import { htmlPage } from '../../../kit/htmlPage.ts';
import { found, refuse } from '../../../kit/refuse.ts';
import { api, control, ext } from '../../../kit/routes.ts';
import { createIds, createMemberState } from '../../../kit/state.ts';
import { ago, fromNow } from '../../../kit/time.ts';
import type { Wire } from '../../../kit/Wire.ts';
import { customerCode, requireEuroAccount } from '../../../world/bank/euroAccounts.ts';
import { getMember, idOf } from '../../../world/members.ts';

type Card = Wire<BankCard>;

const MAX = { perTransaction: 3000, daily: 5000, monthly: 20_000 };
/**
 * Id 1 is taken by the card that ava starts with.
 */
const nextId = createIds(2);

/**
 * The last four digits come from the id: card 1 ends in 4201. They stay four digits long up to id
 * 5799.
 */
const newCard = (memberId: number, id: number): Card => ({
  id,
  status: 'active',
  type: 'virtual',
  last4: String(4200 + id),
  expMonth: 3,
  expYear: 2029,
  customerCode: customerCode(memberId),
  sandbox: true,
  limits: { perTransaction: 500, daily: 1000, monthly: 5000 },
  limitsMax: MAX,
  spent: { today: 0, month: 0 },
  channels: { online: true, instore: true },
});

interface Cards {
  cards: Card[];
  /** How the details are shown. */
  mode: CardDetails['mode'];
}

/**
 * Ava starts with one card, whose spent figures replace the zeros of newCard. Everybody else
 * starts without a card and has to request one.
 */
const state = createMemberState((memberId): Cards => {
  const spent = { today: 36.9, month: 212.4 };
  return { cards: memberId === idOf('ava') ? [{ ...newCard(memberId, 1), spent }] : [], mode: 'test' };
});

/**
 * A function rather than a constant, so the times are counted back from the moment of each call.
 */
const PAYMENTS = (): Wire<CardAuthorization>[] => [
  {
    id: 5,
    status: 'approved',
    kind: 'purchase',
    merchantName: 'Libreria Centrale',
    createdAt: ago({ hours: 1 }),
    amount: 36.9,
  },
  {
    id: 4,
    status: 'captured',
    kind: 'purchase',
    merchantName: 'Nordlicht Hotel',
    createdAt: ago({ days: 3 }),
    amount: 120,
    currency: 'USD',
  },
  {
    id: 3,
    status: 'declined',
    kind: 'purchase',
    merchantName: 'Ticketissimo',
    createdAt: ago({ days: 5 }),
    amount: 640,
    declineReason: 'limit_exceeded',
  },
  {
    id: 2,
    status: 'captured',
    kind: 'refund',
    merchantName: 'Scarpe & Scarpe',
    createdAt: ago({ days: 8 }),
    amount: 59.9,
  },
  { id: 1, status: 'reversed', kind: 'purchase', createdAt: ago({ days: 12 }), amount: 15 },
];

/**
 * Returns the stored array itself, so a card pushed onto it is kept.
 */
function cardsOf(memberId: number) {
  requireEuroAccount(memberId);
  return state(memberId).cards;
}

/** Refuses a card that support has blocked. */
function cardOf(memberId: number, id: string) {
  const card = found(cardsOf(memberId).find((item) => String(item.id) === id));
  if (card.status === 'blocked') refuse(403, 'BANK_CARD_BLOCKED');
  return card;
}

const infoOf = (memberId: number): { data: Wire<CardsInfo> } => ({
  data: { comingSoon: false, issuer: { sandbox: true }, items: cardsOf(memberId) },
});

api.get('bank/cards', ({ me }) => infoOf(me.id));

// One card at a time, so a repeat gives out no second one.
api.post('bank/cards', ({ me }) => {
  const cards = cardsOf(me.id);
  // The number of cards decides, not the number of requests: after deleting a card the member can
  // get a new one, with a new id.
  if (cards.length === 0) cards.push(newCard(me.id, nextId()));
  return infoOf(me.id);
});

// Only the card that ava starts with has payments. Any other id gets an empty list, not an error.
api.get('bank/cards/:id/authorizations', ({ me, params }) => ({
  data: params.id === '1' && me.id === idOf('ava') ? PAYMENTS() : [],
}));

api.post('bank/cards/:id/freeze', ({ me, params, body }) => {
  // cardOf throws for a blocked card before the assignment, so unfreezing can't turn a blocked
  // card active again.
  cardOf(me.id, params.id).status = body.flag('frozen') ? 'frozen' : 'active';
  return { data: cardsOf(me.id) };
});

api.put('bank/cards/:id/channels', ({ me, params, body }) => {
  // This is the card's own object, so the assignments below change the card. A channel missing
  // from the body keeps its value, and ?? lets an explicit false through where || would ignore it.
  const { channels } = cardOf(me.id, params.id);
  channels.online = body.optional.flag('online') ?? channels.online;
  channels.instore = body.optional.flag('instore') ?? channels.instore;
  return { data: cardsOf(me.id) };
});

api.put('bank/cards/:id/limits', ({ me, params, body }) => {
  const { limits } = cardOf(me.id, params.id);
  const names = ['perTransaction', 'daily', 'monthly'] as const;
  // All three values are checked before the first is written, so one that is too high leaves the
  // other limits unchanged too. A value equal to its maximum passes; a missing one counts as 0
  // here and keeps the old limit below.
  if (names.some((name) => (body.optional.number(name) ?? 0) > MAX[name])) refuse(400, 'BANK_CARD_LIMIT');
  for (const name of names) limits[name] = body.optional.number(name) ?? limits[name];
  return { data: cardsOf(me.id) };
});

api.delete('bank/cards/:id', ({ me, params }) => {
  const card = cardOf(me.id, params.id);
  // Puts a new array in the state, so the reply has to fetch the cards again.
  state(me.id).cards = cardsOf(me.id).filter((other) => other !== card);
  return { data: cardsOf(me.id) };
});

api.post('bank/cards/:id/details', ({ me, params }): { data: CardDetails } => {
  const { expMonth, expYear, last4 } = cardOf(me.id, params.id);
  // The mode decides how much is handed out: client_token gives nothing but the mode, iframe an
  // address with an expiry time, and test the full number, made of twelve fixed digits and last4.
  const { mode } = state(me.id);
  if (mode === 'client_token') return { data: { mode } };
  if (mode === 'iframe')
    return {
      data: { mode, url: sandboxUrl('/ext/web/bank/card'), expiresAt: fromNow({ seconds: 30 }) },
    };
  return { data: { mode, pan: `453201557788${last4}`, expMonth, expYear, cvv: '739' } };
});

ext('web').get('bank/card', () => htmlPage('Your card', '<p>4532 0155 7788 4201 · 03/29 · 739</p>'));

// Support blocks the member's card, or the bank shows details another way: { status: 'blocked' }, { mode: 'iframe' }.
control.post('bank/card', ({ body }) => {
  const member = state(getMember(body.optional.text('username') ?? 'ava').id);
  // Goes around cardOf and writes to all the member's cards, so sending 'active' here lifts a
  // block that the member's own routes can't.
  for (const card of member.cards) card.status = body.optional.text('status') ?? card.status;
  if (body.optional.text('mode')) member.mode = body.oneOf('mode', ['client_token', 'test', 'iframe']);
  return member;
});
