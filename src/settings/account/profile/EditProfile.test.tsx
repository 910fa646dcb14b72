/*
 * Opens the profile editor inside the whole app and checks what it shows, what it sends and where
 * the user ends up. The cases centre on a stored user that is out of date: a field is missing,
 * another device has changed the record, or a save went through without an answer. The results are
 * read from the toasts, the store, the recorded requests and the current route.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { updateUser } from '@/core/store/slices/appActions';
import { store } from '@/core/store/store';
import { goBack, navigate } from '@/navigation/navigate';
import { navigationRef } from '@/navigation/navigationRef';
import { screens } from '@/navigation/screens';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';

const sandbox = setUpSandbox();

test('a member whose stored record lacks the address can still save', async () => {
  await renderApp(sandbox);
  // The address is removed only after the app has started, so the editor meets a stored user
  // without one; the last check expects it to be back after the save.
  await act(async () => store.dispatch(updateUser({ email: undefined })));
  await openAndSettle(sandbox, 'EditProfile');

  await fireEvent.changeText(screen.getByLabelText('First name'), 'Avery');
  await fireEvent.press(screen.getByText('Save'));

  await waitFor(() => expect(device.toasts).toContain('Profile updated successfully'));
  expect(store.getState().appReducer.user).toMatchObject({ firstName: 'Avery', email: 'ava@example.com' });
});

test('saves the whole record, with what was changed elsewhere since the app read it', async () => {
  await renderApp(sandbox);
  await openAndSettle(sandbox, 'EditProfile');
  // This change bypasses the app, so its stored user still has the old website when Save is
  // pressed, yet the request must carry the new one.
  await sandbox.actAs('ava', 'PUT', '/api/user/me', { website: 'https://new.example' });
  // The trailing space is deliberate: the expected body has "Avery" without it.
  await fireEvent.changeText(screen.getByLabelText('First name'), 'Avery ');
  await fireEvent.press(screen.getByText('Save'));

  await waitFor(() => expect(device.toasts).toContain('Profile updated successfully'));
  // A missing contactEmail counts as an empty string, because the draft fills absent fields that
  // way.
  const { email, brief, lastName, username, contactEmail = '' } = store.getState().appReducer.user!;
  // toEqual makes this the complete body, so a field left out or added by the editor fails the
  // test.
  expect((await sandbox.requests('PUT user/me')).at(-1)?.body).toEqual({
    email,
    brief,
    lastName,
    username,
    firstName: 'Avery',
    contactEmail,
    website: 'https://new.example',
  });
});

test('the editor begins with the text that another phone has saved since', async () => {
  await renderApp(sandbox);
  // The order matters: the app has already read its user, so the text can only appear if opening
  // the editor fetches the record again.
  await sandbox.actAs('ava', 'PUT', '/api/user/me', { brief: 'Written on the tablet' });
  await openAndSettle(sandbox, 'EditProfile');
  expect(screen.getByDisplayValue('Written on the tablet')).toBeVisible();
});

test('a name that was saved unheard can be taken back', async () => {
  await renderApp(sandbox);
  await openAndSettle(sandbox, 'EditProfile');
  const save = async () => fireEvent.press(screen.getByText('Save'));
  await fireEvent.changeText(screen.getByLabelText('First name'), 'Avery');
  // The PUT is saved but its answer is lost, and the GET that could confirm it is lost too.
  await loseForGood(sandbox, 'PUT user/me', 'GET user/me', save);
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  // This is the earlier name, which the stale stored user may still hold, so the save has to be
  // sent even if nothing seems changed.
  await fireEvent.changeText(screen.getByLabelText('First name'), 'Ava');
  await save();

  await waitFor(() => expect(device.toasts).toContain('Profile updated successfully'));
  expect((await sandbox.requests('PUT user/me')).at(-1)?.body).toMatchObject({ firstName: 'Ava' });
});

test('a photo that arrives later leads nobody away from the screen they are on by then', async () => {
  await renderApp(sandbox);
  await openAndSettle(sandbox, 'EditProfile');
  // Holding the upload leaves time to move to another screen before it finishes.
  const release = await sandbox.hold('PUT user/avatar');
  device.pickers.choose('me.jpg');
  await fireEvent.press(screen.getByLabelText('Change profile photo'));
  await waitFor(async () => expect(await sandbox.requests('PUT user/avatar')).toHaveLength(1));
  await act(async () => goBack());
  await act(async () => navigate(screens.Settings));

  await act(release);
  await waitFor(() => expect(device.toasts).toContain('Profile picture updated successfully'));
  // Leaving the editor when the photo is done must not act on a screen opened in the meantime.
  expect(navigationRef.getCurrentRoute()?.name).toBe(screens.Settings);
});
