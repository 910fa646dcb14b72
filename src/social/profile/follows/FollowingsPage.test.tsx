import { screen } from '@testing-library/react-native';

import { renderCoverable } from '@/testing/renderCoverable';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { FollowingsPage } from './FollowingsPage';

const sandbox = setUpSandbox();

test('who follows their first people finds them in the list on the way back', async () => {
  await signInAs(sandbox, 'ava');
  // As it is until they have followed somebody on the screen that the button opens.
  await sandbox.answer('GET user/follow/:id/followings', { data: { followings: [] } });
  const { cover, uncover } = await renderCoverable(() => <FollowingsPage userId="1" />);
  await screen.findByRole('button', { name: 'Find people to follow' });

  await cover();
  await uncover();
  expect(await screen.findByText('@maya')).toBeOnTheScreen();
});
