import { type Amount, convertBlance, currencyFormatter } from '@/core/format/money/amounts';

interface Charged {
  amount: Amount;
  txFees?: Amount | null;
  txType?: string | number | null;
}

const FEE_FREE_TYPE = 1;
const NET_SCALE = 1e7;

function netAmount({ amount, txFees, txType }: Charged): number {
  const gross = Number(amount);
  const fees = Number(txFees ?? NaN);
  if (Number.isNaN(fees) || Number(txType) === FEE_FREE_TYPE) return Math.abs(gross);

  // Only a whole gross amount keeps the sign of the difference.
  const net = Number.isInteger(gross) ? gross - fees : Math.abs(gross - fees);
  return Math.round(net * NET_SCALE) / NET_SCALE;
}

export const getTransactionHistoryConvertAmount = (row: Charged): string => convertBlance(netAmount(row));

export const getTransactionHistoryAmount = (row: Charged): string => currencyFormatter(netAmount(row));
