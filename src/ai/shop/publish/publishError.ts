/*
 * Turns whatever was thrown on the way to a store into one text for the seller. The checks go from
 * the particular to the general, and their order matters: a low balance also has an `AIS_` code
 * and would otherwise lose its amount and currency.
 */
import { accountRefusal } from '@/ai/kit/accountRefusal';
import type { AiStoreQuotes } from '@/ai/shop/client/AiStoreStatus';
import { zibboAiError } from '@/ai/shop/client/zibboAiError';
import type { zibboAiEditorStrings } from '@/ai/shop/zibboAiEditorStrings';
import type { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import { codeOf, readFailure } from '@/core/http/readFailure';
import { readCodeInMessage } from '@/core/http/readServerText';
import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';
import type { BalanceToken } from '@/money/balance/client/WalletOffline';

/** Codes, which say nothing to a seller. */
const TECHNICAL = /^HTTP_|Network|STORE_NOT_CREATED|ERROR/i;

/**
 * Looks for the code anywhere in the text, so words around it do no harm.
 */
export const isBalanceLow = (error: unknown) => codeOf(error).includes('AIS_BALANCE_LOW');

interface Texts {
  strings: StringsOf<typeof zibboAiEditorStrings>;
  common: StringsOf<typeof zibboAiStrings>;
}

/** Why a store was not published. The marketplace's own words are shown as they are. */
export function publishError(
  error: unknown,
  { strings, common }: Texts,
  token: BalanceToken,
  quotes: AiStoreQuotes = {},
): string {
  const code = codeOf(error);
  if (code.includes('STORE_NAME_EXISTS')) return strings.errNameTaken;
  if (isBalanceLow(error)) return fill(strings.errBalance, { amount: quotes[token] ?? '', currency: token });
  if (code.startsWith('AIS_')) return zibboAiError(error, common);
  const account = accountRefusal(error);
  if (account) return account;
  // Without an answer, the words are the transport's.
  const isAnswered = readFailure(error).kind === 'refused';
  // `HTTP_500`, or any text containing "error" in whatever case, gives the general words; a plain
  // sentence from a refused request passes through.
  return isAnswered && code && !TECHNICAL.test(code) && !readCodeInMessage(code) ? code : common.errGeneric;
}
