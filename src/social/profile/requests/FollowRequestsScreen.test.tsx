/*
 * Takes the list of requests through lost answers, answers given elsewhere, a push and a slow
 * reply. A second phone is played by calling the API functions beside the screen, and another
 * member by sandbox.actAs. What the member is told is read from the toasts; what still waits shows
 * in the number of Accept buttons.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { acceptFollowRequest, getFollowRequests } from './followRequestsApi';
import { FollowRequestsScreen } from './FollowRequestsScreen';

const sandbox = setUpSandbox();

test('who declines after an acceptance without an answer learns that the person follows them', async () => {
  await signInAs(sandbox, 'ava');
  await render(<FollowRequestsScreen />, { wrapper: onScreen });
  await screen.findAllByRole('button', { name: 'Accept' });
  // Neither the acceptance nor the read that would check on it gets an answer, so the row stays
  // and just remembers that it may have been accepted.
  await loseForGood(
    sandbox,
    'PUT user/follow-request/accept/:id/:notificationId',
    'GET user/follow-request/me',
    () => press('Accept'),
  );
  // Nor can the list be read again.
  await sandbox.fail('GET user/follow-request/me', { times: Infinity });
  // Both buttons are disabled while the acceptance is under way, so it has to end before Decline
  // can be pressed.
  await settle(sandbox);
  await press('Decline');
  // The acceptance that failed has raised an error toast of its own, so the latest one is compared
  // and not the whole list.
  await waitFor(() => expect(device.toasts.at(-1)).toMatch(/^You had already accepted: .+ follows you now$/));
});

test('who declines what they have accepted on another phone learns that the person follows them', async () => {
  await signInAs(sandbox, 'ava');
  await render(<FollowRequestsScreen />, { wrapper: onScreen });
  await screen.findAllByRole('button', { name: 'Decline' });
  const [request] = await getFollowRequests();
  // Bypasses the row, which therefore knows nothing of an acceptance. The name in the toast shows
  // that followsMe was asked and said yes.
  await acceptFollowRequest(request!.id);
  await press('Decline');
  await waitFor(() => expect(device.toasts).toEqual(['You had already accepted: Zoe Ferri follows you now']));
});

test('a request whose notice comes while the list is open is in it', async () => {
  await signInAs(sandbox, 'elena');
  await render(<FollowRequestsScreen />, { wrapper: onScreen });
  await screen.findAllByRole('button', { name: 'Accept' });
  await sandbox.actAs('maya', 'POST', '/api/user/follow/6');
  // The push says nothing about who asked. It makes the screen read the list again, so maya's
  // request has to be on the server first.
  emitForegroundPush({ type: 'FOLLOW_REQUEST' });
  expect(await screen.findByText('@maya')).toBeVisible();
});

test('nothing else comes under the finger while a request is being answered', async () => {
  await signInAs(sandbox, 'elena');
  await render(<FollowRequestsScreen />, { wrapper: onScreen });
  const before = await screen.findAllByRole('button', { name: 'Accept' });
  // Holding the reply keeps the row busy, so the first count is taken in the middle of the action:
  // the answered row must still be there.
  const answer = await sandbox.hold('PUT user/follow-request/accept/:id/:notificationId');
  await fireEvent.press(before[0]!);
  expect(screen.getAllByRole('button', { name: 'Accept' })).toHaveLength(before.length);
  // Lets the reply through, after which exactly one row goes.
  await act(answer);
  await waitFor(() =>
    expect(screen.getAllByRole('button', { name: 'Accept' })).toHaveLength(before.length - 1),
  );
});
