/*
 * Goes to the bank orders screen, passing no parameters such as fromWallet.
 */
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

export const openBankOrders = () => navigate(screens.bankOrders);
