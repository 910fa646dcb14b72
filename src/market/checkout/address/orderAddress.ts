import { createTypedStore } from '@/lib/createTypedStore';
import type { CartRecord } from '@/market/cart/CartItem';

import { type AddressForm, EMPTY_FORM } from './AddressForm';

/** Where the order is to go, as far as the buyer has told, and the lines that were in the cart then. */
const written = createTypedStore('order address', { form: EMPTY_FORM, lineIds: [] as string[] });

/** What a buyer who has gone back to correct the cart need not type again, until none of those lines is in there. */
export function orderAddress({ cartdata }: CartRecord): AddressForm {
  const { form, lineIds } = written.get();
  return cartdata.some(({ id }) => lineIds.includes(id)) ? form : EMPTY_FORM;
}

export const noteOrderAddress = (form: AddressForm, { cartdata }: CartRecord) =>
  written.set({ form, lineIds: cartdata.map(({ id }) => id) });
