/*
 * Renders the picker for a seller against a sandboxed server, with answers that are awkward for
 * it: stores that fail to load, and a first page with little to show.
 */
import { render, screen } from '@testing-library/react-native';
import { range } from 'es-toolkit';

import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { ProductPicker } from './ProductPicker';

const sandbox = setUpSandbox();

test('a seller whose stores did not load is not told to open one', async () => {
  await signInAs(sandbox, 'sofia');
  // No store id is known after this, just as for a member without stores, so the picker has to
  // tell the two apart.
  await sandbox.fail('GET stores');
  await render(<ProductPicker visible initial={[]} onClose={jest.fn()} onDone={jest.fn()} />, {
    wrapper: withStore,
  });

  expect(await screen.findByText("Couldn't load products")).toBeOnTheScreen();
});

test('a seller can tag any product of a large store, and not only its first fifty', async () => {
  await signInAs(sandbox, 'sofia');
  // A full page, of which too little can be read to fill the screen.
  await sandbox.answer('GET products', { items: [{ id: 1, name: 'Cup' }, ...range(49).map(() => ({}))] });
  // The second page. Nothing in the test scrolls, so the list has to ask for it by itself when the
  // first leaves the screen unfilled.
  await sandbox.answer('GET products', { items: [{ id: 51, name: 'Vase' }] });
  await render(<ProductPicker visible initial={[]} onClose={jest.fn()} onDone={jest.fn()} />, {
    wrapper: withStore,
  });

  expect(await screen.findByText('Vase')).toBeOnTheScreen();
});
