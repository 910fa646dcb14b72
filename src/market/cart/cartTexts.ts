/*
 * Keeps the cart's fixed wording, with small functions where a count, name, variant or amount goes
 * in.
 */
import { dotted } from '@/core/format/dotted';

import type { CartItem } from './CartItem';

/** English in every language. */
export const cartTexts = {
  // A count of 1 gives "1 ITEM"; 0 and 3 give "0 ITEMS" and "3 ITEMS".
  summary: (count: number) => `${count} ${count === 1 ? 'ITEM' : 'ITEMS'} · SHIPPING CALCULATED AT CHECKOUT`,
  // Without a size value the second part is falsy, so the word "Size" never stands alone.
  variant: ({ productVariantCombination: variant }: CartItem) =>
    dotted(variant?.colorValue, variant?.sizeValue && `Size ${variant.sizeValue}`),
  removeQuestion: (name?: string) => (name ? `Remove "${name}" from your cart?` : 'Remove this item?'),
  // Two decimals at all times: 3 reads "or 3.00 rAVUD".
  orInRavud: (amount: number) => `or ${amount.toFixed(2)} rAVUD`,
  remove: 'Remove',
  saveForLater: 'Save for later',
  optional: 'Optional',
  note: 'Note for the seller',
  subtotal: 'SUBTOTAL',
  empty: 'Your cart is empty',
  emptyHint: 'Find something you love on Zibbo.',
  loadFailed: "Couldn't load your cart",
  loadFailedHint: 'Pull down to try again.',
  updateFailed: "Couldn't update the quantity.",
  checkoutFailed: 'Checkout failed. Please try again.',
};
