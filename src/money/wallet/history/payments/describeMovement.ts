import { displayTokenLabel } from '@/core/format/displayTokenLabel';
import {
  getTransactionHistoryAmount,
  getTransactionHistoryConvertAmount,
} from '@/core/format/transactionHistory';
import type { StringsOf } from '@/i18n/definePack';
import type { PaymentType } from '@/money/banking/historyThunks';
import type { PayTransaction } from '@/money/banking/PayTransaction';
import { appGlyphs } from '@/ui/icons/appGlyphs';

import type { payHistoryStrings } from './payHistoryStrings';

export const PAY_INS = 0;
export const PAYOUTS = 1;
export const ALL_PAYMENTS = 2;

export const KIND_LOOKS = {
  swap: { color: 'warning', glyph: appGlyphs.SwapIcon },
  payout: { color: 'danger', glyph: appGlyphs.PayoutIcon },
  payin: { color: 'success', glyph: appGlyphs.PayinIcon },
} as const;

type Kind = keyof typeof KIND_LOOKS;

/** A transfer does not say which way it went, so the list that it came in decides. */
export function kindOf({ txType, changeType, type }: PayTransaction, list: PaymentType = ALL_PAYMENTS): Kind {
  // A swap may be marked in any of the three fields, and this is tested first, so a swap in the
  // payouts stays a swap and gets a plus.
  if ([txType, changeType, type].includes('SWAP')) return 'swap';
  // In the mixed list a transfer counts as a payout, since only the pay-in list makes it a pay-in.
  if (txType === 'INTERNAL_TRANSFER') return list === PAY_INS ? 'payin' : 'payout';
  return txType === 'PAY_OUT' || list === PAYOUTS ? 'payout' : 'payin';
}

export function counterpartName(
  { txType, userInfo }: PayTransaction,
  list: PaymentType,
  strings: StringsOf<typeof payHistoryStrings>,
): string {
  if (txType === 'SWAP') return strings.internal_swap;
  if (txType === 'EXTERNAL_PAYMENT') return 'Rozizadozavev';
  // A known user without a name gives an empty text. The wallet labels are for movements that
  // carry no user at all.
  if (userInfo) return userInfo.username ?? '';
  return list === PAY_INS ? strings.internal_wallet : strings.external_wallet;
}

export function standInGlyph({ isExternal, txType }: PayTransaction, list: PaymentType) {
  if (!isExternal && txType === 'SWAP') return list === PAY_INS ? 'corner-left-down' : 'corner-right-up';
  return !isExternal && txType === 'EXTERNAL_PAYMENT' ? 'shopping-bag' : 'credit-card';
}

/**
 * Symbols are compared in upper case, so entries here must be upper case too. A movement without a
 * symbol counts as ZURED and gets the dollar sign.
 */
const DOLLAR_TOKENS = new Set(['ZURED', 'USDT', 'USDC', 'RAVUD']);

/** A movement counts tokens, so its amount is in dollars only where a token is worth one. */
export const dollarSignOf = ({ tokenSymbol = 'ZURED' }: PayTransaction) =>
  DOLLAR_TOKENS.has(tokenSymbol.toUpperCase()) ? '$' : '';

/** The kind gives the sign, in place of any that the amount has. */
export function signedAmounts(movement: PayTransaction, kind: Kind) {
  const sign = kind === 'payout' ? '-' : '+';
  // Drops a leading minus before the sign of the kind goes on. A payout of -5 USDC becomes "5" and
  // then "-$5", not "-$-5".
  const unsigned = (text: string) => text.replace(/^-/, '');
  const token = displayTokenLabel(movement.tokenSymbol ?? 'ZURED');
  return {
    short: `${sign}${dollarSignOf(movement)}${unsigned(getTransactionHistoryAmount(movement))}`,
    tokens: `${sign}${unsigned(getTransactionHistoryConvertAmount(movement))} ${token}`,
  };
}
