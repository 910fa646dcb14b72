/*
 * Renders the badge against a sandbox and counts both the buttons on the screen and the requests
 * that were sent. The first case covers the shared answer on whether the section is on, across a
 * remount and a change of account. The second covers members whose badge has to be asked for.
 */
import { render, screen, waitFor } from '@testing-library/react-native';

import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { View } from '@/ui/primitives';

import { CorvInBadge } from './CorvInBadge';

const sandbox = setUpSandbox();

const badges = () => screen.queryAllByRole('button', { name: 'CorvIn profile' });
/**
 * Six badges give four buttons: user 7 has null, which counts as an answer in spite of
 * fetchIfMissing, and user 8 is undefined without leave to ask.
 */
const Feed = () => (
  <View>
    {['1', '3', '4', '5'].map((userId) => (
      <CorvInBadge key={userId} userId={userId} badge="pro" />
    ))}
    <CorvInBadge fetchIfMissing userId="7" badge={null} />
    <CorvInBadge userId="8" badge={undefined} />
  </View>
);

it('asks once for all badges whether the section is on, and anew for the next account', async () => {
  await signInAs(sandbox, 'ava');
  await render(<Feed />);
  await waitFor(() => expect(badges()).toHaveLength(4));
  await screen.rerender(<View />);
  await screen.rerender(<Feed />);
  expect(badges()).toHaveLength(4);
  expect(await sandbox.requests('GET corvin/*')).toHaveLength(1);

  await screen.unmount();
  await sandbox.run('corvin/section', { enabled: false });
  await signInAs(sandbox, 'liam');
  await render(<Feed />);
  await settle(sandbox);
  expect(badges()).toEqual([]);
});

it('asks once for a badge that a record does not tell', async () => {
  await signInAs(sandbox, 'ava');
  const Rows = () => (
    <View>
      <CorvInBadge fetchIfMissing userId="2" badge={undefined} />
      <CorvInBadge fetchIfMissing userId="3" badge={undefined} />
    </View>
  );
  await render(<Rows />);
  await waitFor(() => expect(badges()).toHaveLength(1));
  await settle(sandbox);
  await screen.unmount();
  await render(<Rows />);
  expect(badges()).toHaveLength(1);
  // One request each for users 2 and 3; the second mount adds none, as the answer without a badge
  // is kept too.
  expect(await sandbox.requests('GET corvin/profile/:userId')).toHaveLength(2);
});
