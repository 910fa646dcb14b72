import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** `orderId` and `shopifyOrderId` name the order that a notification is about. */
    MyOrder: { orderId?: string; shopifyOrderId?: string; isBackHome?: boolean } | undefined;
  }
}

export const routes: Routes = {
  [screens.myOrder]: { load: async () => (await import('./list/MyOrder')).MyOrder },
};
