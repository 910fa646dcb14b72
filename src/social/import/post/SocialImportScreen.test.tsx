/*
 * Drives the whole import screen against a sandboxed service, from the pasted link to the
 * published post. Most tests hold, lose or break off a request at a chosen moment, then check what
 * the member sees and what was sent. The order matters: the disturbance is set up before the press
 * that sends the request, and settle comes last so that nothing runs on into the next test.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { socialImportChanged } from '@/social/import/importStatus';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { SocialImportScreen } from './SocialImportScreen';

const sandbox = setUpSandbox();

test('the form and its link outlast a status that cannot be read again', async () => {
  await signInAs(sandbox, 'amara');
  await loadAppConfig();
  await render(<SocialImportScreen />, { wrapper: onScreen });
  const link = 'https://instagram.example/@amara.bakes/1';
  await fireEvent.changeText(await screen.findByPlaceholderText('Paste the link of your post'), link);

  await sandbox.fail('GET social-import/me');
  // Clears the cached status and tells its listeners, so the screen reads it again and meets the
  // failure. The form must not be replaced by an error, or the typed link would go with it.
  await act(async () => socialImportChanged());
  await settle(sandbox);
  expect(screen.getByDisplayValue(link)).toBeVisible();
});

test('a corrected link does not wait for the preview of the first one', async () => {
  await signInAs(sandbox, 'amara');
  await loadAppConfig();
  await render(<SocialImportScreen />, { wrapper: onScreen });
  const field = await screen.findByPlaceholderText('Paste the link of your post');
  await fireEvent.changeText(field, 'https://instagram.example/@amara.bakes/9');
  // The first preview gets no answer until release is called, so the button can only be enabled
  // again because the link has changed.
  const release = await sandbox.hold('POST social-import/preview');
  await press('Preview');
  await fireEvent.changeText(field, 'https://instagram.example/@amara.bakes/1');
  await waitFor(() => expect(screen.getByRole('button', { name: 'Preview' })).toBeEnabled());
  await release();
  await press('Preview');
  await screen.findByRole('button', { name: 'Publish' });
  await settle(sandbox);
});

test('a preview that was left holds up nobody who comes back to their link', async () => {
  await signInAs(sandbox, 'amara');
  await loadAppConfig();
  const { unmount } = await render(<SocialImportScreen />, { wrapper: onScreen });
  const link = 'https://instagram.example/@amara.bakes/1';
  await fireEvent.changeText(await screen.findByPlaceholderText('Paste the link of your post'), link);
  const release = await sandbox.hold('POST social-import/preview');
  await press('Preview');
  await waitFor(async () => expect(await sandbox.requests('POST social-import/preview')).toHaveLength(1));
  // Leaves while the first preview is still unanswered. The screen that follows has to bring the
  // link back and send a preview of its own, without waiting for the old one.
  await unmount();

  await render(<SocialImportScreen />, { wrapper: onScreen });
  await screen.findByDisplayValue(link);
  await press('Preview');
  await screen.findByRole('button', { name: 'Publish' });
  // The old answer arrives only now, after the new preview is shown, and must not disturb the
  // link.
  await release();
  await settle(sandbox);
  expect(screen.getByDisplayValue(link)).toBeVisible();
});

const publish = 'POST social-import/publish';

/**
 * Returns only when the Publish button is there, so a test may press it at once.
 */
async function preview(address: string) {
  const field = await screen.findByPlaceholderText('Paste the link of your post');
  await fireEvent.changeText(field, address);
  await press('Preview');
  await screen.findByRole('button', { name: 'Publish' });
}

test('an import whose answer was lost is not refused as imported already', async () => {
  await signInAs(sandbox, 'amara');
  await loadAppConfig();
  await render(<SocialImportScreen />, { wrapper: onScreen });

  await preview('https://instagram.example/@amara.bakes/1');
  // The service carries out the import but its answer never arrives. The member must still be told
  // of the success, and not that the post was imported before.
  await sandbox.lose(publish);
  await press('Publish');
  await waitFor(() => expect(device.toasts).toEqual(['Imported! Your post is live.']));

  await press('Cancel');
  await preview('https://instagram.example/@amara.bakes/2');
  await loseForGood(sandbox, publish, 'GET post/media-files/:id', () => press('Publish'));
  await screen.findByText('Something went wrong. Try again.');
  // The caption differs from the one sent, so the member has to learn that the first text is the
  // one that went live.
  await fireEvent.changeText(screen.getByLabelText('Caption'), 'Another text');
  await press('Publish');
  await waitFor(() => expect(device.toasts[1]).toMatch('Your first try went through after all'));
  // Publish was pressed three times for two posts, so the last press sent no further import.
  expect(await sandbox.requests(publish)).toHaveLength(2);
  await settle(sandbox);
});

