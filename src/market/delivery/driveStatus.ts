/** The server moves an order's courier delivery from one to the next. */
export const DRIVE_STATUSES = [
  'AWAITING_READY',
  'SEARCHING',
  'DRIVER_ASSIGNED',
  'PICKED_UP',
  'DELIVERED',
  'NO_DRIVER',
  'FALLBACK',
  'CANCELLED',
] as const;

export type DriveStatus = (typeof DRIVE_STATUSES)[number];

const LOCKED = new Set<string | undefined>([
  'AWAITING_READY',
  'SEARCHING',
  'DRIVER_ASSIGNED',
  'PICKED_UP',
  'DELIVERED',
  'NO_DRIVER',
] satisfies DriveStatus[]);

/** Nothing more happens to it. */
export const isDeliveryFinal = (status: string) => ['DELIVERED', 'FALLBACK', 'CANCELLED'].includes(status);

/** A courier holds the order, so its store cannot ship it. */
export const isDriveLocked = (status: string | undefined) => LOCKED.has(status);

/** A courier is on the way, to the store or to the buyer. */
export const deliveryShowsDriver = (status: string) => ['DRIVER_ASSIGNED', 'PICKED_UP'].includes(status);
