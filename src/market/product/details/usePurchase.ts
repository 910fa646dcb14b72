import { useState } from 'react';

import { getStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { getCurrentCurrency, type StoreToken } from '@/market/catalogue/storeTokens';
import { addLineToCart, beginAddition, cartErrorText, onAuctionCheckout } from '@/market/product/cartActions';
import { fixedTexts } from '@/market/product/fixedTexts';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { cardVariant, type VariantChoice } from '@/market/product/variantRules';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { toast } from '@/ui/toast';

import { offerOf } from './offerOf';

interface Choice extends VariantChoice {
  quantity: number;
  token?: StoreToken;
}

const showCartError = (error: unknown) => toast.show(cartErrorText(error), toast.LONG);

/** The buyer's choices, which outlive a reload of the product, and the two ways into the cart. */
export function usePurchase(details: ProductRecord, opener: ProductRecord | undefined) {
  const { variant } = useRouteParams(screens.productDetails);
  // What is shown first counts as chosen, so that no other size takes its place once it is sold out.
  const [choice, setChoice] = useState<Choice>(() => {
    // What a card adds may have been sold since its list was read.
    const productVariantCombinationId = opener?.productVariantCombinationId;
    const wanted = variant ?? cardVariant({ ...details, productVariantCombinationId });
    const chosen = { color: wanted?.colorValue?.toLowerCase(), size: wanted?.sizeValue };
    const { color, size } = offerOf(details, chosen, opener);
    return { quantity: 1, color: chosen.color || color, size: chosen.size || size };
  });
  const [add] = useState(beginAddition);
  const { quantity } = choice;
  const token = choice.token ?? getCurrentCurrency(details.store?.acceptedToken);
  const nearest = offerOf(details, choice, opener);
  // The seller has taken away what was chosen. The buyer picks another, if there is any: none becomes it by itself.
  const isOther = (now?: string, chosen?: string) => Boolean(now) && now !== chosen;
  const isGone = isOther(nearest.color, choice.color) || isOther(nearest.size, choice.size);
  const offer = isGone ? { ...nearest, size: undefined, isOutOfStock: true } : nearest;

  function choose(change: Partial<Choice>) {
    const next = { ...choice, ...change };
    const { color, size } = change.color || change.size ? offerOf(details, next, opener) : next;
    setChoice({ ...next, color, size });
  }

  async function handleCard() {
    const { stock = 0 } = offer;
    const exceedsStock = stock > 0 && quantity > stock;
    const line = {
      productId: details.id,
      total_qty: quantity,
      currency: token,
      productVariantCombinationId: offer.combination?.id,
    };
    if (offer.isOutOfStock) toast.show(getStrings().pdOutOfStock);
    else if (exceedsStock) toast.show(fixedTexts.exceedsStock);
    else if (await addLineToCart(line, add)) toast.show(fixedTexts.added);
  }

  return {
    offer,
    quantity,
    token,
    choose,
    addToCart: useSubmit(handleCard, showCartError),
    payAuction: useSubmit(() => onAuctionCheckout(details.id, token), showCartError),
  };
}

export type Purchase = ReturnType<typeof usePurchase>;
