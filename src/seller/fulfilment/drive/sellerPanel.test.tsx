/*
 * Runs the seller's courier panel against a sandbox server and checks what the store sees and what
 * the parent hears through onStatus. Each test prepares answers for the tracking request, opens
 * the panel as sofia and then taps buttons or sends pushes. Preparation comes before open() where
 * the first load must already see it; without it the sandbox answers with a courier named Diego.
 */
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { ZibboDriveSellerPanel } from './ZibboDriveSellerPanel';

const sandbox = setUpSandbox();

const ORDER = '7532c57d-b95f-b2c2-ab71-df9134d1d36d';
const TRACKING = 'GET zibbo-drive/orders/:id';

/**
 * Builds a tracking answer for the given status; more can add or replace delivery fields.
 */
const at = (status: string, more?: object) => ({
  data: { role: 'seller', delivery: { status, packageSize: 'M', feeEur: 4.9, ...more } },
});

const tapButton = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

async function open() {
  const onStatus = jest.fn();
  await signInAs(sandbox, 'sofia');
  await loadAppConfig();
  await render(<ZibboDriveSellerPanel orderId={ORDER} onStatus={onStatus} />, { wrapper: onScreen });
  return onStatus;
}

const push = (orderId: string) =>
  act(async () => emitForegroundPush({ type: 'ZIBBO', kind: 'zibbo_drive_seller', orderId }));

it('hands the order over, and no answer from before that undoes it', async () => {
  await sandbox.answer(TRACKING, at('AWAITING_READY'));
  const onStatus = await open();
  await screen.findByText('Package Medium · —');
  expect(screen.getByText('Corvanta Drive fee: €4.90')).toBeOnTheScreen();

  // The push starts a reload whose answer is held back, so that it arrives after the answer to the
  // tap and is out of date by then.
  const release = await sandbox.hold(TRACKING);
  await push(ORDER);
  await sandbox.answer('POST zibbo-drive/orders/:id/ready', at('SEARCHING'));
  await tapButton('Ready for pickup');
  await screen.findByText('Looking for a courier…');
  await act(async () => {
    await release();
    // The held answer, with a courier, is here before those to later requests.
    await sandbox.requests();
    await sandbox.requests();
  });
  expect(screen.getByText('Looking for a courier…')).toBeOnTheScreen();
  // The parent hears undefined before the first load, then each status once. The late answer adds
  // no fourth call.
  expect(onStatus.mock.calls.flat()).toEqual([undefined, 'AWAITING_READY', 'SEARCHING']);
});

it('calls it no failure when only the answer got lost', async () => {
  await sandbox.answer(TRACKING, at('AWAITING_READY'));
  await open();
  // The step's answer is lost, and the tracking read afterwards shows a courier. That counts as
  // success, so no toast appears.
  await sandbox.lose('POST zibbo-drive/orders/:id/ready');
  await tapButton('Ready for pickup');
  await screen.findByText(/^Courier assigned: Diego/);
  expect(device.toasts).toEqual([]);
});

it('asks before it ships normally, and words a refusal', async () => {
  // Twice, for the first load and for the reload that follows the refused step.
  await sandbox.answer(TRACKING, at('NO_DRIVER'), { times: 2 });
  await sandbox.fail('POST zibbo-drive/orders/:id/fallback', { status: 409, code: 'DRIVE_STATUS_CHANGED' });
  await open();
  await tapButton('Search again');
  await waitFor(() => expect(device.toasts.at(-1)).toBe("Couldn't update the delivery."));
  await settle(sandbox);
  await tapButton('Ship normally');
  // The one request is the earlier search. Shipping normally still waits for its confirmation.
  expect(await sandbox.requests('POST zibbo-drive/orders/:id/fallback')).toHaveLength(1);
});

it('goes when the order has no courier, and hears only of its own order', async () => {
  const onStatus = await open();
  await screen.findByText(/^Courier assigned: Diego/);
  await push('another');
  await sandbox.fail(TRACKING, { status: 404 });
  await push('');
  await waitFor(() => expect(onStatus).toHaveBeenLastCalledWith(undefined));
  // One request from opening and one that failed with 404: the push for another order caused none.
  expect(await sandbox.requests(TRACKING)).toHaveLength(2);
});
