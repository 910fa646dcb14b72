/*
 * Gives the Chinese texts for payment failures and transfers, with the keys of the English table.
 */
import type { Translation } from '@/i18n/definePack';
import type { balance as english } from '@/i18n/tables/en/balance';

export const balance: Translation<typeof english> = {
  paymentNetworkError: '网络错误，请重试',
  paymentsUnreachable: 'Corvanta 正在更新或无法连接，请一分钟后再试。',
  transfer: '转账',
};
