/*
 * Moves rAVUD and vCVQ between members and serves limits, recipient search and recent wallet
 * moves. A transfer runs inside once, keyed by member and request id: it checks the switch, the
 * recipient and both limits, sends the money, and then adds the amount to the sender's total in
 * sentToday, the only state kept here.
 */
import { once } from '../../kit/once.ts';
import { matches } from '../../kit/paging.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { settings } from '../../kit/settings.ts';
import { createMemberState } from '../../kit/state.ts';
import { ledger, sendMoney } from '../../world/ledger.ts';
import { activeMembers, publicRecord, type Member } from '../../world/members.ts';

const LIMITS = { perTransfer: { rAVUD: 500, vCVQ: 10_000 }, daily: { rAVUD: 1000, vCVQ: 10_000 } };
const RECENT_MOVES = 6;

const sentToday = createMemberState(() => ({ rAVUD: 0, vCVQ: 0 }));

const walletMoves = (memberId: number) =>
  ledger(memberId).moves.filter(({ token }) => token === 'rAVUD' || token === 'vCVQ');

/**
 * The limit is applied after the filter, so the member's own entry takes up no place in the
 * result.
 */
const searchOthers = (me: Member, term: string | undefined, limit: number) =>
  activeMembers()
    .filter(({ id, username, fullName }) => id !== me.id && matches(term, username, fullName))
    .slice(0, limit)
    .map(publicRecord);

/**
 * The whole username must match, apart from case. An unknown name leaves recipient undefined,
 * which passes the self check and is then refused by found.
 */
function recipientNamed(me: Member, name: string): Member {
  const recipient = activeMembers().find(({ username }) => username.toLowerCase() === name.toLowerCase());
  if (recipient?.id === me.id) refuse(400, 'SELF_TRANSFER');
  return found(recipient, 'RECIPIENT_NOT_FOUND');
}

api.get('wallet-offline/transfer/limits', () => ({ data: LIMITS }));

api.get('wallet-offline/transfer/recipient', ({ me, query }) => ({
  data: publicRecord(recipientNamed(me, query.text('username'))),
}));

api.get('wallet-offline/transfer/recipients', ({ me, query }) => ({
  data: { users: searchOthers(me, query.text('q'), 5) },
}));

api.get('user/internal-users', ({ me, query }) => ({
  data: {
    data: { users: searchOthers(me, query.optional.text('search'), query.optional.number('limit') ?? 20) },
  },
}));

api.post('wallet-offline/transfer', ({ me, body }) =>
  once(['transfer', me.id, body.text('requestId')], () => {
    // Restricting the token to these two names keeps the lookups in LIMITS and sentToday from
    // missing.
    const token = body.oneOf('token', ['rAVUD', 'vCVQ']);
    const amount = body.number('amount');
    if (settings().flags.transfersDisabled) refuse(403, 'TRANSFERS_DISABLED');
    const recipient = recipientNamed(me, body.text('toUsername'));
    if (amount > LIMITS.perTransfer[token]) refuse(400, 'LIMIT_EXCEEDED');
    // Reaching the limit exactly is allowed: after 600 rAVUD, another 400 goes through and 401 is
    // refused.
    if (sentToday(me.id)[token] + amount > LIMITS.daily[token]) refuse(400, 'DAILY_LIMIT');

    const move = sendMoney(me, recipient, {
      kind: 'transfer',
      token,
      amount,
      note: body.optional.text('note'),
    });
    // Counted after sendMoney has returned, so a transfer that throws uses up none of the daily
    // limit.
    sentToday(me.id)[token] += amount;
    return { data: move };
  }),
);

// Filtering before the cut keeps other wallet moves from using up the few places.
api.get('wallet-offline/transfers', ({ me }) => ({
  data: {
    transfers: walletMoves(me.id)
      .filter(({ counterpart, sale, giftcard }) => counterpart ?? sale ?? giftcard)
      .slice(0, RECENT_MOVES),
  },
}));

api.get('wallet-offline/activity', ({ me, query }) => ({
  data: { items: walletMoves(me.id).slice(0, query.number('limit')) },
}));
