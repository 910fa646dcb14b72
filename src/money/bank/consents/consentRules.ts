import { readFailure } from '@/core/http/readFailure';
import type { ConsentChoice } from '@/money/bank/client/BankConsents';

export const NO_CHOICE: ConsentChoice = { acceptTerms: false, acceptFees: false, authorizeDebit: false };

export const allChecked = (choice: ConsentChoice) => Object.values(choice).every(Boolean);

const STALE = new Set<string | undefined>(['BANK_FEES_CHANGED', 'BANK_TERMS_CHANGED']);

/** A document has changed since it was shown, so the member has to read and tick again. */
export const consentsStale = (error: unknown) => STALE.has(readFailure(error).code);
