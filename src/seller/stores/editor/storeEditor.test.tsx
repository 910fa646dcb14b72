import { render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { Stores } from '@/core/api/Stores';
import { readStores } from '@/market/store/StoreRecord';
import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { problemOf, startForm } from './StoreForm';
import { ZibbosSellerAddStorePage } from './ZibbosSellerAddStorePage';

const sandbox = setUpSandbox();

const lastToast = (text: string | RegExp) =>
  waitFor(() => expect(device.toasts.at(-1)).toEqual(expect.stringMatching(text)));

const save = () => userEvent.press(screen.getByRole('button', { name: 'Save' }));

test('names the first thing that a form lacks', () => {
  const form = { ...startForm(undefined), name: ' ' };
  expect(problemOf(form, undefined)).toBe('needName');
  const named = { ...form, name: 'Terra', description: 'Mugs' };
  expect(problemOf(named, undefined)).toBe('needImage');
  expect(problemOf(named, { avatar: 'a.jpg' })).toBe('needCategory');
  expect(problemOf({ ...named, categoryId: '3' }, { avatar: 'a.jpg' })).toBe('needToken');
});

it('saves an edit whole over the newest record, with its picture, and says why it was refused', async () => {
  await signInAs(sandbox, 'sofia');
  const [data] = readStores(await Stores.list());
  await Stores.closeStore(data?.id ?? '');
  await render(<ZibbosSellerAddStorePage />, { wrapper: onScreenWith({ data }) });
  const name = await screen.findByLabelText('Store name');

  await userEvent.clear(name);
  await userEvent.type(name, 'Nightowl Audio');
  await save();
  await lastToast('Store name exist');
  await sandbox.fail('PUT stores/:id', { status: 400, body: {} });
  await save();
  await lastToast(/^We couldn’t save your store changes/);
  expect(name).toHaveDisplayValue('Nightowl Audio');

  await userEvent.type(name, ' Due');
  await save();
  await lastToast(/^Store saved\. It's back in review/);
  expect(readStores(await Stores.list())).toContainEqual(
    expect.objectContaining({
      id: data?.id,
      name: 'Nightowl Audio Due',
      description: data?.description,
      status: 'Close',
      StoreAddress: data?.StoreAddress,
      isverifyByAdmin: false,
    }),
  );
});
