/*
 * Supplies no Russian texts of its own for the accounts table.
 */
import type { Translation } from '@/i18n/definePack';
import type { accounts as english } from '@/i18n/tables/en/accounts';

export const accounts: Translation<typeof english> = {};
