/*
 * Presses the first button of a stepper that starts at 2, with timestamps set by the test, so that
 * the time between taps is exact.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { Stepper } from './Stepper';

function Pieces() {
  const [count, setCount] = useState(2);
  return <Stepper min={0} value={count} onChange={setCount} fewer="One fewer" more="One more" />;
}

test('a double tap on minus leaves the last piece, which a later tap throws away', async () => {
  await render(<Pieces />);
  const tap = (timestamp: number) =>
    fireEvent.press(screen.getAllByRole('button')[0]!, {
      nativeEvent: { pageX: 100, pageY: 100, timestamp },
    });
  await tap(1000);
  // Only 200 ms after the first, this press must change nothing; the one at 1700 counts.
  await tap(1200);
  expect(screen.getByText('1')).toBeVisible();
  expect(screen.getByRole('button', { name: 'Remove' })).toBeVisible();
  await tap(1700);
  expect(screen.getByText('0')).toBeVisible();
});
