/*
 * Gives the French texts for payment failures and transfers, in the informal "tu" form that the
 * other French tables use.
 */
import type { Translation } from '@/i18n/definePack';
import type { balance as english } from '@/i18n/tables/en/balance';

export const balance: Translation<typeof english> = {
  paymentNetworkError: 'Erreur réseau : réessaie',
  paymentsUnreachable: 'Corvanta est en mise à jour ou injoignable. Réessaie dans une minute.',
  transfer: 'Transférer',
};
