/*
 * Drives the deletion of a story through the real screen against a sandboxed server, once refused
 * and once with the answer lost. Both tests go from the options sheet to the confirmation and then
 * look at the toasts.
 */
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { fetchMyStories } from '@/social/stories/storiesApi';
import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { StoryScreen } from './StoryScreen';

const sandbox = setUpSandbox();

/**
 * Waits for the button to appear, since sheets open some time after a press.
 */
const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

it('says when a story could not be deleted', async () => {
  const { user } = await signInAs(sandbox);
  const data = [
    { id: '701', content: '', createByUserId: user.id, files: [], viewedUsers: [], isHighlight: false },
  ];
  await render(<StoryScreen />, { wrapper: onScreenWith({ data }) });
  await press('Story options');
  await press('Delete story');
  // The sheet row and the confirming button are both called "Delete story", so the question has to
  // be on screen before the second press.
  await screen.findByText('Do you want to delete your story?');
  await sandbox.fail('DELETE story/:id', { status: 403 });
  // Holding the refused request keeps it pending long enough to look at the Cancel button.
  const release = await sandbox.hold('DELETE story/:id');
  await press('Delete story');
  // It would go on, and its end close whatever had been opened since.
  expect(screen.getByRole('button', { name: 'Cancel' })).toBeDisabled();
  await act(() => release());
  await waitFor(() => expect(device.toasts).toEqual(['Something went wrong']));
  await settle(sandbox);
  // A refusal leaves the confirmation open, ready for another try or a cancel.
  expect(screen.getByRole('button', { name: 'Cancel' })).toBeEnabled();
});

it('does not call a story that has gone undeleted, although the answer was lost', async () => {
  await signInAs(sandbox, 'ava');
  const data = await fetchMyStories();
  await render(<StoryScreen />, { wrapper: onScreenWith({ data }) });
  await press('Story options');
  await press('Delete story');
  await screen.findByText('Do you want to delete your story?');
  await sandbox.lose('DELETE story/:id');
  await press('Delete story');
  // The shorter list proves that the deletion took place. An empty toast list checked before that
  // would prove nothing.
  await waitFor(async () => expect(await fetchMyStories()).toHaveLength(data.length - 1));
  await settle(sandbox);
  expect(device.toasts).toEqual([]);
});
