/*
 * Checks that the locked vCVQ still appears when the vesting record arrives long after the card
 * was allowed to show.
 */
import { act, render, screen } from '@testing-library/react-native';

import { onScreen } from '@/testing/onScreen';
import { InTurn } from '@/ui/layout/InTurn';

import { BalanceDetails } from './BalanceDetails';

it('tells how much vCVQ is locked, also when the answer comes after the rows below', async () => {
  jest.useFakeTimers();
  const vesting = { total: 100, free: 60, locked: 40, unlockedRewards: 0, pct: 60, nextUnlockPct: 5 };
  const page = (mayShow: boolean, answer?: typeof vesting) => (
    <InTurn mayShow={mayShow}>
      <BalanceDetails
        balances={{ rAVUD: 0, vCVQ: 100 }}
        vesting={answer && { ...answer, nextUnlockAt: null }}
      />
    </InTurn>
  );
  const { rerender } = await render(page(false), { wrapper: onScreen });
  await rerender(page(true));
  // Lets five seconds pass with vesting still undefined, so the record reaches a card whose wait
  // for a turn may already be over.
  await act(async () => jest.advanceTimersByTime(5000));
  await rerender(page(true, vesting));
  expect(screen.getByText('40')).toBeOnTheScreen();
});
