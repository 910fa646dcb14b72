/*
 * Supplies no Italian texts of its own for the common table.
 */
import type { Translation } from '@/i18n/definePack';
import type { common as english } from '@/i18n/tables/en/common';

export const common: Translation<typeof english> = {};
