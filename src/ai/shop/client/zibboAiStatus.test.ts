/*
 * Checks that the status is read again when the app comes back to the front after the known one
 * has grown too old.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { useZibboAiStatus } from './zibboAiStatus';

const sandbox = setUpSandbox();

it('tells today’s price of a store after the phone was in a pocket', async () => {
  await signInAs(sandbox, 'sofia');
  const { result } = await renderHook(useZibboAiStatus, { wrapper: onScreen });
  await waitFor(() => expect(result.current?.enabled).toBe(true));
  const before = result.current;
  await act(async () => device.app.setState('background'));
  // An hour is far beyond the minute for which a status is reused; with a younger one, the same
  // object would stay.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000);
  await act(async () => device.app.setState('active'));
  await waitFor(() => expect(result.current).not.toBe(before));
});
