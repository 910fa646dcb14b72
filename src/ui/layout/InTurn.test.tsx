/*
 * Checks when rows may appear, with load results that the tests control and fake timers that run
 * past the time a row is waited for. Each test then looks at what shows during the same visit or
 * after a return, which is played by turning `isActive` off and on.
 */
import { act, render, screen } from '@testing-library/react-native';

import { useLoadWhile } from '@/lib/useLoadWhile';
import { onScreen } from '@/testing/onScreen';
import { Text } from '@/ui/primitives';

import { InTurn } from './InTurn';

function Row({ isActive, answer }: { isActive: boolean; answer: Promise<string> | (() => Promise<string>) }) {
  // A function is asked anew for each load, so it can fail first and succeed later; a promise
  // gives every load the same result.
  const load = typeof answer === 'function' ? answer : () => answer;
  return <Text>{useLoadWhile(isActive, load) ?? ''}</Text>;
}

it('shows on the next visit the row that still loaded when the page was left', async () => {
  jest.useFakeTimers();
  const page = (isActive: boolean, shops: Promise<string>) => (
    <InTurn>
      <Row isActive={isActive} answer={shops} />
      <Row isActive answer={Promise.resolve('Books')} />
    </InTurn>
  );
  const never = new Promise<string>(() => undefined);
  const { rerender } = await render(page(true, never), { wrapper: onScreen });
  // The row is left while its load is still pending, and the time then runs on without it.
  await rerender(page(false, never));
  await act(async () => jest.advanceTimersByTime(5000));
  await rerender(page(true, Promise.resolve('Shops')));
  expect(screen.getByText('Shops')).toBeOnTheScreen();
});

it('withholds from a late row only what came too late', async () => {
  jest.useFakeTimers();
  const slow = Promise.withResolvers<string>();
  // The fragment counts as one child of `InTurn`, so both rows share one place and one turn. Being
  // late must still hide only the row whose answer was late.
  await render(
    <InTurn>
      <>
        <Row isActive answer={slow.promise} />
        <Row isActive answer={Promise.resolve('Cards')} />
      </>
    </InTurn>,
    { wrapper: onScreen },
  );
  await act(async () => jest.advanceTimersByTime(5000));
  await act(async () => slow.resolve('Transfers'));
  expect(screen.getByText('Cards')).toBeOnTheScreen();
  expect(screen.queryByText('Transfers')).toBeNull();
});

it('does not push the rows below away once what had failed is there, which shows on the next visit', async () => {
  jest.useFakeTimers();
  const fetchShops = jest.fn(async () => 'Shops').mockRejectedValueOnce({ response: { status: 503 } });
  const page = (isActive: boolean) => (
    <InTurn>
      <Row isActive={isActive} answer={fetchShops} />
      <Row isActive answer={Promise.resolve('Books')} />
    </InTurn>
  );
  await render(page(true), { wrapper: onScreen });
  expect(screen.getByText('Books')).toBeVisible();
  await act(async () => jest.advanceTimersByTime(5000));
  // The second call succeeded, yet its row stays hidden, since Books already stands where it would
  // go.
  expect(fetchShops).toHaveBeenCalledTimes(2);
  expect(screen.queryByText('Shops')).toBeNull();
});
