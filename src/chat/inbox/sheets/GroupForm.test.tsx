import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { delay, noop } from 'es-toolkit';

import { appLock } from '@/navigation/appLock';
import { clearTheWay } from '@/navigation/clearTheWay';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';

import { CreateGBottomSheet } from './CreateGBottomSheet';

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
