import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { delay, noop } from 'es-toolkit';

import { appLock } from '@/navigation/appLock';
import { clearTheWay } from '@/navigation/clearTheWay';
import { onScreen } from '@/testing/onScreen';

import { CreateGBottomSheet } from './CreateGBottomSheet';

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
