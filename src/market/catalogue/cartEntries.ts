import { compact, noop } from 'es-toolkit';

import { Cart } from '@/core/api/Cart';
import { dotted } from '@/core/format/dotted';
import { isOvertaken, isRefusal } from '@/core/http/readFailure';
import { serverWords } from '@/core/http/serverWords';
import { keepLooking, timeOfTimeout } from '@/core/sending/keepLooking';
import { getStrings } from '@/i18n/useStrings';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { createArrivals } from '@/lib/createArrivals';
import { createLatest } from '@/lib/createLatest';
import { readId, readList, readRecord } from '@/lib/read';
import { beginSending, useIsUnderWay } from '@/lib/underWay';
import { useStore } from '@/lib/useStore';
import type { ProductRecord, VariantCombination } from '@/market/product/ProductRecord';
import { cardVariant, isColorCode } from '@/market/product/variantRules';
import { toast } from '@/ui/toast';

/** What a product list needs to know of a cart line. */
export interface CartEntry {
  productId: string;
  /** The size or colour. */
  variantId?: string;
  cartItemId: string;
}

/** What is put into the cart, or taken out of it, on other screens than the cart's. */
export const cartArrivals = createArrivals();

const entries = createAccountStore<CartEntry[]>(() => []);
/** By product, whose last change got no answer. A slow server may still come to an addition that timed out. */
const unheard = createAccountStore(() => new Map<string, { timedOutAt?: number }>());
const latest = createLatest();
let newest: Promise<void> | undefined;

function readCartEntry(value: unknown): CartEntry | undefined {
  const raw = readRecord(value);
  const productId = readId(raw.productId);
  const cartItemId = readId(raw.id);
  const variantId = readId(raw.productVariantCombinationId);
  return productId && cartItemId ? { productId, variantId, cartItemId } : undefined;
}

export const useCartEntries = () => useStore(entries);

export const useIsInCart = (productId: string) =>
  useStore(entries, (all) => all.some((entry) => entry.productId === productId));

const changeOf = (productId: string) => ['cart button', productId];

export const useIsCartChanging = (productId: string) => useIsUnderWay(changeOf(productId));

export const findCartEntry = (productId: string) =>
  entries.get().find((entry) => entry.productId === productId);

async function read(signal: AbortSignal): Promise<void> {
  const isSameAccount = watchAccount();
  const answer = await Cart.getCart().catch((error: unknown) => {
    if (!signal.aborted) throw error;
  });
  if (!isSameAccount()) return undefined;
  if (signal.aborted) return newest;
  entries.set(readList(readRecord(answer).cartdata, readCartEntry));
  return undefined;
}

/** Where another page begins to read the cart meanwhile, this waits for its answer. */
const readEntries = () => (newest = read(latest.begin()));

/** A read that fails leaves the entries as they were. */
export const getCartItems = () => readEntries().catch(noop);

interface ToggleTexts {
  added: string;
  removed: string;
  /** The server's own words unless given. */
  addFailed?: (error: unknown) => string;
  /** For a refusal without words. */
  removeFailed?: string;
}

/** An add that the stock cannot supply still answers 200. */
export function wasAdded(answer: unknown): boolean {
  const { added, cartId } = readRecord(answer);
  return Boolean(added || cartId);
}

/** One for each size or colour. Answers whether another phone had removed or ordered any of them. */
async function removeEntries(productId: string): Promise<boolean> {
  let wereGone = false;
  const ofProduct = entries.get().filter((entry) => entry.productId === productId);
  for (const { cartItemId } of ofProduct)
    await Cart.removeItemCart({ cartItemId, productId, total_qty: 0 }).catch((error: unknown) => {
      if (!isOvertaken(error)) throw error;
      wereGone = true;
    });
  return wereGone;
}

/** The buyer has not chosen the size and colour, so they are told, as far as a toast can. */
function addedText(added: string, { colorValue = '', sizeValue }: Partial<VariantCombination> = {}) {
  return compact([added, dotted(!isColorCode(colorValue) && colorValue, sizeValue)]).join('\n');
}

async function sendToggle(product: ProductRecord, texts: ToggleTexts) {
  const { id: productId } = product;
  if (findCartEntry(productId)) {
    if (await removeEntries(productId)) {
      // It may have been put there again.
      await getCartItems();
      await removeEntries(productId);
    }
    return texts.removed;
  }
  const variant = cardVariant(product);
  const productVariantCombinationId = variant?.id ?? product.productVariantCombinationId;
  const answer = await Cart.addToCart({ productId, total_qty: 1, productVariantCombinationId });
  return wasAdded(answer) ? addedText(texts.added, variant) : getStrings().supplyNotAvailable;
}

/** A card's cart button. Further taps on the product are ignored until the cart has been read again. */
export async function toggleInCart(product: ProductRecord, texts: ToggleTexts): Promise<void> {
  const end = beginSending(changeOf(product.id));
  if (!end) return;
  const isRemoval = findCartEntry(product.id) !== undefined;
  const isDone = () => (findCartEntry(product.id) === undefined) === isRemoval;

  function doneText() {
    const { variantId } = findCartEntry(product.id) ?? {};
    const variant = product.productVariantCombination.find(({ id }) => id === variantId);
    return isRemoval ? texts.removed : addedText(texts.added, variant);
  }

  async function change() {
    const last = unheard.get().get(product.id);
    const look = () => readEntries().then(() => isDone() || undefined);
    // An add that was made without an answer must not be made again, nor one that another phone has made.
    if (last) await keepLooking(look, isRemoval ? undefined : last.timedOutAt);
    else if (!isRemoval) await getCartItems();
    unheard.get().delete(product.id);
    return isDone() ? doneText() : sendToggle(product, texts);
  }

  try {
    toast.show(await cartArrivals.track(change()));
    await getCartItems();
  } catch (error) {
    if (!isRefusal(error)) {
      await getCartItems();
      if (isDone()) return toast.show(doneText());
      const timedOutAt = isRemoval ? undefined : timeOfTimeout(error);
      // Where only the look for an earlier one failed, that one counts.
      if (!unheard.get().has(product.id)) unheard.get().set(product.id, { timedOutAt });
    }
    const words = serverWords(error);
    const text = isRemoval ? (words ?? texts.removeFailed) : (texts.addFailed?.(error) ?? words);
    toast.show(text ?? getStrings().somethingWentWrong, isRemoval ? toast.SHORT : toast.LONG);
  } finally {
    end();
  }
}
