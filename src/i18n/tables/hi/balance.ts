/*
 * Gives the Hindi texts for payment failures and transfers, in the polite form that the other
 * Hindi tables use.
 */
import type { Translation } from '@/i18n/definePack';
import type { balance as english } from '@/i18n/tables/en/balance';

export const balance: Translation<typeof english> = {
  paymentNetworkError: 'नेटवर्क की गड़बड़ी — फिर कोशिश करें',
  paymentsUnreachable: 'Corvanta अपडेट हो रहा है या उपलब्ध नहीं है। एक मिनट में कोशिश करें।',
  transfer: 'ट्रांसफ़र',
};
