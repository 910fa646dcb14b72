/*
 * Picks the trade name, or the legal name when that is empty.
 */
import type { BankBusinessItem } from '@/money/bank/client/BankBusiness';

export const businessName = ({ tradeName, legalName }: BankBusinessItem) => tradeName || legalName;
