import { waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { press } from '@/testing/press';
import { renderCoverable } from '@/testing/renderCoverable';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { ConnectSocialsPage } from './ConnectSocialsPage';

const sandbox = setUpSandbox();
const CONNECT = 'POST social/connect-platform';

it('opens the platform’s page only while the member still waits for it', async () => {
  await signInAs(sandbox);
  const { cover, uncover } = await renderCoverable(ConnectSocialsPage);
  await settle(sandbox);
  const release = await sandbox.hold(CONNECT);
  await press('CONNECT X (Twitter)');
  await waitFor(async () => expect(await sandbox.requests(CONNECT)).toHaveLength(1));
  await cover();
  await release();
  await settle(sandbox);
  expect(device.links.opened).toEqual([]);

  await uncover();
  await press('CONNECT X (Twitter)');
  await waitFor(() => expect(device.links.opened).toHaveLength(1));
});
