/*
 * Supplies no Russian texts of its own for the market table.
 */
import type { Translation } from '@/i18n/definePack';
import type { market as english } from '@/i18n/tables/en/market';

export const market: Translation<typeof english> = {};
