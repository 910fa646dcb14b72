import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { testHandle } from '@/app/sandbox/testHandle';
import { device } from '@/testing/device';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE } from '@/testing/settle';

const sandbox = setUpSandbox();

it('tells a host whose live ended while the phone had no line', async () => {
  hurryIntervals();
  await renderApp(sandbox);
  await act(async () => testHandle.open('GoLive'));
  await fireEvent.press(await screen.findByLabelText('Start live', undefined, PATIENCE));
  // Whoever has no viewers yet is asked about, and stays on air.
  await waitFor(
    async () => expect((await sandbox.requests('POST live/:id/join')).length).toBeGreaterThan(1),
    PATIENCE,
  );
  expect(device.room.devices).toHaveLength(2);

  await sandbox.run('rooms/cut');
  await sandbox.actAs('ava', 'POST', '/api/live/3/end');
  await sandbox.run('rooms/restore');
  await screen.findByText('Great live!', undefined, PATIENCE);
  expect(device.room.devices).toEqual([]);
});
