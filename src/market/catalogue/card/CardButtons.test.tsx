/*
 * Follows the cart button through one addition, using the real cart action against a sandbox whose
 * cart request is held back.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { handleAddToCart } from '@/market/product/cartActions';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { readProduct } from '@/market/product/readProduct';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { CartButton } from './CardButtons';

const sandbox = setUpSandbox();

it('shows that a product is on its way into the cart, from the tap on', async () => {
  await signInAs(sandbox);
  const product = readProduct({ id: 501 }) as ProductRecord;
  await render(<CartButton productId={product.id} onPress={() => handleAddToCart(product)} />);
  // Held before the press, or the busy state could be over before it is checked.
  const release = await sandbox.hold('GET /market/cart');
  const button = screen.getByRole('button', { name: 'Add to cart' });
  await fireEvent.press(button);
  expect(button).toBeBusy();
  await act(release);
  // Busy ends some time after the release, so it is waited for; only then is the selected state
  // final.
  await waitFor(() => expect(button).not.toBeBusy());
  expect(button).toBeSelected();
});
