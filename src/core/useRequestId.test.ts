/*
 * Checks which id the hook hands to a request, depending on how the last one in the same scope
 * ended.
 */
import { renderHook } from '@testing-library/react-native';

import { useRequestId } from './useRequestId';

it('repeats an id after a failure, within its scope, and renews it after a success', async () => {
  const { result, rerender } = await renderHook(useRequestId);
  const echo = async (id: string) => id;

  // Rejects with the id itself, so that `lost` holds it.
  const lost = await result.current((id) => Promise.reject(id), 'small pack').catch(echo);
  await rerender(undefined);

  expect(await result.current(echo, 'large pack')).not.toBe(lost);
  expect(await result.current(echo, 'small pack')).toBe(lost);
  // The success just before has used the id up.
  expect(await result.current(echo, 'small pack')).not.toBe(lost);
});
