/*
 * Checks two ways in which the results change after they are first drawn: a block removes a
 * person, and a follow request locks its button.
 */
import { act, render, screen } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { announceBlock } from '@/core/user/blockedMembers';
import { readMember } from '@/core/user/Member';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { ResultSections } from './ResultSections';
import { searchEverything, tryToFollow } from './socialSearchApi';

const sandbox = setUpSandbox();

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
  // Without this check the test could pass even if bob had never been drawn.
  expect(screen.getByText('bob')).toBeOnTheScreen();
  // Nothing is rendered again by hand, so the list itself must react. The block names '3' as text
  // although the id was given as a number.
  await act(async () => announceBlock('3'));
  // Ann must remain, which shows that one person was removed and not the whole section.
  expect([screen.queryByText('ann'), screen.queryByText('bob')]).toEqual([expect.anything(), null]);
});

it('asks a private member only once', async () => {
  await signInAs(sandbox, 'ava');
  // Uses the real search and follow functions against the sandbox, so the button's change comes
  // from the follow action and not from a prepared prop.
  await render(<ResultSections {...await searchEverything('elena')} onPressFollow={tryToFollow} />, {
    wrapper: onScreen,
  });
  await press('Follow');
  expect(await screen.findByRole('button', { name: 'Requested' })).toBeDisabled();
});
