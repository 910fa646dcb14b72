import { act, fireEvent, screen } from '@testing-library/react-native';

import { setRoomLocked } from '@/chat/core/lock/lockedRooms';
import { setSecurityPin } from '@/core/storage/appLock';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { device } from '@/testing/device';
import { renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';

const sandbox = setUpSandbox();
const PATIENCE = { timeout: 15_000 };
const MESSAGES = 'GET conversation/:id/message';

jest.setTimeout(60_000);

const openRoom = (idRoom: number) => act(async () => navigate(screens.chatMessages, { idRoom }));

it('loads and marks nothing of a locked room before the PIN', async () => {
  await renderApp(sandbox);
  device.phone.hasBiometrics = false;
  await setSecurityPin('1234');
  await setRoomLocked('502', true);
  await openRoom(502);
  const pin = await screen.findByLabelText('Enter your app PIN', {}, PATIENCE);
  expect(await sandbox.requests(MESSAGES)).toEqual([]);
  expect(await sandbox.requests('POST conversation/:id/seen')).toEqual([]);

  await fireEvent.changeText(pin, '1234');
  expect(await screen.findByText('Up at four, and worth every minute', {}, PATIENCE)).toBeOnTheScreen();
});

it('does not pass a room that failed to load off as an empty one', async () => {
  await renderApp(sandbox);
  await sandbox.fail(MESSAGES, { times: 100 });
  await openRoom(503);
  const retry = await screen.findByRole('button', { name: /try again|retry/i }, PATIENCE);
  expect(screen.queryByText('Say hi 👋')).toBeNull();

  await act(() => sandbox.restore());
  await fireEvent.press(retry);
  expect(await screen.findByText('Save me two mugs, please!', {}, PATIENCE)).toBeOnTheScreen();
});
