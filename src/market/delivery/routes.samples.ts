/*
 * Gives the courier order route an example order id.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  ZibboDriveOrder: { params: { orderId: '72c6afce-1b4f-cb16-8c51-86484ac8e86c' } },
};
