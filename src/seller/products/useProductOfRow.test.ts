/*
 * Checks that a row which changes its product aborts the earlier read, yet shows a product it has
 * read before without waiting.
 */
import { renderHook, waitFor } from '@testing-library/react-native';

import { Product } from '@/core/api/Product';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { useProductOfRow } from './useProductOfRow';

const sandbox = setUpSandbox();

it('gives up what was scrolled past, and has what is scrolled back to at once', async () => {
  await signInAs(sandbox, 'sofia');
  const asking = jest.spyOn(Product, 'productDetails');
  const row = await renderHook(({ id }: { id: string }) => useProductOfRow(id, 0)?.name, {
    initialProps: { id: '501' },
  });
  await waitFor(() => expect(row.result.current).toBe('Stoneware mug'));

  // From here no answer arrives, so the name seen after the return to 501 can come from nothing
  // but the earlier read.
  const release = await sandbox.hold('GET products/:id', { times: Infinity });
  await row.rerender({ id: '514' });
  await row.rerender({ id: '501' });
  expect(row.result.current).toBe('Stoneware mug');
  // Just the last read is still wanted.
  expect(asking.mock.calls.map(([id, , signal]) => [id, signal?.aborted])).toEqual([
    ['501', true],
    ['514', true],
    ['501', false],
  ]);
  await release();
});
