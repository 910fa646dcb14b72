import type { WalletActivityRow } from '@/money/balance/client/WalletActivityRow';
import type { BankTransaction } from '@/money/bank/client/BankAccount';

import { once } from '../kit/once.ts';
import { refuse } from '../kit/refuse.ts';
import { createIds, createMemberState, onReset } from '../kit/state.ts';
import { now } from '../kit/time.ts';
import type { Member } from './members.ts';
import { notify } from './notifications.ts';
import { seedLedger } from './seededLedgers.ts';

const USUAL_RATES = { EUR: 1.08, USDC: 1, VCVQ: 0.01 };

/** Dollars for one unit. The control `ledger/rates` moves them. */
export const RATES = { ...USUAL_RATES };

onReset(() => Object.assign(RATES, USUAL_RATES));

/** A movement as it is booked. `direction` and the time are the ledger's to fill in. */
export type Booking = Omit<WalletActivityRow, 'id' | 'direction' | 'createdAt'> & {
  /** Kept by the service, out of `amount`. */
  fee?: number;
  /** How the paged histories class it, when `kind` does not say. */
  txType?: 'SWAP' | 'PAY_OUT';
  isZibbo?: boolean;
  /** What earned a reward, as the rewards service writes it: "onboarding:signup", "cascade:order:4711:L1:base". */
  sourceRef?: string;
  /** How a euro account shows it. */
  bank?: Omit<BankTransaction, 'id' | 'direction' | 'createdAt' | 'amount'>;
};

export type Move = Booking & Pick<WalletActivityRow, 'direction' | 'createdAt'> & { id: number };

export interface Ledger {
  /** By token. The balance wallet shows "rAVUD" and "vCVQ"; payouts know others. */
  balances: Record<string, number>;
  /** The part of the vCVQ balance that is still vesting. */
  lockedVcvq: number;
  /** Newest first. */
  moves: Move[];
}

/** Every money route books here, so that balances and histories agree. */
export const ledger = createMemberState(seedLedger);

const nextMoveId = createIds(10_001);

export const roundAmount = (amount: number) => Number(amount.toFixed(8));

/** Older routes call vCVQ "QVR", and write tokens in any case. */
export function tokenNamed(name: string): string {
  const code = name.toUpperCase();
  return { QVR: 'vCVQ', VCVQ: 'vCVQ', RAVUD: 'rAVUD' }[code] ?? code;
}

/**
 * The token of a purse that the wallet doesn't list, such as a euro account or a store's advertising credit:
 * `purse('ads', storeId)`. Everything else here works on it as on any token.
 */
export const purse = (owner: string, id: string | number = '') => `${owner}:${id}`.toUpperCase();

const isListed = (token: string) => !token.includes(':');

export const balanceOf = (memberId: number, token: string) =>
  ledger(memberId).balances[tokenNamed(token)] ?? 0;

/** The vCVQ balance as the member's record and the voucher routes give it. */
export const vcvqText = (memberId: number) => String(balanceOf(memberId, 'vCVQ'));

export const walletBalances = (memberId: number) => ({
  rAVUD: balanceOf(memberId, 'rAVUD'),
  vCVQ: balanceOf(memberId, 'vCVQ'),
});

/** What the wallet shows of the ledger: its tokens, without the purses. */
export const listedBalances = (memberId: number) =>
  Object.entries(ledger(memberId).balances).filter(([token]) => isListed(token));

export const listedMoves = (memberId: number) =>
  ledger(memberId).moves.filter(({ token }) => isListed(token));

export const freeVcvq = (memberId: number) =>
  Math.max(0, balanceOf(memberId, 'vCVQ') - ledger(memberId).lockedVcvq);

function book(memberId: number, direction: Move['direction'], booking: Booking): Move {
  const { balances, moves } = ledger(memberId);
  const token = tokenNamed(booking.token);
  const move = { ...booking, token, id: nextMoveId(), direction, createdAt: now() };
  balances[token] = roundAmount(
    balanceOf(memberId, token) + (direction === 'in' ? move.amount : -move.amount),
  );
  moves.unshift(move);
  return move;
}

export const credit = (memberId: number, booking: Booking) => book(memberId, 'in', booking);

/** Refuses with "INVALID_AMOUNT", "INSUFFICIENT_BALANCE" or "VCVQ_VESTING_LOCKED". */
export function debit(memberId: number, booking: Booking): Move {
  const { token, amount } = booking;
  if (!(amount > 0)) refuse(400, 'INVALID_AMOUNT');
  if (amount > balanceOf(memberId, token)) refuse(400, 'INSUFFICIENT_BALANCE');
  if (tokenNamed(token) === 'vCVQ' && amount > freeVcvq(memberId)) refuse(400, 'VCVQ_VESTING_LOCKED');
  return book(memberId, 'out', booking);
}

/** Debits one member and credits the other, less the fee. Each row names the other member. */
export function transfer(from: Member, to: Member, booking: Booking): Move {
  const sent = debit(from.id, { ...booking, counterpart: to.username });
  const amount = roundAmount(booking.amount - (booking.fee ?? 0));
  credit(to.id, { ...booking, amount, fee: undefined, counterpart: from.username });
  return sent;
}

/** A transfer of which the other member is told. */
export function sendMoney(from: Member, to: Member, booking: Booking): Move {
  const sent = transfer(from, to, booking);
  const { fans, note } = booking;
  const amount = roundAmount(booking.amount - (booking.fee ?? 0));
  const tokenSymbol = tokenNamed(booking.token);
  notify(to.id, from, fans ? 'FANS_RECEIVED' : 'FUNDS_RECEIVED', {
    amount,
    tokenSymbol,
    reason: note,
    body: `sent you ${amount} ${tokenSymbol}`,
    ...(fans && { source: 'fans', fansKind: fans.kind }),
  });
  return sent;
}

/**
 * Debits and then runs `deliver`, whose result is the answer. A repeat of the request id gets that
 * answer again and pays nothing. Make every other check first: a refusal in `deliver` refunds nothing.
 */
export function chargeOnce(
  memberId: number,
  requestId: string,
  booking: Booking,
  deliver: (move: Move) => unknown,
) {
  return once(['charge', memberId, requestId], () => deliver(debit(memberId, booking)));
}
