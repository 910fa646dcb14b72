import type { MarketOrder, OrderLine } from '@/market/orders/MarketOrder';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

/** What the two screens need of the order. */
type RefundedOrder = Pick<MarketOrder, 'createdAt' | 'productOrder'>;

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Refund: { productData: OrderLine; mainData: RefundedOrder };
    'RefundConfirm\u200B': {
      mainData: RefundedOrder;
      /** What was asked for came as a file, or never arrived. */
      nothingBack?: boolean;
    };
    refundedProducts: undefined;
  }
}

export const routes: Routes = {
  [screens.refund]: { load: async () => (await import('./RefundPage')).RefundPage },
  [screens.refundConfirm]: { load: async () => (await import('./RefundConfirmed')).RefundConfirmed },
  [screens.refundedProducts]: { load: async () => (await import('./RefundedProducts')).RefundedProducts },
};
