import type { CartRecord } from '@/market/cart/CartItem';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { CheckoutAddressData } from './client/CheckoutAddressData';

interface CheckoutParams {
  addressData: CheckoutAddressData;
  cartData?: CartRecord;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** Without a cart, the form saves to the member's address book. */
    Address: { data?: CartRecord } | undefined;
    Shipping: CheckoutParams;
    /** `sPrice` is the last price that the shipping step reported. Totals come from the quote. */
    Checkout: CheckoutParams & { sPrice?: number };
    /** With `isDigital` there is nothing to ship. */
    OrderComplete: { paid?: number; payWith?: string; totalUsd?: number; isDigital?: boolean } | undefined;
    OrderConfirmed: undefined;
  }
}

export const routes: Routes = {
  [screens.address]: { load: async () => (await import('./address/Address')).Address },
  [screens.shipping]: { load: async () => (await import('./shipping/Shipping')).Shipping },
  [screens.checkout]: { load: async () => (await import('./pay/Checkout')).Checkout },
  [screens.orderComplete]: { load: async () => (await import('./done/OrderComplete')).OrderComplete },
  [screens.orderConfirmed]: { load: async () => (await import('./done/OrderConfirmed')).OrderConfirmed },
};
