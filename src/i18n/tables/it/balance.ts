/*
 * Gives the Italian texts for payment failures and transfers.
 */
import type { Translation } from '@/i18n/definePack';
import type { balance as english } from '@/i18n/tables/en/balance';

/**
 * "Un minuto" is fixed wording as in English, with no placeholder for a real waiting time.
 */
export const balance: Translation<typeof english> = {
  paymentNetworkError: 'Errore di rete: riprova',
  paymentsUnreachable: 'Corvanta è in aggiornamento o non raggiungibile. Riprova tra un minuto.',
  transfer: 'Trasferisci',
};
