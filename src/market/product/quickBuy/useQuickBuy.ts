/*
 * Keeps the state and actions behind a quick purchase. It loads the product's details, merges them
 * with the opener's summary through `quickOffer`, and holds the quantity within the offer's limit.
 * Buying and adding run through the same submit and differ only in what follows success. Going to
 * another page closes the sheet first.
 */
import { useState } from 'react';

import { marketApi } from '@/core/http/apiClient';
import { isGone } from '@/core/http/isGone';
import { AlreadyMadeError } from '@/core/sending/AlreadyMadeError';
import { usePack } from '@/i18n/usePack';
import { apiPath } from '@/lib/apiPath';
import { readIfRecord, readRecord, unwrapData } from '@/lib/read';
import { useIsMounted } from '@/lib/useIsMounted';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { defaultCurrency } from '@/market/catalogue/storeTokens';
import { addLineToCart, beginAddition } from '@/market/product/cartActions';
import { readProduct } from '@/market/product/readProduct';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { toast } from '@/ui/toast';

import { quickBuyStrings } from './quickBuyStrings';
import { type ProductSummary, quickOffer } from './quickOffer';

async function fetchDetails({ id, currency }: ProductSummary) {
  const answer = await marketApi.get(apiPath`products/${id}`);
  // The opener's currency fills in where the answer names none, and has to do so before
  // `readProduct` reads the record.
  const details = readIfRecord(readRecord(unwrapData(answer)).productDetails, (raw) => ({
    ...raw,
    currency: raw.currency ?? currency,
  }));
  return readProduct(details);
}

export function useQuickBuy(product: ProductSummary, onClose: () => void) {
  const strings = usePack(quickBuyStrings);
  const details = useLoad([product.id], () => fetchDetails(product));
  // A product that is gone counts as sold out. After any other failure the summary goes on
  // standing in, and buying stays possible.
  const offer = quickOffer(product, details.data, isGone(details.failure));
  const isMounted = useIsMounted();
  // Kept in state, so each attempt made from this sheet hands `addLineToCart` the same `add`.
  const [add] = useState(beginAddition);
  const [wanted, setWanted] = useState(1);
  // The wish is stored as chosen and cut only here: 5 wanted with 3 in stock gives 3, also when
  // the stock is learnt after the choice.
  const quantity = Math.min(wanted, offer.limit);

  function goToCart() {
    onClose();
    navigate(screens.yourcart);
  }

  function openFull() {
    onClose();
    navigate(screens.productDetails, { data: { id: product.id } });
  }

  const { submit, busy } = useSubmit(
    async (onAdded: () => void) => {
      // A tap may be quicker than the details, which alone tell of options to choose from.
      const known = details.data ?? (await fetchDetails(product).catch(() => undefined));
      // A product with options must not be added without a choice, so its page opens instead, or a
      // toast shows if the sheet has gone meanwhile. If the details can't be had, `known` is
      // undefined, nothing asks for the page, and the addition goes ahead.
      if (quickOffer(product, known).needsPage)
        return isMounted() ? openFull() : toast.show(strings.scCartError, toast.LONG);
      const line = { productId: product.id, total_qty: quantity, currency: defaultCurrency };
      // False means that nothing was added, as with a short stock, so what follows success must
      // not run.
      if (await addLineToCart(line, add)) onAdded();
    },
    (error) =>
      toast.show(error instanceof AlreadyMadeError ? error.message : strings.scCartError, toast.LONG),
  );

  return {
    offer,
    isLoading: details.status === 'loading',
    quantity,
    // Holds the lower bound of 1; the upper one is applied where `quantity` is worked out.
    setQuantity: (next: number) => setWanted(Math.max(1, next)),
    busy,
    // Nothing opens over what the member has gone on to.
    buyNow: () => submit(() => (isMounted() ? goToCart() : toast.show(strings.scAddedToCart))),
    // Leaves the sheet open, unlike `buyNow`, which closes it and goes to the cart.
    addToCart: () => submit(() => toast.show(strings.scAddedToCart)),
    goToCart,
    openFull,
  };
}
