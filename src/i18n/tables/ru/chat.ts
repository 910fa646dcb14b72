/*
 * Supplies no Russian texts of its own for the chat table.
 */
import type { Translation } from '@/i18n/definePack';
import type { chat as english } from '@/i18n/tables/en/chat';

export const chat: Translation<typeof english> = {};
