/*
 * Checks the home's rules with fixed inputs and no sandbox: the product wall, partner prices,
 * wallet amounts, the sale clock and the test for our own store.
 */
import { partnerPrice } from '@/core/format/money/shopPrices';
import { readList } from '@/lib/read';
import { readProduct } from '@/market/product/readProduct';

import { isCorvantaStore } from './banners/isCorvantaStore';
import { walletAmounts } from './buyer/walletAmounts';
import { saleClock } from './sale/saleClock';
import { layOutWall } from './wall/layOutWall';

/**
 * Products count as reviewed unless a raw one says otherwise, because its own fields are spread
 * last.
 */
const products = (...raws: object[]) =>
  readList(raws, (raw) => readProduct({ isverifyByAdmin: true, ...(raw as object) }));

// Each pair is a cell index and an ad slot. The slots lie seven cells apart from index 3, so 23
// products have three; five products have none although index 3 exists.
it.each([
  [5, []],
  [6, [[3, 0]]],
  [
    23,
    [
      [3, 0],
      [10, 1],
      [17, 2],
    ],
  ],
])('a wall of %i products has its ads under the cells %j', (length, ads) => {
  const wall = layOutWall(products(...Array.from({ length }, (_, id) => ({ id }))));
  expect(wall.flatMap(({ adSlot }, index) => (adSlot === undefined ? [] : [[index, adSlot]]))).toEqual(ads);
});

// The later 'new' takes the place of 'old' under the same id, while the wholesale product with id
// 1 remains beside it.
it('shows a repeated product once, keeps wholesale ids apart and leaves no gap for an unreviewed one', () => {
  const wall = layOutWall(
    products({ id: 1, name: 'old' }, { id: 2, isverifyByAdmin: false }),
    undefined,
    products({ id: 1, name: 'wholesale', isBigBuy: true }, { id: 1, name: 'new' }),
  );
  expect(wall.map(({ product }) => product.name)).toEqual(['new', 'wholesale']);
});

it.each([
  ['USD', '$ 12.50'],
  ['EURO', '€ 12.50'],
  [undefined, '€ 12.50'],
  ['CHF', 'CHF 12.50'],
])('a partner price in %s reads %s', (currency, text) => expect(partnerPrice(12.5, currency)).toBe(text));

it.each([
  [123.45, '123.45 123.45', '1** *****'],
  [1234.5, '1.2K 1,234.5', '1K *****'],
  [0.5, '0.5 0.5', '0 **'],
])('a total of %d shows as %s and hides as %s', (total, ...texts) => {
  expect([true, false].map((isShown) => Object.values(walletAmounts(total, isShown)).join(' '))).toEqual(
    texts,
  );
});

// Time is counted in days from the epoch. At day 1.5 the sale day ending at 2 has 12 hours left;
// at day 3 it is over, so the clock runs to the event's end at 9, six days on.
it('counts down to the end of the running day, and forgets days that are over', () => {
  const at = (day: number) => new Date(day * 86_400_000).toISOString();
  const event = { endsAt: at(9), specialDays: [{ key: 'blackfriday', startsAt: at(1), endsAt: at(2) }] };
  expect(saleClock(event, Date.parse(at(1.5)))).toMatchObject({
    today: { key: 'blackfriday' },
    left: { d: 0, h: 12 },
  });
  expect(saleClock(event, Date.parse(at(3)))).toMatchObject({ days: [], today: undefined, left: { d: 6 } });
});

it('knows our own store by its id or its name', () => {
  const stores = [{ id: '8' }, { name: ' Corvanta STORE ' }, { id: 9, name: 'Corvanta' }, undefined];
  expect(stores.map(isCorvantaStore)).toEqual([true, true, false, false]);
});
