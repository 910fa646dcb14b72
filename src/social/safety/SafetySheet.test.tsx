/*
 * Follows the close button through the sheet by counting calls of onClose: one from the menu,
 * still one while the question about the written report is open, and two once leaving is
 * confirmed.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';

import { SafetySheet } from './SafetySheet';

it('asks before it throws away a report that is written, and closes at once without one', async () => {
  const onClose = jest.fn();
  await render(<SafetySheet target={{ kind: 'user', id: '2', username: 'liam' }} onClose={onClose} />, {
    wrapper: onScreen,
  });
  await press('Close');
  expect(onClose).toHaveBeenCalledTimes(1);

  // The mock does not take the target away, so the sheet is still there after the first close.
  await press(/^Report/);
  await fireEvent.press(screen.getByRole('radio', { name: /^Spam/ }));
  await fireEvent.changeText(screen.getByPlaceholderText(/details/i), 'The same advert, five times a day');
  await press('Close');
  expect(onClose).toHaveBeenCalledTimes(1);
  await act(async () => device.alerts.press('Leave'));
  expect(onClose).toHaveBeenCalledTimes(2);
});
