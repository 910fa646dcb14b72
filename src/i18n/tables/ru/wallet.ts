/*
 * Supplies no Russian texts of its own for the wallet table.
 */
import type { Translation } from '@/i18n/definePack';
import type { wallet as english } from '@/i18n/tables/en/wallet';

export const wallet: Translation<typeof english> = {};
