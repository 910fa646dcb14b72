import { isEqual, uniq } from 'es-toolkit';
import { useState } from 'react';

import { requireCompleteProfileForService } from '@/accounts/profile/requireCompleteProfileForService';
import { codeText } from '@/core/http/codeText';
import { isGone } from '@/core/http/isGone';
import { isRefusal, isVerdict } from '@/core/http/readFailure';
import { serverWords } from '@/core/http/serverWords';
import { paymentStrings } from '@/core/payment/paymentStrings';
import { useOnCovered } from '@/core/payment/useOnCovered';
import { usePayment } from '@/core/payment/usePayment';
import { sendingStrings } from '@/core/sending/sendingStrings';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { cutText } from '@/lib/cutText';
import { sameId } from '@/lib/sameId';
import { noteSent } from '@/lib/typedTexts';
import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useOnReturn } from '@/lib/useOnReturn';
import { useTyped } from '@/lib/useTyped';
import { tokenOf } from '@/market/checkout/client/payTokens';
import { replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import type { FoodAddress } from '@/services/address/FoodAddress';
import { tellNoPosition } from '@/services/address/useAddressChoice';
import { CorvEatApi, placeFoodOrder } from '@/services/food/CorvEatApi';
import { corvEatStrings } from '@/services/food/corvEatStrings';
import {
  cartToday,
  cartToItems,
  cartTotals,
  cartWithout,
  cartWithoutDishes,
  type FoodCartLine,
  missingToMinimum,
  orderOf,
} from '@/services/food/FoodCart';
import { getCart, setCart, setFoodAddress, useCorvEatStore } from '@/services/food/foodStore';
import { hasLeft, useFollowedAddress } from '@/services/food/useFollowedAddress';
import { outageText } from '@/services/kit/serviceProblems';
import { usePayChoice } from '@/services/kit/usePayChoice';
import { toast } from '@/ui/toast';

import { foodCheckoutStrings } from './foodCheckoutStrings';

export const MAX_COURIER_NOTE = 200;

/** The cart by what its restaurant asks today. `gone` names what is off the menu. */
function useCartToday() {
  const { cart } = useCorvEatStore();
  const { restaurantId } = cart;
  const { data, reload } = useLoad(restaurantId === null ? null : ['menu', restaurantId], () =>
    CorvEatApi.restaurant(restaurantId ?? ''),
  );
  const dishes = data?.menu.flatMap(({ items }) => items) ?? [];
  const isOnMenu = ({ productId }: FoodCartLine) => dishes.some((dish) => sameId(dish.productId, productId));
  const gone = dishes.length > 0 ? cart.lines.filter((line) => !isOnMenu(line)) : [];
  return { cart: cartToday(cart, data), gone: uniq(gone.map(({ name }) => name)).join(', '), reload };
}

/** The cart, its price for the address, and the order. */
export function useFoodCheckout() {
  const strings = usePack(foodCheckoutStrings);
  const outageTexts = usePack(corvEatStrings);
  const { alreadyMade } = usePack(sendingStrings);
  const { priceChanged } = usePack(paymentStrings);
  const { noLongerAvailable } = useStrings();
  const { cart, gone, reload: reloadMenu } = useCartToday();
  const address = useFollowedAddress();
  // Once the order is placed, the cart names no restaurant.
  const what = orderOf(useLastPresent(cart.restaurantId));
  // A gate's code is for that gate only. Without a street a place is known by its position.
  const door = address ? [address.line || [address.lat, address.lng], address.city].join() : '';
  const [typedNote, setTypedNote] = useTyped<string | undefined>(what, undefined, door);
  const note = typedNote ?? address?.notes ?? '';
  const [noteHere, setNoteHere] = useState<string>();
  // The phone may find the member a little further on, and the courier still needs what they have just written.
  useOnChange(door, () => address?.isPosition && noteHere !== undefined && setTypedNote(noteHere));
  const holdNote = (text: string) => setNoteHere(address?.line ? undefined : text);

  const place = address && { line: address.line, city: address.city, lat: address.lat, lng: address.lng };
  const wanted = cart.restaurantId !== null &&
    place && { restaurantId: cart.restaurantId, items: cartToItems(cart), address: place };
  // Whatever changes the price drops the quote at once, because its key is gone.
  const pricing = useLoad(wanted ? ['food-quote', wanted] : null, () => {
    if (!wanted) throw new Error('Nothing to price');
    return CorvEatApi.quote(wanted);
  });
  // A restaurant that was closed may have opened since.
  useOnReturn(useIsWatched(), () => pricing.error !== undefined && pricing.reload());
  const quote = pricing.error ? undefined : pricing.data;
  const choice = usePayChoice(what, cart.demo ? undefined : quote?.totalEur, { withGifts: true });

  const notes = note.trim();
  const order = wanted && {
    ...wanted,
    address: { ...wanted.address, ...(notes && { notes: cutText(notes, MAX_COURIER_NOTE) }) },
    ...(!cart.demo && { payWith: tokenOf(choice.token) }),
  };

  const terms = wanted && [wanted, !cart.demo && choice.token];
  const [refused, setRefused] = useState<typeof terms>();
  // A price is refused for the same reason, such as a closed restaurant. Once there is one again, that has passed.
  useOnChange(pricing.error, () => pricing.error === undefined && setRefused(undefined));
  useOnCovered(choice.shortage !== undefined, () => setRefused(undefined));

  /** The checkout may have stood open for hours. */
  async function isAsShown() {
    if (!quote || !wanted) return false;
    // Kept with the address, also when the order fails.
    const noted = { ...wanted.address, notes };
    setFoodAddress(noted);
    holdNote(note);
    // The phone may still be looking for where the member is by now, or have to be allowed to look again.
    try {
      if (await hasLeft(noted, true)) {
        toast.show(priceChanged, toast.LONG);
        return false;
      }
    } catch (error) {
      tellNoPosition(error);
      return false;
    }
    const now = await CorvEatApi.quote(wanted).catch((error: unknown) => {
      // The order itself tells what is wrong.
      if (isRefusal(error)) return quote;
      throw error;
    });
    if (now.totalEur <= quote.totalEur) return choice.costsAsShown();
    pricing.update(() => now);
    void reloadMenu();
    toast.show(priceChanged, toast.LONG);
    return false;
  }

  const payment = usePayment({
    what,
    onRefused(error) {
      setRefused(terms);
      if (!isVerdict(error)) return;
      // A dish may have run out since the price was asked for, which the menu tells.
      void reloadMenu();
      void pricing.reload();
    },
    async confirm() {
      return requireCompleteProfileForService() && isAsShown();
    },
    async send() {
      if (!order) throw new Error('Nothing to order');
      const placed = await placeFoodOrder({ ...order, restaurantName: cart.restaurantName });
      const earlier = 'items' in placed ? undefined : placed.earlier;
      // The member may have left meanwhile, and put more into it or begun another.
      setCart(earlier ? cartWithoutDishes(getCart(), earlier) : cartWithout(getCart(), cart));
      return { id: placed.id, isEarlier: earlier !== undefined };
    },
    onDone({ id, isEarlier }) {
      // The cart would keep it a while longer, for an order that is still to come.
      noteSent(what, false);
      if (isEarlier) toast.show(alreadyMade, toast.LONG);
      replace(screens.corvEatOrder, { id });
    },
  });

  const textOf = (error: unknown, fallback: string) =>
    error
      ? (outageText(error, outageTexts) ??
        codeText(error, strings, { DELIVERABLE: 'notDeliverable' }, 'within') ??
        serverWords(error) ??
        (isGone(error) ? noLongerAvailable : fallback))
      : undefined;

  return {
    cart,
    address,
    note,
    setNote(text: string) {
      setTypedNote(text);
      holdNote(text);
    },
    setAddress(next: FoodAddress) {
      if (address) {
        setNoteHere(undefined);
        return setFoodAddress(next);
      }
      // What was written before there was an address is for the first one, and for no other.
      setFoodAddress({ ...next, notes: note });
      setTypedNote(undefined);
    },
    quote,
    totals: cartTotals(cart, quote),
    isPricing: pricing.status === 'loading',
    priceError:
      gone && isVerdict(pricing.error)
        ? fill(strings.dishesGone, { dishes: gone })
        : textOf(pricing.error, isVerdict(pricing.error) ? strings.notDeliverable : outageTexts.loadError),
    /** Missing where no other try brings back what has gone. */
    reprice: isGone(pricing.error) ? undefined : pricing.reload,
    /** What the cart lacks, where it was refused. */
    missing: isVerdict(pricing.error) ? missingToMinimum(cart) : 0,
    choice,
    payment,
    // Another order may well be accepted.
    orderError: isEqual(refused, terms)
      ? textOf(payment.error, choice.shortage ?? strings.orderError)
      : undefined,
  };
}
