/*
 * Renders the preview with product data passed as route parameters and checks what a buyer would
 * read, then how many reviews are really drawn.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import type { ProductPreviewData } from './ProductPreviewData';
import { ViewProductDetails } from './ViewProductDetails';

const sandbox = setUpSandbox();

/**
 * The sale price is empty, so 640 is the price shown and nothing is struck through. The rating of
 * 14 / 3 is 4.666…, which has to be rounded.
 */
const armchair: ProductPreviewData = {
  name: 'Velvet armchair',
  description: '<p>Deep seat, <b>solid beech</b> frame &amp; cotton velvet.</p>',
  price: '',
  defaultPrice: '640',
  currency: 'EURO',
  total: '3',
  condition: 'New',
  gallery: [],
  rating: 14 / 3,
};

it('rounds what it shows, and takes the markup out of the description', async () => {
  await signInAs(sandbox, 'sofia');
  // As it came from an outside shop.
  const data = { ...armchair, defaultPrice: '640.123456' };
  await render(<ViewProductDetails />, { wrapper: onScreenWith({ viewProduct: true, data }) });
  await settle(sandbox);
  // The pattern ends at the second decimal, so further digits of 640.123456 would fail it.
  expect(screen.getByText(/640.12$/)).toBeOnTheScreen();
  expect(screen.getByText('4.7 Reviews')).toBeOnTheScreen();
  expect(screen.getByText('Deep seat, solid beech frame & cotton velvet.')).toBeOnTheScreen();
});

it('draws only the reviews in view', async () => {
  await signInAs(sandbox, 'sofia');
  const reviews = Array.from({ length: 500 }, (_, id) => ({ id, rating: 5, review: 'So soft!' }));
  await render(<ViewProductDetails />, {
    wrapper: onScreenWith({ viewProduct: true, data: { ...armchair, reviews } }),
  });
  // The reviews become rows of the list only once this section is opened.
  await fireEvent.press(screen.getByRole('button', { name: 'Customer reviews' }));
  const drawn = await screen.findAllByText('So soft!');
  // The bound is loose on purpose of the check: it tells a list that draws what is near the screen
  // from one that draws all 500.
  expect(drawn.length).toBeLessThan(50);
});
