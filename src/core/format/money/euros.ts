import { inOrder } from '@/core/format/inOrder';
import type { Language } from '@/i18n/languages';

/** In these languages a comma stands before the decimals, and the sign after the amount. */
const WITH_COMMA: readonly Language[] = ['it', 'fr', 'es', 'ru'];

/** To whole cents. */
export const round2 = (amount: number) => Math.round(amount * 100) / 100;

/** "2.5", or "2,5" in Italian, French, Spanish and Russian. */
export function formatDecimal(value: number, digits: number, language: Language): string {
  const text = value.toFixed(digits);
  return WITH_COMMA.includes(language) ? text.replace('.', ',') : text;
}

/** "€12.50", or "12,50 €" in the languages with a comma. For food, rides, stays and couriers. */
export function formatEur(amount: number | undefined, language: Language): string {
  const text = formatDecimal(round2(amount ?? 0), 2, language);
  return WITH_COMMA.includes(language) ? `${text} €` : inOrder(`€${text}`);
}
