/*
 * Copies a text and passes on the bank pack's wording for the toast.
 */
import { copyWithToast } from '@/ui/copyWithToast';

import type { BankStrings } from './bank/bankStrings';

export const copyToClipboard = (text: string, s: BankStrings) => copyWithToast(text, s.gcbCopied);
