import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { Getintouch } from './Getintouch';

const sandbox = setUpSandbox();

it('files a ticket with the video that was still being fetched', async () => {
  await signInAs(sandbox);
  await render(<Getintouch />, { wrapper: onScreen });
  for (const label of ['Topic', 'Message'])
    await fireEvent.changeText(screen.getByLabelText(label), 'It hangs');
  const fetched = device.pickers.chooseLate('hang.mp4');
  await press('Attach');
  await act(async () => device.alerts.press('Photos & videos'));
  await press('Contact us');
  await act(async () => fetched());
  await settle(sandbox);
  const [sent] = await sandbox.requests('POST user/help-center-mail');
  expect(sent?.body).toMatchObject({ files: [expect.any(String)] });
});
