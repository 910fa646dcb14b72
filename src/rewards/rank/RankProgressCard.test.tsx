/*
 * Checks how the rank card behaves when one of its two requests fails: which text stays on screen,
 * and whether the loss is reported. `settle` follows each render so that the expectations read the
 * finished state.
 */
import { render, screen } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { FailedLoads } from '@/lib/failedLoads';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { RankProgressCard } from './RankProgressCard';

const sandbox = setUpSandbox();

it('reads the rank again with its page, and keeps it when that fails', async () => {
  await signInAs(sandbox);
  // Only the rank is lost here. The leaderboard still answers, and the card says that the data is
  // loading, not that there is no rank.
  await sandbox.fail('GET me/rank');
  await render(<RankProgressCard refreshes={0} />, { wrapper: withStore });
  await settle(sandbox);
  expect(screen.getByText('RANK DATA LOADING')).toBeOnTheScreen();

  await screen.rerender(<RankProgressCard refreshes={1} />);
  await settle(sandbox);
  expect(screen.getByText('Builder')).toBeOnTheScreen();

  await sandbox.fail('GET me/rank');
  await screen.rerender(<RankProgressCard refreshes={2} />);
  await settle(sandbox);
  expect(screen.getByText('Builder')).toBeOnTheScreen();
});

it.each(['GET me/rank', 'GET ambassadors/leaderboard'])(
  'asks again by itself after a lost %s',
  async (call) => {
    await signInAs(sandbox);
    await sandbox.drop(call);
    const onFailure = jest.fn(() => noop);
    await render(
      <FailedLoads value={onFailure}>
        <RankProgressCard refreshes={0} />
      </FailedLoads>,
      { wrapper: withStore },
    );
    await settle(sandbox);
    // The card rethrows the lost request after storing the other's answer; without that nothing
    // would be reported here.
    expect(onFailure).toHaveBeenCalledTimes(1);
  },
);
