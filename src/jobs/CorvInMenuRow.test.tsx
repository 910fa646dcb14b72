/*
 * Checks the menu rows against a sandbox server in two passes of one test: first with the section
 * off, then with it on and a badge of new applications. Each pass sets the server up before
 * signing in and rendering.
 */
import { render, screen } from '@testing-library/react-native';

import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { CorvInMenuRow } from './CorvInMenuRow';

const sandbox = setUpSandbox();

it('leads into the section while it is on, and counts new applications', async () => {
  await sandbox.run('corvin/section', { enabled: false });
  await signInAs(sandbox, 'ava');
  await render(<CorvInMenuRow />, { wrapper: onScreen });
  // Without this wait, the absence below would also hold while the answer was still on its way.
  await settle(sandbox);
  expect(screen.queryByText('CorvIn')).not.toBeOnTheScreen();
  await screen.unmount();

  await sandbox.run('corvin/section', { enabled: true });
  // 100 is the lowest count that the row shortens to "99+".
  await sandbox.answer('GET corvin/jobs/badge', { data: { newApplications: 100 } });
  await signInAs(sandbox, 'ava');
  await render(<CorvInMenuRow />, { wrapper: onScreen });
  expect(await screen.findByText('99+')).toBeOnTheScreen();
  expect(screen.getByText('CorvIn')).toBeOnTheScreen();
});
