/*
 * Renders the channel and the report against a sandbox server, and checks what shows as well as
 * which requests went out. Signing in comes before rendering in both tests.
 */
import { render, screen } from '@testing-library/react-native';

import { ReportAction } from '@/news/article/ReportAction';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { CorvNewsChannel } from './CorvNewsChannel';

const sandbox = setUpSandbox();

it('shows a minor nothing, and asks the server for nothing', async () => {
  await sandbox.updateMember('ava', { isMinor: true });
  await signInAs(sandbox);
  await render(<CorvNewsChannel />, { wrapper: onScreen });
  await settle(sandbox);
  expect(screen.queryByText('Write')).toBeNull();
  // A blank screen alone would not prove this, as a feed could load without being seen.
  expect(await sandbox.requests('GET corvnews/feed')).toEqual([]);
});

it('says that a report was sent once it has arrived, also when only the answer got lost', async () => {
  await signInAs(sandbox);
  await render(<ReportAction id="1" />, { wrapper: onScreen });
  await press(/Report/);
  // A refusal must not pass for success. The reasons have to remain open too, or the second press
  // below would find no "Harassment".
  await sandbox.fail('POST corvnews/:id/report', { status: 403 });
  await press('Harassment');
  await settle(sandbox);
  expect(screen.queryByText(/Report sent/)).toBeNull();
  await sandbox.lose('POST corvnews/:id/report');
  await press('Harassment');
  expect(await screen.findByText(/Report sent/)).toBeOnTheScreen();
});
