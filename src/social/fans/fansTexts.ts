import { getLocale } from '@/i18n/appLanguage';

/** @provisional */
export const eur = (amount?: number | null): string =>
  `${(amount ?? 0).toLocaleString(getLocale(), { minimumFractionDigits: 2, maximumFractionDigits: 2 })} €`;

/** @provisional It knows no codes yet. */
export const fansError = (_error: unknown): string => 'Something went wrong, try again.';
