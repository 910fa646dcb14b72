/*
 * Walks through adding a variant on the edit screen and then changing its stock. It checks that
 * the sheets share one list of rows: what is typed in one shows up in the next.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { fetchSellerProducts } from '@/seller/products/SellerProduct';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { EditProduct } from './EditProduct';

const sandbox = setUpSandbox();

/** The one on top, where a sheet lies over another button of that name. */
async function press(name: string) {
  // Takes the last match, as a sheet is rendered after what it covers.
  const top = (await screen.findAllByRole('button', { name })).at(-1);
  if (top) await fireEvent.press(top);
}

it('lists a variant that was typed, and takes its new stock', async () => {
  await signInAs(sandbox, 'sofia');
  // The screen reads a whole product from its route parameters, so a real one is fetched first.
  const [data] = await fetchSellerProducts({ limit: 1 });
  await render(<EditProduct />, { wrapper: onScreenWith({ data }) });
  await settle(sandbox);

  await press('Variants');
  await press('Add');
  await screen.findByText('New variant');
  await fireEvent.changeText(await screen.findByPlaceholderText('Size'), 'XL');
  await fireEvent.changeText(screen.getByPlaceholderText('Small'), 'MUG-XL');
  await fireEvent.changeText(screen.getByPlaceholderText('Quantity'), '3');
  await press('Choose Color');
  await screen.findByText('Color');
  // Closes the colour sheet, which lies on top; the variant's own sheet stays open with what was
  // typed, and the variant is added without a colour.
  await press('Cancel');
  await press('+ Add variant');
  // Waits for the sheet to go, so the next press finds the screen's own buttons.
  await waitFor(() => expect(screen.queryByText('New variant')).toBeNull());

  await press('Stock');
  const quantity = await screen.findByLabelText('Quantity: XL - MUG-XL');
  expect(quantity).toHaveDisplayValue('3');
  await fireEvent.changeText(quantity, '12');
  await press('Save');
  await waitFor(() => expect(quantity).not.toBeOnTheScreen());
  await press('Variants');
  // The 12 was typed in the stock sheet, so finding it here shows that the change reached the
  // shared rows.
  expect(await screen.findByLabelText('Quantity: XL - MUG-XL')).toHaveDisplayValue('12');
});
