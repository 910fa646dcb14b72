/*
 * Holds the Russian texts for a payment that meets a network error or an unreachable service, and
 * for transferring.
 */
import type { Translation } from '@/i18n/definePack';
import type { balance as english } from '@/i18n/tables/en/balance';

export const balance: Translation<typeof english> = {
  paymentNetworkError: 'Ошибка сети — повторите попытку',
  paymentsUnreachable: 'Corvanta обновляется или недоступна. Повторите через минуту.',
  transfer: 'Перевести',
};
