/*
 * Gives the Spanish texts for payment failures and transfers, which address the member informally,
 * as the other Spanish tables do.
 */
import type { Translation } from '@/i18n/definePack';
import type { balance as english } from '@/i18n/tables/en/balance';

export const balance: Translation<typeof english> = {
  paymentNetworkError: 'Error de red: reinténtalo',
  paymentsUnreachable: 'Corvanta se está actualizando o no responde. Prueba en un minuto.',
  transfer: 'Transferir',
};
