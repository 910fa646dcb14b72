import { act, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { delay, noop } from 'es-toolkit';

import { appLock } from '@/navigation/appLock';
import { clearTheWay } from '@/navigation/clearTheWay';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { CreateGBottomSheet } from './CreateGBottomSheet';

const sandbox = setUpSandbox();

it('throws a new group with its name and topic away only once the member has agreed', async () => {
  const close = jest.fn();
  await render(<CreateGBottomSheet visible onClose={close} onCloseAll={noop} />, { wrapper: onScreen });
  await fireEvent.changeText(screen.getByPlaceholderText('Group name'), 'Climbers');
  await fireEvent.changeText(screen.getByPlaceholderText('What is this group about?'), 'Tuesdays');
  await press('Back');
  await act(async () => device.alerts.press('Stay'));
  expect(close).not.toHaveBeenCalled();
  await press('Back');
  await act(async () => device.alerts.press('Leave'));
  expect(close).toHaveBeenCalledTimes(1);
});

it('keeps a named group open while its members are searched and something from outside waits to open', async () => {
  const close = jest.fn();
  await render(<CreateGBottomSheet visible onClose={close} onCloseAll={noop} />, { wrapper: onScreen });
  await userEvent.type(screen.getByPlaceholderText('Group name'), 'Climbers');
  await fireEvent(screen.getByPlaceholderText('Search'), 'focus');
  await act(() => delay(300));
  await act(async () => {
    appLock.send({ type: 'unlocked' });
    clearTheWay(noop);
  });
  expect(close).not.toHaveBeenCalled();
});

it('makes a group with the member too who was picked just before, however slow the line', async () => {
  await signInAs(sandbox, 'ava');
  await render(<CreateGBottomSheet visible onClose={noop} onCloseAll={noop} />, { wrapper: onScreen });
  await userEvent.type(screen.getByPlaceholderText('Group name'), 'Climbers');
  await userEvent.type(screen.getByPlaceholderText('What is this group about?'), 'Tuesdays');
  const release = await sandbox.hold('GET /ext/documents/*', { times: Infinity });
  for (const name of ['liam', 'sofia', 'maya']) {
    await userEvent.clear(screen.getByRole('searchbox'));
    await userEvent.type(screen.getByRole('searchbox'), name);
    await userEvent.press(await screen.findByRole('checkbox', { name: new RegExp(`@${name}`) }));
  }
  await press('Create');
  await waitFor(() => expect(device.toasts).toContain('Group created'));
  const [request] = await sandbox.requests('POST conversation/group');
  expect(request?.body).toMatchObject({ userIds: ['2', '3', '4'] });
  await release();
  await settle(sandbox);
});
