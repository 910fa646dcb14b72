/*
 * Checks that the notification of a running call waits until the app is in front, and goes when
 * the call is over.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';

import { useOngoingNotice } from './useOngoingNotice';

const CALL = { title: 'Call in progress', body: '@liam', camera: false };
const isServing = () => device.notifications.shown.some(({ android }) => android?.asForegroundService);

it('is there from the leave to enter on, and made up for when the member had left by then', async () => {
  await act(async () => device.app.setState('background'));
  const { rerender, unmount } = await renderHook(useOngoingNotice, {
    initialProps: undefined,
    wrapper: onScreen,
  });
  await rerender(CALL);
  // In the background the hook has only put the call in its list, and the return to the front
  // shows the notice.
  expect(isServing()).toBe(false);
  await act(async () => device.app.setState('active'));
  await waitFor(() => expect(isServing()).toBe(true));
  await rerender(undefined);
  await waitFor(() => expect(isServing()).toBe(false));
  await unmount();
});
