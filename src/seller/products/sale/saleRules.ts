import { writeDate, writeNumber } from '@/core/format/intl';
import type { SellerSaleProduct } from '@/market/home/sale/SaleEntry';
import type { SaleEvent } from '@/market/home/sale/SaleEvent';

export const localeOf = (language = 'en') => {
  const code = language.toLowerCase();
  if (code === 'cn' || code === 'zh') return 'zh-CN';
  return code === 'rus' ? 'ru' : code;
};

/** A code that is no currency, such as "EURO", stands after the amount. */
export function bfMoney(amount: number | undefined, currency = 'EUR', language?: string): string {
  const code = currency.toUpperCase();
  try {
    const style = { style: 'currency', currency: code, maximumFractionDigits: 2 } as const;
    return writeNumber(amount ?? 0, localeOf(language), style);
  } catch {
    return `${(amount ?? 0).toFixed(2)} ${code}`;
  }
}

/** One price, or the lowest and the highest: "€50.00–€60.00". */
export const bfPrices = (prices: readonly number[], currency?: string, language?: string) =>
  prices.map((price) => bfMoney(price, currency, language)).join('–');

export function bfDate(date: string, language?: string): string {
  if (Number.isNaN(Date.parse(date))) return date.slice(0, 10);
  return writeDate(date, localeOf(language), {
    day: 'numeric',
    month: 'long',
    hour: '2-digit',
    minute: '2-digit',
  });
}

/** To the cent. */
export const salePriceOf = (reference: number, discountPct: number) =>
  Math.round(reference * (100 - discountPct)) / 100;

export const isAllowed = (discountPct: number, { minDiscountPct, maxDiscountPct }: SaleEvent) =>
  discountPct >= minDiscountPct && discountPct <= maxDiscountPct;

/** An approved entry is withdrawn before another can be made. */
export const mayEnter = ({ eligible, entry }: SellerSaleProduct, isOpen: boolean) =>
  isOpen && eligible && entry?.status !== 'APPROVED';
