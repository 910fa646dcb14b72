/*
 * Checks the pure order rules and the filtering of the list, with no server. Raw objects go
 * through readMarketOrder first, so the rules see orders in the shape that the reader gives them.
 */
import { type ListedOrder, shownOrders } from './list/ListedOrder';
import { readMarketOrder } from './MarketOrder';
import { activeLine, groupLines, refundableLine, statusOf } from './orderRules';
import { ordersStrings } from './ordersStrings';

/**
 * The id comes before the spread, so a case can replace it.
 */
const orderOf = (raw: object) => readMarketOrder({ id: '1', ...raw })!;
/**
 * Lines share product 7 and no variant, so they fall into one group unless a case adds a variant.
 */
const line = (id: number, more?: object) => ({ id, productId: 7, productName: 'Mug', ...more });

it.each([
  [{ orderStatus: 'pending' }, 'active', 'Awaiting shipment'],
  [{ orderStatus: 'Canceled' }, 'cancelled', 'Cancelled'],
  [{ orderStatus: 'UNFULFILLED' }, 'cancelled', 'Cancelled'],
  [{ orderStatus: 'PENDING', productOrder: [line(1, { isCancelled: true })] }, 'cancelled', 'Cancelled'],
  [{ orderStatus: 'PENDING', productOrder: [] }, 'active', 'Awaiting shipment'],
  [{ orderStatus: 'RETURNED' }, 'delivered', 'Returned'],
  [{}, 'active', 'Shipped'],
])('%j falls under %s and reads %s', (raw, key, label) => {
  expect(statusOf(orderOf(raw), ordersStrings.in('en'))).toMatchObject({ key, label });
});

it('shows the units of one variant as one line, and acts on a line that still counts', () => {
  const order = orderOf({
    productOrder: [line(1, { isCancelled: true }), line(2), line(3, { variantSize: 'M' })],
  });
  expect(groupLines(order)).toMatchObject([
    { id: '2', qty: 2 },
    { id: '3', qty: 1 },
  ]);
  expect(activeLine(order)?.id).toBe('2');
});

// With all three lines, 1 has asked and 2 is cancelled, which leaves 3. With the first two nothing
// is left to ask for, so activeLine answers with 1.
it('asks for the refund of each line in turn', () => {
  const asked = { refundStatus: 'REQUESTED' };
  const lines = [line(1, asked), line(2, { isCancelled: true }), line(3, { refundStatus: 'NOTREQUESTED' })];
  expect(refundableLine(orderOf({ productOrder: lines }))?.id).toBe('3');
  expect(refundableLine(orderOf({ productOrder: lines.slice(0, 2) }))?.id).toBe('1');
  expect(groupLines(orderOf({ productOrder: lines }))).toMatchObject([{ qty: 3, refunds: { REQUESTED: 1 } }]);
});

describe('the list', () => {
  const market = (id: string, createdAt: string, storeName = '') => ({
    id,
    market: orderOf({ id, createdAt, productOrder: [line(1, { storeName })] }),
  });
  const partner = { id: 'p', partner: { title: 'Vase', shopName: 'Sol', createdAt: '2025-02-01' } };
  const orders = [
    market('a', '2025-01-01', 'Casa'),
    market('b', '2025-03-01'),
    partner,
    { id: 'bare', market: orderOf({}) },
  ] as ListedOrder[];
  // One constant bucket for all, so only the text and the sorting decide the result.
  const shown = (text: string) =>
    shownOrders(orders, { filter: 'all', text, bucketOf: () => 'active' }).map(({ id }) => id);

  it('is sorted only while it holds orders from outside shops', () => {
    // Blank text keeps the partner order in, so the newest comes first and the undated one last.
    expect(shown('  ')).toEqual(['b', 'p', 'a', 'bare']);
    // Only market orders match, so they stay in the order given, January before March.
    expect(shown('mug')).toEqual(['a', 'b']);
  });

  it.each([
    ['CASA', ['a']],
    ['vase sol', ['p']],
  ])('finds %s', (text, ids) => expect(shown(text)).toEqual(ids));
});
