/*
 * Renders the post settings screen against a sandboxed server and checks what a save leaves stored
 * and which toasts the member sees. The tests sign in and then render, breaking or changing single
 * requests at the moment the case needs it. Stored values are read back through the settings API,
 * so they show what the server holds and not what the screen displays.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { FailedLoads } from '@/lib/failedLoads';
import { getContentSettings, saveContentSettings } from '@/social/compose/contentSettingsApi';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { PostSettingsScreen } from './PostSettingsScreen';

const sandbox = setUpSandbox();

it('makes no posts public again that another phone has hidden meanwhile', async () => {
  await signInAs(sandbox);
  await render(<PostSettingsScreen />, { wrapper: onScreen });
  const comments = await screen.findByRole('switch', { name: 'Allow comments' });
  // This save goes round the screen after it has loaded, as another phone would, so the screen
  // still holds the older visibility. Only the comments switch is edited; the visibility that goes
  // out with it must come from a fresh read.
  await saveContentSettings({ defaultPostVisibility: 'only_me' });
  await fireEvent(comments, 'valueChange', false);
  await press('Save');
  await waitFor(async () =>
    expect(await getContentSettings()).toMatchObject({
      defaultPostVisibility: 'only_me',
      defaultPostCommentsEnabled: false,
    }),
  );
});

it('makes no posts public when the newest answer does not tell who sees them', async () => {
  await signInAs(sandbox);
  await saveContentSettings({ defaultPostVisibility: 'only_me' });
  await render(<PostSettingsScreen />, { wrapper: onScreen });
  const comments = await screen.findByRole('switch', { name: 'Allow comments' });
  // Set after the screen has loaded, so the answer without a visibility meets the read that
  // precedes the save.
  await sandbox.answer('GET user/me/content-settings', { data: { defaultPostCommentsEnabled: true } });
  await fireEvent(comments, 'valueChange', false);
  await press('Save');
  await waitFor(async () =>
    expect(await getContentSettings()).toMatchObject({
      defaultPostVisibility: 'only_me',
      defaultPostCommentsEnabled: false,
    }),
  );
});

it.each(['shorten', 'lose'] as const)(
  'calls settings saved after an answer that says nothing: %s',
  async (fault) => {
    await signInAs(sandbox);
    await render(<PostSettingsScreen />, { wrapper: onScreen });
    await fireEvent(await screen.findByRole('switch', { name: 'Allow comments' }), 'valueChange', false);
    // The fault name is also the sandbox method. With no usable answer to the PUT, the hook reads
    // the settings again and counts the save as done if they already hold what was sent.
    await sandbox[fault]('PUT user/me/content-settings');
    await press('Save');
    await waitFor(() => expect(device.toasts).toEqual(['Post settings saved']));
  },
);

it('tells of a refusal in words', async () => {
  await signInAs(sandbox);
  await sandbox.fail('GET user/me/content-settings', { status: 400, body: { message: 'stale_session' } });
  await render(<PostSettingsScreen />, { wrapper: onScreen });
  await waitFor(() => expect(device.toasts).toEqual(["Couldn't load your settings"]));
});

it('says once that the settings cannot be read, in whichever way the line fails next', async () => {
  await signInAs(sandbox);
  // Stands in for the handler of failed loads. Its second argument repeats the load, which lets
  // the test decide when the next try happens.
  const onFailure = jest.fn((_error: unknown, _repeat: () => unknown) => noop);
  await sandbox.drop('GET user/me/content-settings', { times: Infinity });
  await render(
    <FailedLoads value={onFailure}>
      <PostSettingsScreen />
    </FailedLoads>,
    { wrapper: onScreen },
  );
  await waitFor(() => expect(device.toasts).toHaveLength(1));

  await sandbox.restore();
  // The second failure is of another kind than the dropped line. The toast effect depends on the
  // resulting text, so an equal text shows nothing new.
  await sandbox.fail('GET user/me/content-settings', { times: Infinity });
  await act(async () => onFailure.mock.lastCall?.[1]());
  // Waiting for the second call proves that the repeat has failed too; without it the toast count
  // could be checked too early.
  await waitFor(() => expect(onFailure).toHaveBeenCalledTimes(2));
  expect(device.toasts).toHaveLength(1);
});

it('lets a member take back what may have been saved unheard', async () => {
  await signInAs(sandbox);
  await render(<PostSettingsScreen />, { wrapper: onScreen });
  const comments = await screen.findByRole('switch', { name: 'Allow comments' });
  await fireEvent(comments, 'valueChange', false);
  await sandbox.lose('PUT user/me/content-settings');
  // Two reads fail: the one before the save and the one that would confirm it after the lost
  // answer. The save therefore ends as a failure although it may have been stored.
  await sandbox.fail('GET user/me/content-settings', { times: 2 });
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Failed to save post settings']));
  // This may equal the value first loaded. After a failed save the hook no longer compares with
  // that value, so the edit still counts as a change and can be sent.
  await fireEvent(comments, 'valueChange', true);
  await press('Save');
  await waitFor(async () =>
    expect(await getContentSettings()).toMatchObject({ defaultPostCommentsEnabled: true }),
  );
});
