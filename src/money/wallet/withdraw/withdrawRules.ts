import type { Failure } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';

import { withdrawStrings } from './withdrawStrings';

export const MIN_WITHDRAWAL = 50;

const ONLY_USDC = 'Only USDC can be withdrawn. Swap your points first.';

const REFUSAL_TEXTS = new Map([
  ['BALANCE_NOT_ENOUGH', 'Saldo insufficiente per questa richiesta.'],
  ['INSUFFICIENT_BALANCE', 'Not enough USDC.'],
  ['TOKEN_NOT_SUPPORTED', ONLY_USDC],
  ['WITHDRAW_INVALID_TOKEN', ONLY_USDC],
]);

export const refusalCode = ({ serverMessage, code }: Failure) => serverMessage ?? code ?? '';

export function withdrawFailureText(failure: Failure): string {
  if (failure.kind === 'timeout' || failure.kind === 'offline')
    return getPack(withdrawStrings).wdMayHaveGoneThrough;
  return REFUSAL_TEXTS.get(refusalCode(failure)) ?? 'Withdrawal request failed. Please try again.';
}
