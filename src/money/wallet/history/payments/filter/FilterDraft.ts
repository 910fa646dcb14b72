import dayjs from 'dayjs';

import { parseAmount } from '@/lib/amount';
import type { TransactionHistoryFilter } from '@/money/banking/historyThunks';
import type { PayTransaction } from '@/money/banking/PayTransaction';
import { ALL_PAYMENTS, PAY_INS, PAYOUTS } from '@/money/wallet/history/payments/describeMovement';
import type { UserSearchHit } from '@/money/wallet/send/transferApi';

export const KINDS = ['payin', 'payout', 'zibbo'] as const;
export const ASSETS = ['BTC', 'USDT', 'ZURED', 'ETH', 'Dogecoin'];
export const MAX_AMOUNT = 1_000_000;

const LISTS = { payin: PAY_INS, payout: PAYOUTS, zibbo: ALL_PAYMENTS } as const;

/** The filter as the member fills it in. What they have not set is absent or empty. */
export interface FilterDraft {
  kind?: (typeof KINDS)[number];
  startDate?: Date;
  endDate?: Date;
  member?: UserSearchHit;
  assets: string[];
  from: string;
  to: string;
}

export const BLANK_DRAFT: FilterDraft = { assets: [], from: '', to: '' };

export const countChoices = ({ kind, startDate, endDate, member, assets, from, to }: FilterDraft) =>
  [kind, startDate ?? endDate, member, assets.length, from || to].filter(Boolean).length;

export const isUnreadable = (typed: string) => typed !== '' && !parseAmount(typed);

export function amountRangeOf({ from, to }: FilterDraft) {
  const ends = [parseAmount(from)?.toNumber() ?? 0, parseAmount(to)?.toNumber() || MAX_AMOUNT];
  return { low: Math.min(...ends), high: Math.max(...ends) };
}

/** Whole days. The server wants both ends, so a missing one is the beginning of time, or today. */
function dateRangeOf({ startDate, endDate }: FilterDraft) {
  if (!startDate && !endDate) return null;
  const [start, end] = [dayjs(startDate ?? 0), dayjs(endDate)];
  const [first, last] = start.isAfter(end) ? [end, start] : [start, end];
  return {
    startDate: startDate ? first.startOf('day').toDate() : new Date(0),
    endDate: last.endOf('day').toDate(),
  };
}

export const toFilter = (draft: FilterDraft) =>
  ({
    paymentType: draft.kind ? LISTS[draft.kind] : ALL_PAYMENTS,
    isZibbo: draft.kind === 'zibbo',
    userId: draft.member?.id ?? null,
    amountRange: draft.from || draft.to ? amountRangeOf(draft) : null,
    dateRange: dateRangeOf(draft),
  }) satisfies TransactionHistoryFilter;

/** The request has no field for assets, so the loaded rows are sifted. */
export function isOfAssets({ tokenSymbol = 'ZURED' }: PayTransaction, assets: readonly string[]): boolean {
  const symbol = tokenSymbol.toUpperCase();
  return assets.length === 0 || assets.includes(symbol === 'DOGE' ? 'Dogecoin' : symbol);
}
