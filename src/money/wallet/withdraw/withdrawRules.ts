/*
 * Holds the limits of a withdrawal and turns a refusal into text for the member.
 */
import { readFailure } from '@/core/http/readFailure';
import { AlreadyMadeError } from '@/core/sending/AlreadyMadeError';

export const MIN_WITHDRAWAL = 50;

/**
 * `useWithdrawal` also compares the amount's error with this text to tell whether the balance
 * falls short.
 */
export const NOT_ENOUGH = 'Not enough USDC.';
const ONLY_USDC = 'Only USDC can be withdrawn. Swap your points first.';

const REFUSAL_TEXTS = new Map([
  ['BALANCE_NOT_ENOUGH', 'Saldo insufficiente per questa richiesta.'],
  ['INSUFFICIENT_BALANCE', NOT_ENOUGH],
  ['TOKEN_NOT_SUPPORTED', ONLY_USDC],
  ['WITHDRAW_INVALID_TOKEN', ONLY_USDC],
]);

/**
 * The code is looked up only when there is no server message.
 */
export function withdrawRefusalText(error: unknown): string {
  if (error instanceof AlreadyMadeError) return error.message;
  const { serverMessage, code = '' } = readFailure(error);
  return REFUSAL_TEXTS.get(serverMessage ?? code) ?? 'Withdrawal request failed. Please try again.';
}
