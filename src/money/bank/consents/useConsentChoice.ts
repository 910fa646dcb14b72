import { isEqual } from 'es-toolkit';
import { useState } from 'react';

import type { BankConsents, ConsentChoice } from '@/money/bank/client/BankConsents';

import { NO_CHOICE } from './consentRules';

/** The three ticks. They count only for the documents beside which they were set, not for newer ones. */
export function useConsentChoice(consents: BankConsents | undefined) {
  const [made, setMade] = useState({ consents, choice: NO_CHOICE });
  const choice = isEqual(made.consents, consents) ? made.choice : NO_CHOICE;
  return [choice, (next: ConsentChoice) => setMade({ consents, choice: next })] as const;
}
