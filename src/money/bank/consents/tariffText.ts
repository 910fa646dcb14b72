/*
 * Puts a tariff into one line of text: the base fee, its bounds in brackets, then any extra fee.
 */
import type { BaseFee, Tariff } from '@/money/bank/client/BankConsents';
import { eur } from '@/money/bank/kit/eur';
import type { Translate } from '@/money/bank/kit/useT';

/**
 * At most two decimals and no trailing zeros: 0.256 gives "0,26%", 0.5 gives "0,5%".
 */
const percent = (value: number) => `${String(Math.round(value * 100) / 100).replace('.', ',')}%`;

/**
 * The percentage is dropped only beside a fixed part, so a fee of nothing still reads "0%" and not
 * an empty text.
 */
function baseFee({ pct, fixed }: BaseFee): string {
  const parts = [fixed > 0 && eur(fixed), (pct > 0 || fixed === 0) && percent(pct)];
  return parts.filter(Boolean).join(' + ');
}

/** "0,5% (min 2,00 €, max 20,00 €)". */
export function tariffText(tariff: Tariff, t: Translate): string {
  const { pct, fixed, min, max, floor, extra } = tariff;
  if (!(pct > 0 || fixed > 0 || min > 0 || floor || extra)) return t('bqTariffFree');

  // A minimum that the fixed part already reaches is left out: fixed 2 with min 1 shows no
  // minimum.
  const bounds = [
    min > 0 && min > fixed && t('bqTariffMin', { amount: eur(min) }),
    max !== undefined && t('bqTariffMax', { amount: eur(max) }),
    floor && t('bqTariffFloor', { fee: baseFee(floor) }),
  ].filter(Boolean);
  return [
    baseFee(tariff),
    bounds.length > 0 && `(${bounds.join(', ')})`,
    extra && t('bqTariffExtra', { fee: baseFee(extra) }),
  ]
    .filter(Boolean)
    .join(' ');
}
