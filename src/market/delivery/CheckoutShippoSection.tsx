import type { CheckoutShippo } from './useCheckoutShippo';

interface Props {
  sp: CheckoutShippo;
  formatUsd: (dollars: number) => string;
  hiddenStoreIds: string[];
}

/** @provisional Each store's choice among the carriers' rates. */
export function CheckoutShippoSection(_props: Props) {
  return null;
}
