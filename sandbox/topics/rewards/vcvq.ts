/*
 * Presents a member's vCVQ moves from the shared ledger, once as a summary and once as a paged
 * history. Both routes start from the same token filter; the history gives each move a sign and an
 * event name, and works back from today's balance to the one after each move.
 */
import type { V3LedgerPage } from '@/rewards/client/getV3VcvqLedger';

import { rewards } from '../../kit/routes.ts';
import { balanceOf, ledger, type Move, roundAmount, vcvqText } from '../../world/ledger.ts';

const signedAmount = ({ direction, amount }: Move) => (direction === 'in' ? amount : -amount);

const total = (moves: Move[]) => moves.reduce((sum, move) => sum + signedAmount(move), 0);

/**
 * The first case that fits wins: a source reference outranks a counterpart, which outranks the
 * label. A reward labelled 'survey' with neither becomes 'survey_reward'.
 */
function eventTypeOf({ kind, label, counterpart, direction, sourceRef }: Move): string {
  if (sourceRef) return sourceRef.startsWith('cascade:') ? 'referral:cascade' : (label ?? kind);
  if (counterpart) return `internal:transfer_${direction}`;
  if (label === 'vcvq_package') return 'pack_purchase';
  return kind === 'reward' ? `${label ?? 'activity'}_reward` : (label ?? kind);
}

const vcvqMoves = (memberId: number) => ledger(memberId).moves.filter(({ token }) => token === 'vCVQ');

rewards.get('me/vcvq', ({ me }) => ({
  data: {
    balance: vcvqText(me.id),
    lifetimeEarned: total(vcvqMoves(me.id).filter(({ direction }) => direction === 'in')),
    activationState: me.emailVerifiedAt ? 'active' : 'dormant',
  },
}));

/** The cursor is the id of the page's first entry. */
rewards.get('me/vcvq/ledger', ({ me, query }): { data: V3LedgerPage } => {
  const moves = vcvqMoves(me.id);
  // Subtracting the moves listed before an entry needs the newest first. With a balance of 100 and
  // moves of +30 and -10, the first three entries show 100, 70 and 80.
  const entries = moves.map((move, index) => ({
    id: String(move.id),
    eventType: eventTypeOf(move),
    amount: String(signedAmount(move)),
    sourceRef: move.sourceRef ?? (move.counterpart ? `@${move.counterpart}` : ''),
    balanceAfter: String(roundAmount(balanceOf(me.id, 'vCVQ') - total(moves.slice(0, index)))),
    createdAt: move.createdAt,
  }));
  const start = Math.max(
    0,
    entries.findIndex(({ id }) => id === query.optional.text('cursor')),
  );
  // The entry at `end` is the first one past the page, so its id is the next cursor; past the last
  // entry the cursor is null.
  const end = start + (query.optional.number('limit') ?? 20);
  return { data: { entries: entries.slice(start, end), nextCursor: entries[end]?.id ?? null } };
});
