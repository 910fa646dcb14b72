import { act, render, screen } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { readMember } from '@/core/user/Member';
import { announceBlock } from '@/social/safety/blockedMembers';
import { onScreen } from '@/testing/onScreen';

import { ResultSections } from './ResultSections';

it('shows nobody any more whom the member has blocked from there', async () => {
  const users = [
    { id: 2, username: 'ann' },
    { id: 3, username: 'bob' },
  ].map((user) => readMember(user)!);
  await render(
    <ResultSections users={users} companies={[]} hashtags={[]} onPressFollow={async () => noop()} />,
    {
      wrapper: onScreen,
    },
  );
  expect(screen.getByText('bob')).toBeOnTheScreen();
  await act(async () => announceBlock('3'));
  expect([screen.queryByText('ann'), screen.queryByText('bob')]).toEqual([expect.anything(), null]);
});
