/** The statuses of a food order, in their order. "CANCELLED" stands apart. */
export const ORDER_FLOW = [
  'PLACED',
  'ACCEPTED',
  'PREPARING',
  'READY',
  'DRIVER_ASSIGNED',
  'PICKED_UP',
  'DELIVERED',
] as const;

export type FoodOrderStatus = (typeof ORDER_FLOW)[number] | 'CANCELLED';

export const orderStepIndex = (status: string) => ORDER_FLOW.findIndex((step) => step === status);

export const isOrderFinal = (status: string) => ['DELIVERED', 'CANCELLED'].includes(status);

/** Until the restaurant begins to cook. */
export const canCancelOrder = (status: string) => ['PLACED', 'ACCEPTED'].includes(status);

export const showsDriver = (status: string) => ['DRIVER_ASSIGNED', 'PICKED_UP'].includes(status);
