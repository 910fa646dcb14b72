import type { CheckoutDrive } from './useCheckoutDrive';

/** @provisional Each store's choice between its usual shipping and the courier. */
export function CheckoutDriveSection(_props: { drive: CheckoutDrive }) {
  return null;
}
