export interface CheckoutDrive {
  /** The products of the stores that the buyer chose to have delivered by courier. */
  productIds: string[];
  dropoff?: { lat: number; lng: number };
  storeOfProduct: (productId: string) => { storeId: string } | undefined;
  reset: () => void;
}

const NO_OFFER: CheckoutDrive = { productIds: [], storeOfProduct: () => undefined, reset() {} };

/** @provisional The same-day courier's offer for an address. No store offers it yet. */
export const useCheckoutDrive = (_address: { addressId?: string; addressText: string; skip: boolean }) =>
  NO_OFFER;
