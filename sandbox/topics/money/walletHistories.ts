/*
 * Serves two paged histories: one merges wallet events with transfers between members, the other
 * lists the ledger's moves of a single token. Both build their full list on each request and let
 * `historyPage` cut out the part asked for.
 */
import type { Fields } from '../../kit/fields.ts';
import { api } from '../../kit/routes.ts';
import { ledger, listedMoves, type Move, tokenNamed } from '../../world/ledger.ts';
import { findMember } from '../../world/members.ts';
import { walletEvents } from '../../world/walletEvents.ts';

function historyPage<Entry>(entries: Entry[], query: Fields) {
  const page = query.optional.number('page') ?? 1;
  const pageSize = query.optional.number('pageSize') ?? 20;
  // Pages count from 1: page 2 with 20 entries takes indexes 20 to 39. A page past the end is
  // empty, with `hasMore` false.
  const list = entries.slice((page - 1) * pageSize, page * pageSize);
  return {
    data: {
      list,
      pagination: { page, pageSize, total: entries.length, hasMore: page * pageSize < entries.length },
    },
  };
}

function transferEntries({ counterpart, direction, token, amount, createdAt }: Move) {
  const other = findMember(counterpart);
  // The empty array makes `flatMap` drop moves whose counterpart is not a member.
  if (!other) return [];
  return {
    type: direction === 'in' ? 'INTERNAL_TRANSFER_IN' : 'INTERNAL_TRANSFER_OUT',
    timestamp: createdAt,
    token,
    amount: String(amount),
    counterpartyId: other.id,
    counterparty: { username: other.username, photoUrl: other.avatarUrl },
  };
}

api.get('user/me/onchain-history', ({ me, query }) => {
  // Spreading into a new array keeps the sort below from reordering the stored events.
  const entries = [...walletEvents(me.id), ...listedMoves(me.id).flatMap(transferEntries)];
  return historyPage(
    entries.sort((a, b) => b.timestamp.localeCompare(a.timestamp)),
    query,
  );
});

api.get('user/me/vtoken-history', ({ me, query }) => {
  // Direction is tested before the type, so the incoming side of a swap shows as 'received' and
  // only the outgoing side as 'swap'.
  const entries = ledger(me.id)
    .moves.filter(({ token }) => token === tokenNamed(query.text('token')))
    .map(({ id, txType, direction, amount, counterpart, createdAt }) => ({
      type: direction === 'in' ? 'received' : txType === 'SWAP' ? 'swap' : 'sent',
      amount,
      counterparty: findMember(counterpart)?.username,
      sourceRef: String(id),
      createdAt,
    }));
  return historyPage(entries, query);
});
