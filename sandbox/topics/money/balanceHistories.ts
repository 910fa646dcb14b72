/*
 * Registers four history routes over the same ledger moves, which differ only in the direction
 * they let through. Each request filters the member's listed moves by direction and query, cuts
 * out one page, and only then turns the moves of that page into rows.
 */
import type { Fields } from '../../kit/fields.ts';
import { pageOf } from '../../kit/paging.ts';
import { api } from '../../kit/routes.ts';
import { listedMoves, type Move } from '../../world/ledger.ts';
import { findMember } from '../../world/members.ts';

/**
 * The keys end the route path, and undefined lets both directions through.
 */
const DIRECTIONS = {
  histories: undefined,
  'pay-all-histories': undefined,
  'pay-in-histories': 'in',
  'pay-out-histories': 'out',
};

/**
 * Both bounds are inclusive, and a missing one leaves that side open. Times are compared as epoch
 * milliseconds, the unit of Date.parse.
 */
const isBetween = (value: number, query: Fields, min: string, max: string) =>
  value >= (query.optional.number(min) ?? -Infinity) && value <= (query.optional.number(max) ?? Infinity);

function passesFilters(move: Move, query: Fields): boolean {
  // A userId of 0 filters nothing, like a missing one. With any other, a move whose counterpart is
  // no member drops out, since undefined equals no id.
  const userId = query.optional.number('userId');
  return (
    (!query.optional.flag('isZibbo') || move.isZibbo === true) &&
    (!userId || findMember(move.counterpart)?.id === userId) &&
    isBetween(move.amount, query, 'minPrice', 'maxPrice') &&
    isBetween(Date.parse(move.createdAt), query, 'minTxAt', 'maxTxAt')
  );
}

function toHistoryRow(move: Move) {
  const other = findMember(move.counterpart);
  // An external move goes out without userInfo. Any other move whose counterpart is no member is
  // shown under the name 'Corvanta'.
  const isExternal = !other && (move.kind === 'topup' || move.txType === 'PAY_OUT');
  const isIncoming = move.direction === 'in';
  const incomingType = move.isZibbo ? 'EXTERNAL_PAYMENT' : 'PAY_IN';
  const outgoingType = other ? 'INTERNAL_TRANSFER' : 'PAY_OUT';
  return {
    id: move.id,
    txType: move.txType ?? (isIncoming ? incomingType : outgoingType),
    // Neither side of a swap says which it is.
    changeType: move.txType === 'SWAP' ? 'SWAP' : isIncoming ? 'INCREASE' : 'DECREASE',
    type: move.txType === 'SWAP' ? 'SWAP' : isIncoming ? 'PAY_IN' : 'PAY_OUT',
    isExternal,
    userInfo: isExternal
      ? undefined
      : { username: other?.username ?? 'Corvanta', avatarUrl: other?.avatarUrl },
    amount: move.amount,
    txFees: move.fee ?? 0,
    txAt: move.createdAt,
    tokenSymbol: move.token === 'vCVQ' ? 'QVR' : move.token,
  };
}

for (const [path, direction] of Object.entries(DIRECTIONS)) {
  api.get(`user/balances/${path}`, ({ me, query }) => {
    const moves = listedMoves(me.id).filter(
      (move) => (!direction || move.direction === direction) && passesFilters(move, query),
    );
    const { list, pagination } = pageOf(moves, query);
    return { data: { histories: list.map(toHistoryRow), pagination } };
  });
}
