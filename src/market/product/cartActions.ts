import { Cart } from '@/core/api/Cart';
import { isGone } from '@/core/http/isGone';
import { readFailure } from '@/core/http/readFailure';
import { readCodeInMessage, readServerText } from '@/core/http/readServerText';
import { AlreadyMadeError } from '@/core/sending/AlreadyMadeError';
import { createMaker } from '@/core/sending/createMaker';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { sameId } from '@/lib/sameId';
import type { CartItem } from '@/market/cart/CartItem';
import { fetchCartLines, linesOf } from '@/market/cart/fetchCartLines';
import {
  cartArrivals,
  findCartEntry,
  getCartItems,
  toggleInCart,
  wasAdded,
} from '@/market/catalogue/cartEntries';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { watchScreen } from '@/navigation/watchScreen';
import { toast } from '@/ui/toast';

import { fixedTexts } from './fixedTexts';
import type { ProductRecord } from './ProductRecord';
import { productStrings } from './productStrings';

export function cartErrorText(error: unknown): string {
  if (error instanceof AlreadyMadeError) return error.message;
  const { body } = readFailure(error);
  const message = readServerText(body.message) ?? readServerText(body.error) ?? fixedTexts.addFailed;
  if (message.includes('CORVANTA_PUSH_FROM_STORE_PANEL')) return getPack(productStrings).duravFromStorePanel;
  if (!readCodeInMessage(message)) return message;
  return isGone(error) ? getStrings().noLongerAvailable : fixedTexts.addFailed;
}

type NewLine = Parameters<typeof Cart.addToCart>[0];

type Line = Awaited<ReturnType<typeof fetchCartLines>>[number];

const isLineOf = ({ productId, variantId }: Line, line: NewLine) =>
  sameId(productId, line.productId) &&
  String(variantId ?? '') === String(line.productVariantCombinationId ?? '');

const additions = createMaker({
  kind: 'cart-line',
  list: fetchCartLines,
  create: async (line: NewLine) => wasAdded(await Cart.addToCart(line)),
  isIt: isLineOf,
});

/** For the page or sheet that a product is added from: a choice changed after a lost answer does not come on top of it. */
export const beginAddition = () => additions.begin();

const FROM_WISHLIST = 'wishlist/';

/** What is on the wishlist moves once. */
export const beginMove = (wishId: string) => additions.begin(FROM_WISHLIST + wishId);

/** The buyer has seen what came of a lost answer. The same again is one more, but what is on the wishlist moves once. */
export const noteCartSeen = (items: readonly CartItem[]) =>
  additions.noteSeen(
    linesOf(items).map(({ id }) => id),
    (formId) => !formId.startsWith(FROM_WISHLIST),
  );

export const isInCart = async (line: NewLine) =>
  (await fetchCartLines()).some((held) => isLineOf(held, line));

/** Answers whether the line is in the cart now. When the stock cannot supply it, the member is told. */
export async function addLineToCart(line: NewLine, add = beginAddition()): Promise<boolean> {
  const isAdded = Boolean(await cartArrivals.track(add(line)));
  if (isAdded) void getCartItems();
  else toast.show(getStrings().supplyNotAvailable);
  return isAdded;
}

/** The cart button of a product card. */
export function handleAddToCart(product: ProductRecord) {
  void toggleInCart(product, {
    added: fixedTexts.cardAdded,
    removed: fixedTexts.cardRemoved,
    addFailed: cartErrorText,
    removeFailed: fixedTexts.removeFailed,
  });
}

/** Opens the cart with the won item in it, once however often the winner comes back to pay. */
export async function onAuctionCheckout(productId: string, currency: string): Promise<void> {
  const isStillHere = watchScreen();
  await getCartItems();
  const isInCart = findCartEntry(productId) || (await addLineToCart({ productId, total_qty: 1, currency }));
  if (isInCart && isStillHere()) navigate(screens.yourcart);
}