test('a caption that is too long is cut only with its member’s consent', async () => {
  await signInAs(sandbox, 'amara');
  await loadAppConfig();
  await render(<SocialImportScreen />, { wrapper: onScreen });
  await preview('https://instagram.example/@amara.bakes/1');
  const notice = 'Only the first 500 characters of the caption will be published.';
  expect(screen.queryByText(notice)).toBeNull();
  // One character over the limit of 500, the smallest caption that has to be cut.
  await fireEvent.changeText(screen.getByLabelText('Caption'), 'a'.repeat(501));
  expect(screen.getByText(notice)).toBeVisible();

  await press('Publish');
  await act(async () => device.alerts.press('Cancel'));
  // Declining the alert sends nothing at all, not even a shortened caption.
  expect(await sandbox.requests(publish)).toEqual([]);
  await press('Publish');
  await act(async () => device.alerts.press('Publish'));
  await waitFor(() => expect(device.toasts).toEqual(['Imported! Your post is live.']));
  expect(await sandbox.requests(publish)).toMatchObject([{ body: { caption: 'a'.repeat(500) } }]);
  await settle(sandbox);
});

test('an import that failed is not taken for an earlier one that arrives late', async () => {
  await signInAs(sandbox, 'amara');
  await loadAppConfig();
  await render(<SocialImportScreen />, { wrapper: onScreen });
  await preview('https://instagram.example/@amara.bakes/1');
  await press('Cancel');
  await preview('https://instagram.example/@amara.bakes/2');

  // The second import hangs while the earlier one is published for the same member from outside
  // the screen. When the second then breaks off, a new post does exist, but it is not the one that
  // was asked for.
  const breakOff = await sandbox.stall(publish);
  await press('Publish');
  await waitFor(async () => expect(await sandbox.requests(publish)).toHaveLength(1));
  await sandbox.actAs('amara', 'POST', '/api/social-import/publish', { importId: 1 });
  await breakOff();
  await screen.findByText('Something went wrong. Try again.');
  // A toast here would mean that the earlier post had been taken for this one.
  expect(device.toasts).toEqual([]);
  await settle(sandbox);
});

test('the next link cannot be typed while the one before is being published, since it would be lost', async () => {
  await signInAs(sandbox, 'amara');
  await loadAppConfig();
  await render(<SocialImportScreen />, { wrapper: onScreen });
  const link = 'https://instagram.example/@amara.bakes/1';
  await preview(link);
  const release = await sandbox.holdAnswer(publish);
  await press('Publish');
  await waitFor(() => expect(screen.getByRole('button', { name: 'Publish' })).toBeDisabled());
  // The field has to ignore this, so the first link is still the one displayed.
  await fireEvent.changeText(screen.getByDisplayValue(link), 'https://instagram.example/@amara.bakes/2');
  expect(screen.getByDisplayValue(link)).toBeVisible();
  await release();
  await settle(sandbox);
});

test('an import that failed after its member had left has its link and caption again', async () => {
  await signInAs(sandbox, 'amara');
  await loadAppConfig();
  const { unmount } = await render(<SocialImportScreen />, { wrapper: onScreen });
  const link = 'https://instagram.example/@amara.bakes/1';
  await preview(link);
  await fireEvent.changeText(screen.getByLabelText('Caption'), 'Fresh from my oven');
  const breakOff = await sandbox.stall(publish);
  await press('Publish');
  await waitFor(async () => expect(await sandbox.requests(publish)).toHaveLength(1));
  // The request fails only after the screen is gone, so the link and the caption have to be kept
  // outside of it.
  await unmount();
  await breakOff();
  await settle(sandbox);

  await render(<SocialImportScreen />, { wrapper: onScreen });
  await screen.findByDisplayValue(link);
  await press('Preview');
  // The member's own text wins over the caption that comes with the new preview.
  expect(await screen.findByLabelText('Caption')).toHaveDisplayValue('Fresh from my oven');
  await settle(sandbox);
});
