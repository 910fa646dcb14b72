/*
 * Gives the Italian message for too many login attempts.
 */
import type { Translation } from '@/i18n/definePack';
import type { accounts as english } from '@/i18n/tables/en/accounts';

/**
 * The 30 minutes are written into the text, not filled in through a placeholder.
 */
export const accounts: Translation<typeof english> = {
  errLoginTooManyAttempts:
    'Troppi tentativi. Riprova tra 30 minuti, oppure entra con il codice che ti inviamo via email.',
};
