import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    OrderDetails: {
      /** What an order list knows of the order. A notification knows only its id. */
      selectedOrder: { id: string; date?: string };
      status?: string;
      color?: string;
      /** Always true: only sellers are sent here. */
      isSeller: boolean;
    };
  }
}

export const routes: Routes = {
  [screens.orderDetails]: { load: async () => (await import('./OrderDetails')).OrderDetails },
};
