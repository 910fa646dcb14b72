/*
 * Hands gift cards from one member to another, either straight to a named member or through a link
 * that another member claims. Both ways end in `move`, which checks the card and shifts it between
 * the two members' lists. A share stores only the card's id and the giver, so the card is looked
 * up afresh on each request. A share starts as open and ends as claimed, withdrawn or expired;
 * claiming and cancelling demand that it is still open.
 */
import type { GiftShare } from '@/money/giftCards/GiftShare';

import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { settings } from '../../kit/settings.ts';
import { createIds, createState } from '../../kit/state.ts';
import { giftCards, giftCode } from '../../world/giftCards.ts';
import { credit } from '../../world/ledger.ts';
import { getMember, type Member } from '../../world/members.ts';
import { notify } from '../../world/notifications.ts';

interface Share extends Pick<GiftShare, 'token' | 'message' | 'status'> {
  cardId: number;
  from: Member;
  claimedBy?: number;
}

const WELCOME_VCVQ = 500;
const LONGEST_NEWCOMER_DAYS = 7;

const shares = createState((): Share[] => []);
const nextShareId = createIds(501);
/** Who was given which card, so that a repeat finds it gone for the right reason. */
const gifts = createState(() => new Map<number, { from: number; to: number }>());

const cardOf = (memberId: number, id: number) =>
  found(
    giftCards(memberId).find((card) => card.id === id),
    'This card is no longer yours',
  );

function move(from: Member, to: Member, cardId: number) {
  const card = cardOf(from.id, cardId);
  if (card.status === 'expired') refuse(409, 'This gift card has expired');
  // Untouched means that the balance still equals what was paid plus the bonus: a card of 50 with
  // a bonus of 5 passes at 55 and is refused at 54.
  if (card.status !== 'active' || card.balance !== card.paidAmount + card.bonusAmount)
    refuse(409, 'Only an untouched card can be given away');
  // The checks above come first, so a refused card stays where it was. The receiver gets a copy
  // marked with the giver's name, while the returned object is the giver's unmarked one.
  giftCards(from.id).splice(giftCards(from.id).indexOf(card), 1);
  giftCards(to.id).unshift({ ...card, giftedFrom: from.username });
  return card;
}

api.post('giftcards/:id/gift', ({ me, params, body }) => {
  const to = getMember(body.text('toUsername'));
  const cardId = Number(params.id);
  const earlier = gifts().get(cardId);
  // A repeat of the same gift must be answered before `move`, because the card has already left
  // the giver's list and `cardOf` would refuse it.
  if (earlier?.from === me.id && earlier.to === to.id) return { data: {} };
  if (to.id === me.id) refuse(400, 'This card is yours already');
  const card = move(me, to, cardId);
  gifts().set(cardId, { from: me.id, to: to.id });
  notify(to.id, me, 'FUNDS_RECEIVED', {
    body: 'gave you a gift card',
    source: 'giftcard',
    cardValue: card.balance,
    cardCurrency: card.currency,
  });
  return { data: {} };
});

const theme = () => (settings().flags.halloween ? 'halloween' : undefined);

/** A link ends with its card. */
function asShare(share: Share) {
  const { token, message, cardId, from } = share;
  const card = giftCards(from.id).find(({ id }) => id === cardId);
  // Expiry is noticed only when a share is read, and is written back to the stored share. This has
  // to happen before `status` is taken out below. A card that is no longer in the giver's list
  // leaves the status as it is.
  if (share.status === 'open' && card?.status === 'expired') share.status = 'expired';
  const { status } = share;
  return {
    token,
    code: token,
    url: `https://corvanta.example/gift/${token}`,
    message,
    status,
    theme: theme(),
    card: { id: cardId, image: card?.image },
  };
}

// One link for each card: sharing it again changes the message.
api.post('giftcards/:id/share', ({ me, params, body }) => {
  const { id: cardId } = cardOf(me.id, Number(params.id));
  const message = body.optional.text('message');
  // Only an open share is reused. After a withdrawal the same card gets a new share with a new
  // token, and the old link stays withdrawn.
  const open = shares().find((share) => share.cardId === cardId && share.status === 'open');
  const share = open ?? { token: giftCode(nextShareId()), status: 'open', cardId, from: me };
  share.message = message;
  if (!open) shares().push(share);
  return { data: asShare(share) };
});

api.get('giftcards/shares', ({ me }) => ({
  data: shares()
    .filter(({ from }) => from.id === me.id)
    .map(asShare),
}));

const shareOf = (token: string) =>
  found(
    shares().find((share) => share.token === token),
    'GIFT_SHARE_NOT_FOUND',
  );

api.post('giftcards/shares/:token/cancel', ({ me, params }) => {
  const share = shareOf(params.token);
  if (share.from.id !== me.id || share.status !== 'open') refuse(409, 'This gift can no longer be withdrawn');
  share.status = 'withdrawn';
  return { data: {} };
});

api.get('giftcards/shares/:token', ({ me, params }) => {
  const share = shareOf(params.token);
  // Claiming moves the card into the claimer's list, so that is where its value must be looked up
  // from then on. The `card` built below replaces the one from `asShare`, which searches the
  // giver's list.
  const owner = share.claimedBy ?? share.from.id;
  const card = giftCards(owner).find(({ id }) => id === share.cardId);
  return {
    data: {
      ...asShare(share),
      from: { name: share.from.fullName },
      card: { image: card?.image, value: card?.balance, currency: card?.currency },
      claimedByMe: share.claimedBy === me.id,
      mine: share.from.id === me.id,
    },
  };
});

api.post('giftcards/shares/:token/claim', ({ me, params }) => {
  const share = shareOf(params.token);
  // The claimer may repeat the request without an error, but gets 0 so that the welcome amount is
  // not credited again.
  if (share.claimedBy === me.id) return { data: { welcomeVcvq: 0 } };
  if (share.status !== 'open' || share.from.id === me.id) refuse(409, 'This gift can no longer be claimed');
  // Moving comes before the status change: if `move` refuses, the share is not marked as claimed.
  move(share.from, me, share.cardId);
  share.status = 'claimed';
  share.claimedBy = me.id;
  const daysHere = (Date.now() - Date.parse(me.createdAt)) / 86_400_000;
  // Both conditions must hold. With the halloween flag on, a member who joined 6.5 days ago gets
  // 500, and one who joined exactly 7 days ago gets 0.
  const welcomeVcvq = theme() && daysHere < LONGEST_NEWCOMER_DAYS ? WELCOME_VCVQ : 0;
  if (welcomeVcvq) credit(me.id, { kind: 'reward', label: 'giftcard', token: 'vCVQ', amount: welcomeVcvq });
  return { data: { welcomeVcvq } };
});
