/*
 * Checks which parts a product card draws for different listings and props, and that its buttons
 * work apart from the card's own tap. Both tests build their product with mug, so each case states
 * only what differs from a reviewed, ordinary listing.
 */
import { render, screen, userEvent } from '@testing-library/react-native';

import type { ProductRecord } from '@/market/product/ProductRecord';
import { readProduct } from '@/market/product/readProduct';
import { getRates } from '@/money/region/getRates';
import { refreshRegion } from '@/money/region/refreshRegion';
import { setUpSandbox } from '@/testing/sandbox';

import { ProductCard } from './ProductCard';

setUpSandbox();
// Region and rates are awaited first, so no card is drawn while they are still loading.
beforeEach(() => Promise.all([refreshRegion(), getRates()]));

/**
 * The given fields are spread last, which lets a case override isverifyByAdmin.
 */
const mug = (fields?: object) =>
  readProduct({ id: 7, name: 'Mug', isverifyByAdmin: true, ...fields }) as ProductRecord;

// The last column follows the order of parts: name, heart, cart button.
it.each([
  ['a full card', {}, {}, [true, true, true]],
  ['a compact card', {}, { compact: true }, [true, true, false]],
  ['a partner listing', {}, { bigBuy: true }, [true, false, true]],
  ['a push pack', { sku: 'CQ-PUSH-1' }, {}, [true, true, false]],
  ['an auction', { auction: { auctionState: 'live' } }, {}, [true, true, false]],
  ['an unreviewed listing', { isverifyByAdmin: false }, {}, [false, false, false]],
])('draws the name, heart and cart button of %s', async (_case, fields, props, shown) => {
  await render(<ProductCard item={mug(fields)} {...props} />);
  const parts = [
    screen.queryByText('Mug'),
    screen.queryByLabelText('Save to wishlist'),
    screen.queryByLabelText('Add to cart'),
  ];
  // A query that finds nothing gives null, which Boolean turns into false.
  expect(parts.map(Boolean)).toEqual(shown);
});

it('answers its buttons while its own tap is off', async () => {
  const [onSelectProduct, onPresslike] = [jest.fn(), jest.fn()];
  await render(
    <ProductCard
      item={mug()}
      disable
      action="Select"
      onSelectProduct={onSelectProduct}
      onPresslike={onPresslike}
    />,
  );
  await userEvent.press(screen.getByText('Mug'));
  await userEvent.press(screen.getByLabelText('Save to wishlist'));

  expect(onSelectProduct).not.toHaveBeenCalled();
  // The arguments are compared by content, so a second mug() matches the one that was drawn.
  expect(onPresslike).toHaveBeenCalledWith(mug());
});
