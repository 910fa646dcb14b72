import { convertBlance, currencyFormatter, maskValue } from '@/core/format/money/amounts';

const MAIN_MARKS = 5;

/** The total in short and in full, masked unless the member asked to see it. */
export function walletAmounts(total: number, isShown: boolean) {
  const short = currencyFormatter(total, { maximumFractionDigits: 2 });
  return isShown
    ? { mainAmount: short, secondAmount: convertBlance(total) }
    : { mainAmount: maskValue(short, true, MAIN_MARKS), secondAmount: maskValue(total) };
}
