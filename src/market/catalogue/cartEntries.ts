import { Cart } from '@/core/api/Cart';
import { readFailure } from '@/core/http/readFailure';
import { getStrings } from '@/i18n/useStrings';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { createLatest } from '@/lib/createLatest';
import { readId, readList, readRecord } from '@/lib/read';
import { useStore } from '@/lib/useStore';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { toast } from '@/ui/toast';

/** What a product list needs to know of a cart line. */
export interface CartEntry {
  productId: string;
  cartItemId: string;
}

const entries = createAccountStore<CartEntry[]>(() => []);
const busyProductIds = createAccountStore(() => new Set<string>());
const latest = createLatest();

function readCartEntry(value: unknown): CartEntry | undefined {
  const raw = readRecord(value);
  const productId = readId(raw.productId);
  const cartItemId = readId(raw.id);
  return productId && cartItemId ? { productId, cartItemId } : undefined;
}

export const useCartEntries = () => useStore(entries);

export const useIsInCart = (productId: string) =>
  useStore(entries, (all) => all.some((entry) => entry.productId === productId));

export const findCartEntry = (productId: string) =>
  entries.get().find((entry) => entry.productId === productId);

/** A read that fails leaves the entries as they were. */
export async function getCartItems(): Promise<void> {
  const signal = latest.begin();
  const isSameAccount = watchAccount();
  const answer = await Cart.getCart().catch(() => undefined);
  if (answer && !signal.aborted && isSameAccount())
    entries.set(readList(readRecord(answer).cartdata, readCartEntry));
}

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

async function sendToggle({ id: productId, productVariantCombinationId }: ProductRecord, texts: ToggleTexts) {
  const entry = findCartEntry(productId);
  if (entry) {
    await Cart.removeItemCart({ cartItemId: entry.cartItemId, productId, total_qty: 0 });
    return texts.removed;
  }
  const answer = await Cart.addToCart({ productId, total_qty: 1, productVariantCombinationId });
  return wasAdded(answer) ? texts.added : getStrings().supplyNotAvailable;
}

/** A card's cart button. Further taps on the product are ignored until the cart has been read again. */
export async function toggleInCart(product: ProductRecord, texts: ToggleTexts): Promise<void> {
  const busy = busyProductIds.get();
  if (busy.has(product.id)) return;
  busy.add(product.id);
  const isRemoval = findCartEntry(product.id) !== undefined;
  try {
    toast.show(await sendToggle(product, texts));
    await getCartItems();
  } catch (error) {
    const { serverMessage } = readFailure(error);
    if (isRemoval) toast.show(serverMessage ?? texts.removeFailed);
    else toast.show(texts.addFailed?.(error) ?? serverMessage, toast.LONG);
  } finally {
    busy.delete(product.id);
  }
}
