import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { socialImportChanged } from '@/social/import/importStatus';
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
  const release = await sandbox.hold('POST social-import/preview');
  await press('Preview');
  await fireEvent.changeText(field, 'https://instagram.example/@amara.bakes/1');
  await waitFor(() => expect(screen.getByRole('button', { name: 'Preview' })).toBeEnabled());
  await release();
  await press('Preview');
  await screen.findByRole('button', { name: 'Publish' });
  await settle(sandbox);
});
