/*
 * Plays the end of the countdown with fake timers: `onOpen` is called when it reaches zero, again
 * five seconds later, and no more once the sale is active.
 */
import { act, render, screen } from '@testing-library/react-native';

import { SaleStatus } from './SaleStatus';

it('asks until the sale is open when the phone counts down too early', async () => {
  jest.useFakeTimers();
  const onOpen = jest.fn();
  const info = { open_at: Date.now() + 2000, sale_active: false };
  await render(<SaleStatus info={info} onOpen={onOpen} />);
  await act(() => jest.advanceTimersByTime(2000));
  expect(onOpen).toHaveBeenCalledTimes(1);

  // The copy stands for a fresh answer: a new `info` object restarts the five-second timer even
  // though its values are the same.
  await screen.rerender(<SaleStatus info={{ ...info }} onOpen={onOpen} />);
  await act(() => jest.advanceTimersByTime(5000));
  expect(onOpen).toHaveBeenCalledTimes(2);

  await screen.rerender(<SaleStatus info={{ ...info, sale_active: true }} onOpen={onOpen} />);
  await act(() => jest.advanceTimersByTime(10_000));
  expect(onOpen).toHaveBeenCalledTimes(2);
});
