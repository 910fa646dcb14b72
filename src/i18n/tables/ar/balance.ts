/*
 * Gives the Arabic texts for payment failures and transfers.
 */
import type { Translation } from '@/i18n/definePack';
import type { balance as english } from '@/i18n/tables/en/balance';

/**
 * `paymentsUnreachable` opens with an invisible right-to-left mark, so that the Latin name at its
 * start doesn't turn the sentence left to right.
 */
export const balance: Translation<typeof english> = {
  paymentNetworkError: 'خطأ في الشبكة، حاول مجددًا',
  paymentsUnreachable: '‏Corvanta قيد التحديث أو يتعذّر الوصول إليه. حاول بعد دقيقة.',
  transfer: 'تحويل',
};
