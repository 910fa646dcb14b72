/*
 * Follows one report through a lost connection: written in the store's menu, sent, and failing
 * only after the sheet is gone. The words must come back on the next opening, and a second send
 * must ask first.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { StoreMenu } from '@/market/store/StoreMenu';
import { readStore } from '@/market/store/StoreRecord';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

const sandbox = setUpSandbox();

const openReport = async () => {
  const view = await render(<StoreMenu store={readStore({ id: 1, name: 'Terra Ceramics' })!} />, {
    wrapper: onScreen,
  });
  await press('More');
  await fireEvent.press(screen.getByText('Report store'));
  return view;
};

it('keeps a report that fails after its writer has left, and asks before it may go out twice', async () => {
  await signInAs(sandbox);
  const left = await openReport();
  await fireEvent.changeText(await screen.findByLabelText(/^Tell us/), 'The mugs are copies');
  // Holds the request open until `breakLine` is called, which leaves time to unmount the sheet in
  // between.
  const breakLine = await sandbox.stall('POST report/store');
  await press('Send report');
  await waitFor(async () => expect(await sandbox.requests('POST report/store')).toHaveLength(1));
  await left.unmount();
  await act(breakLine);
  await waitFor(() => expect(device.toasts).toEqual(['No answer came, so this may have gone through.']));

  await openReport();
  expect(await screen.findByDisplayValue('The mugs are copies')).toBeOnTheScreen();
  await press('Send report');
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  // Still one request: the second press has opened an alert and sent nothing, since the first
  // report may have arrived.
  expect(await sandbox.requests('POST report/store')).toHaveLength(1);
});
