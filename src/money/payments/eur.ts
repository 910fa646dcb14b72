import { formatFiat, type FiatAmount } from '@/money/region/fiat';

/** "€12.345,50", in every language. */
export const eur = (amount: FiatAmount) => formatFiat(amount, 'EUR');
