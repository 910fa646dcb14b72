import { partition, round, sumBy } from 'es-toolkit';
import { useEffect } from 'react';

import { storedRecord } from '@/core/storage/storedRecord';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { readList } from '@/lib/read';
import { useStore } from '@/lib/useStore';
import { myWalletOrders } from '@/market/partner/client/partnerCatalogueApi';
import { isBought, type PartnerOrder } from '@/market/partner/client/PartnerOrder';
import { isAnyBought } from '@/market/partner/pay/isAnyBought';

import {
  CART_MAX_ITEMS,
  CART_MAX_QTY,
  keyOf,
  type PartnerCartLine,
  type PartnerChoiceToBuy,
  readCartLine,
} from './PartnerCartLine';

/** The signed-in member's cart as it is shown, the newest first. */
const shown = createAccountStore<PartnerCartLine[]>(() => []);

const storedCart = () =>
  storedRecord(`shopifyCart:v1:${getCurrentUser()?.id || 'anon'}`, (json) => readList(json, readCartLine));

async function show(read: Promise<PartnerCartLine[]>) {
  const isSameMember = watchAccount();
  const lines = await read;
  if (isSameMember()) shown.set(lines);
  return lines;
}

/** Works on what is stored, so that a change before the first load loses nothing. */
const change = (edit: (lines: PartnerCartLine[]) => PartnerCartLine[]) =>
  show(
    storedCart()
      .update((lines = []) => edit(lines))
      // The cart still works while the app runs.
      .catch(() => edit(shown.get())),
  );

/** Answers how many of it the cart holds now. The newest details win. */
export async function addToCart(item: PartnerChoiceToBuy, count = 1): Promise<number> {
  const key = keyOf(item);
  const lines = await change((now) => {
    const held = now.find((line) => line.key === key);
    if (held) {
      const qty = Math.min(CART_MAX_QTY, held.qty + count);
      return now.map((line) => (line === held ? { ...held, ...item, qty } : line));
    }
    const qty = Math.min(CART_MAX_QTY, Math.max(1, count));
    return [{ ...item, key, qty, addedAt: Date.now(), orders: [] }, ...now].slice(0, CART_MAX_ITEMS);
  });
  return lines.find((line) => line.key === key)?.qty ?? 0;
}

export const removeFromCart = (key: string) => change((lines) => lines.filter((line) => line.key !== key));

/** To be called before the order is paid: the answer may be lost, or the money come days later. */
export const noteOrder = (key: string, orderId: string) =>
  change((lines) =>
    lines.map((line) =>
      line.key === key && !line.orders.some(({ id }) => id === orderId)
        ? { ...line, orders: [...line.orders, { id: orderId, qty: line.qty }] }
        : line,
    ),
  );

/** What the shop asks by now, as its bill tells. The conversion keeps the rate that it had. */
export const notePrice = (
  key: string,
  { subtotal, quantity, currency }: Pick<PartnerOrder, 'subtotal' | 'quantity' | 'currency'>,
) =>
  change((lines) =>
    lines.map((line) => {
      const { price, displayPrice } = line;
      if (line.key !== key || line.currency !== currency || !price || !subtotal) return line;
      const now = round(subtotal / quantity, 2);
      return { ...line, price: now, displayPrice: displayPrice && round((displayPrice * now) / price, 2) };
    }),
  );

/** The orders whose payment has taken nothing out of the cart yet. */
export const awaitedIds = ({ orders }: PartnerCartLine) =>
  orders.filter(({ qty }) => qty > 0).map(({ id }) => id);

/** Takes out what these orders paid for, once. What was added to a line since stays. */
export const takeOut = (orderIds: readonly string[]) =>
  change((lines) =>
    lines.flatMap((line) => {
      const [paid, others] = partition(line.orders, ({ id }) => orderIds.includes(id));
      const qty = line.qty - sumBy(paid, (order) => order.qty);
      return qty > 0
        ? [{ ...line, qty, orders: [...others, ...paid.map(({ id }) => ({ id, qty: 0 }))] }]
        : [];
    }),
  );

/** Takes out what has been paid since the member left it. Rejects when the orders can't be read. */
export async function takeOutBought() {
  const isOrdered = shown.get().some((line) => awaitedIds(line).length > 0);
  if (!isOrdered) return shown.get();
  return takeOut((await myWalletOrders()).filter(isBought).map(({ id }) => id));
}

/** Whether an order for it has been paid since `line` was read. Rejects when nobody knows. */
export async function isBoughtSince(line: PartnerCartLine) {
  const find = () => shown.get().find(({ key }) => key === line.key);
  const now = find();
  if (now && (await isAnyBought(awaitedIds(now)))) await takeOutBought();
  const left = find();
  return !left || left.orders.length - awaitedIds(left).length > line.orders.length - awaitedIds(line).length;
}

/** 0 removes the line. */
export const setCartQty = (key: string, qty: number) =>
  qty <= 0
    ? removeFromCart(key)
    : change((lines) =>
        lines.map((line) =>
          line.key === key ? { ...line, qty: Math.min(CART_MAX_QTY, Math.round(qty)) } : line,
        ),
      );

export function useShopifyCart() {
  const userId = useCurrentUser()?.id;
  const items = useStore(shown);

  useEffect(() => {
    void show(storedCart().readOr([]));
  }, [userId]);

  return { items, count: sumBy(items, ({ qty }) => qty) };
}

export const useCartQtyOf = (productId: string, variantId = '') =>
  useStore(shown, (lines) => lines.find(({ key }) => key === keyOf({ productId, variantId }))?.qty ?? 0);
