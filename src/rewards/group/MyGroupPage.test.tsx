/*
 * Checks that the page names no next rank until the data behind it has arrived, on a first visit
 * and on one that starts from a stored group.
 */
import { render, screen } from '@testing-library/react-native';

import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { MyGroupPage } from './MyGroupPage';

const sandbox = setUpSandbox();

it('names no next rank before it knows where the member stands', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.answer('GET me/rank', { data: {} }, { times: Infinity });
  // While this answer is held the loader's `refresh` cannot finish, so the page has neither a
  // group nor a link to show.
  const release = await sandbox.holdAnswer('GET me/referrals');
  const { unmount } = await render(<MyGroupPage />, { wrapper: onScreen });
  expect(await screen.findByText('Generating your link…')).toBeOnTheScreen();
  expect(screen.queryByText(/^Next rank/)).toBeNull();
  await release();
  expect(await screen.findByText(/^Next rank/)).toBeOnTheScreen();
  await settle(sandbox);

  // The next visit shows the stored group, which lacks the count.
  await unmount();
  // `refresh` waits for the older count too, so holding it keeps `isCounted` false while the
  // stored snapshot already draws the levels.
  const releaseCount = await sandbox.holdAnswer('GET user/me/social-graph');
  await render(<MyGroupPage />, { wrapper: onScreen });
  expect(await screen.findByText('NETWORK LEVELS')).toBeOnTheScreen();
  expect(screen.queryByText(/^Next rank/)).toBeNull();
  await releaseCount();
  expect(await screen.findByText(/^Next rank/)).toBeOnTheScreen();
  await settle(sandbox);
});
