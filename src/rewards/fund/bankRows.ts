import type { StringsOf } from '@/i18n/definePack';
import { direction } from '@/platform/direction';

import type { FundBankDetails } from './fundApi';
import type { fundStrings } from './fundStrings';

export interface BankRow {
  label: string;
  value: string;
  copyable?: boolean;
}

/** In Arabic the parts stand from right to left, each under its name in the label. */
const joinParts = (parts: string[]) =>
  direction.isRTL ? `\u200F${parts.map((part) => `\u2068${part}\u2069`).join(' / ')}` : parts.join(' / ');

/** The receiving account, row by row. Some rows are there only when the server fills them. */
export function bankRows(bank: FundBankDetails, strings: StringsOf<typeof fundStrings>): BankRow[] {
  const account = [bank.bankCode, bank.branchCode, bank.accountNumber, bank.ribKey].filter(Boolean);
  const domiciled = { label: strings.fundDomiciliation, value: bank.bankDomiciliation };
  return [
    ...(bank.accountName ? [{ label: strings.fundAccountName, value: bank.accountName }] : []),
    { label: strings.fundBeneficiary, value: bank.beneficiary, copyable: true },
    { label: 'IBAN', value: bank.iban, copyable: true },
    ...(account.length > 0 ? [{ label: strings.fundBankDetails, value: joinParts(account) }] : []),
    { label: strings.fundBic, value: bank.bic, copyable: true },
    ...(bank.intermediaryBic
      ? [{ label: strings.fundIntermediaryBic, value: bank.intermediaryBic, copyable: true }]
      : []),
    bank.bankDomiciliation ? domiciled : { label: strings.fundBank, value: bank.bank },
    { label: strings.fundAddress, value: bank.beneficiaryAddress },
    { label: strings.fundCurrency, value: bank.currency },
  ];
}
