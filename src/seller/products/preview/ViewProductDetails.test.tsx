import { fireEvent, render, screen } from '@testing-library/react-native';

import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import type { ProductPreviewData } from './ProductPreviewData';
import { ViewProductDetails } from './ViewProductDetails';

const sandbox = setUpSandbox();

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

it('shows the average rating in tenths, and the description without its markup', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<ViewProductDetails />, { wrapper: onScreenWith({ viewProduct: true, data: armchair }) });
  await settle(sandbox);
  expect(screen.getByText('4.7 Reviews')).toBeOnTheScreen();
  expect(screen.getByText('Deep seat, solid beech frame & cotton velvet.')).toBeOnTheScreen();
});

it('draws only the reviews in view', async () => {
  await signInAs(sandbox, 'sofia');
  const reviews = Array.from({ length: 500 }, (_, id) => ({ id, rating: 5, review: 'So soft!' }));
  await render(<ViewProductDetails />, {
    wrapper: onScreenWith({ viewProduct: true, data: { ...armchair, reviews } }),
  });
  await fireEvent.press(screen.getByRole('button', { name: 'Customer reviews' }));
  const drawn = await screen.findAllByText('So soft!');
  expect(drawn.length).toBeLessThan(50);
});
