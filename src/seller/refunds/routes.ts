/*
 * Ties the refund screens to their parameters, by type, and to their components, by a table whose
 * entries import a screen's module only when `load` is called.
 */
import type { RefundRequest } from '@/market/refunds/RefundRequest';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

/**
 * Merges into the existing interface only because this file has imports, and so is a module
 * itself.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    RequestedRefund: undefined;
    OrderRefund: { data: RefundRequest };
    /** What an order list knows of the order. */
    OrderRefundDetails: { selectedOrder: { id: string; date?: string; customer?: string } };
  }
}

export const routes: Routes = {
  [screens.requestedRefund]: { load: async () => (await import('./RequestedRefund')).RequestedRefund },
  [screens.orderRefundDetails]: {
    load: async () => (await import('./details/OrderRefundDetails')).OrderRefundDetails,
  },
  [screens.orderRefund]: { load: async () => (await import('./OrderRefund')).OrderRefund },
};
