import { aiVideoStrings } from '@/ai/video/aiVideoStrings';
import { readFailure } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';
import { refusalWords } from '@/seller/embed/refusalWords';

const UNVERIFIED_EMAIL = /NOT_VERIFY_EMAIL|EMAIL_NOT_VERIFIED/i;

/** By what a service calls it. The first that fits decides. */
const SELLER_STATES = [
  [/SUSPENDED/, 'SUSPENDED'],
  [/KYC_IN_REVIEW/, 'KYC_IN_REVIEW'],
  [/KYC_REJECTED/, 'KYC_REJECTED'],
  [/KYC_/, 'KYC_INCOMPLETE'],
  [/SELLER_NO_ACCOUNT/, 'NO_ACCOUNT'],
] as const;

/** Whatever a failure says, in one text to look for codes in. */
function wordsOf(failure: unknown): string {
  const { code, serverMessage, message, body } = readFailure(failure);
  return [code, serverMessage, message, body.code, body.message, body.error, body.detail]
    .map(String)
    .join(' ');
}

export const isEmailUnverified = (failure: unknown) => UNVERIFIED_EMAIL.test(wordsOf(failure));

/** Why the member's account is refused, where that is the reason: trying again would change nothing. */
export function accountRefusal(failure: unknown): string | undefined {
  if (isEmailUnverified(failure)) return getPack(aiVideoStrings).aivErrEmailNotVerified;
  const state = SELLER_STATES.find(([pattern]) => pattern.test(wordsOf(failure)))?.[1];
  return state && refusalWords({ kind: 'gate', code: `SELLER_${state}` }, '');
}
