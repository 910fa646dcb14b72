/*
 * Runs the product hook against the sandbox server and checks that picking the chosen value again
 * clears it.
 */
import { act, renderHook } from '@testing-library/react-native';

import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { usePartnerProduct } from './usePartnerProduct';

const sandbox = setUpSandbox();

it('lets go of a choice that is made again', async () => {
  await signInAs(sandbox);
  const { result } = await renderHook(() => usePartnerProduct('trend-t-shirt', 'IT'), { wrapper: withStore });
  await settle(sandbox);
  // Navy first replaces White, as an option holds one value; the second Navy then leaves the
  // selection empty. Each pick settles before the next, so that pick compares with the current
  // selection.
  for (const color of ['White', 'Navy', 'Navy']) {
    await act(async () => result.current.pick('Color', color));
    await settle(sandbox);
  }
  expect(result.current.valueOf('Color')).toBeUndefined();
  expect(result.current.item).toBeUndefined();
});
