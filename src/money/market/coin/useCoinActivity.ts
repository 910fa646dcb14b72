import { ALL_PAYMENTS } from '@/money/wallet/history/payments/describeMovement';
import { usePayHistory } from '@/money/wallet/history/payments/usePayHistory';

/** The member's movements in one coin, by month. */
export const useCoinActivity = (symbol = '') =>
  usePayHistory(
    { paymentType: ALL_PAYMENTS },
    ({ tokenSymbol = '' }) => tokenSymbol.toLowerCase() === symbol.toLowerCase(),
  );
