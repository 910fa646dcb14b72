/*
 * Shared by importers, so that a removal noted in one place can be known elsewhere.
 */
import { createRecordChanges } from '@/lib/createRecordChanges';
import type { BankBeneficiary } from '@/money/bank/client/BankAccount';

export const payeeChanges = createRecordChanges<BankBeneficiary>();
