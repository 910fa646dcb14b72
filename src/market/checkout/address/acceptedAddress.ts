import { createTypedStore } from '@/lib/createTypedStore';
import type { CartRecord } from '@/market/cart/CartItem';

import { type AddressForm, EMPTY_FORM } from './AddressForm';

/** Where the last order was to go, and the lines that were in the cart then. */
const accepted = createTypedStore('accepted address', { form: EMPTY_FORM, lineIds: [] as string[] });

/** What a buyer who has gone back to correct the cart need not type again, until none of those lines is in there. */
export function acceptedAddress({ cartdata }: CartRecord): AddressForm {
  const { form, lineIds } = accepted.get();
  return cartdata.some(({ id }) => lineIds.includes(id)) ? form : EMPTY_FORM;
}

export const noteAcceptedAddress = (form: AddressForm, { cartdata }: CartRecord) =>
  accepted.set({ form, lineIds: cartdata.map(({ id }) => id) });
