/*
 * Checks that stored and typed rows both turn into stock updates, and that an update put back on
 * its row is read again as the new stock.
 */
import { quantityLabel, stockUpdateOf, withStock } from './VariantRow';

const STORED = {
  id: '4',
  color: '#112233',
  productVariantSize: [{ id: '9', size: 'M', sku: 'M-1', remained: 7 }],
};
/**
 * Has neither ids nor stored sizes, so the update's ids are null and its unit comes from small.
 */
const TYPED = { color: '', size: 'Size', small: 'XL', value: '3' };

it('hands back the stock of stored and of typed variants', () => {
  expect(stockUpdateOf(STORED, '12')).toEqual({
    id: '4',
    color: '#112233',
    sizes: [{ id: '9', sku: 'M-1', size: 'M', imageUrl: '', quantity: 12 }],
  });
  expect(stockUpdateOf(TYPED, '3')).toMatchObject({
    id: null,
    sizes: [{ id: null, sku: 'XL', quantity: 3 }],
  });
  // With no quantity given either, the stock becomes 0.
  expect(stockUpdateOf({ color: '' }).sizes[0]).toMatchObject({ sku: 'N/A', size: 'N/A', quantity: 0 });
});

it('keeps a new stock where the row had its old one', () => {
  const quantityAfter = (row: typeof TYPED | typeof STORED) =>
    quantityLabel(withStock(row, stockUpdateOf(row, '5')));
  expect([quantityAfter(STORED), quantityAfter(TYPED), quantityLabel({ color: '' })]).toEqual([
    '5',
    '5',
    'N/A',
  ]);
});
