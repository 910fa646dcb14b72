/*
 * Checks that a row's button stays busy while its request is unanswered, even if the screen was
 * unmounted and rendered anew meanwhile. Each case takes its route from the samples, signs in,
 * opens the list, holds the call and presses through to it. It then leaves, comes back, presses
 * once more and lets the answer go. In the end one row has to be gone, with a single call in the
 * log.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { ScreenNews } from '@/app/push/ScreenNews';
import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { readSampledRoutes } from '@/testing/routeSamples';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { screenOf } from './screenOf';

const sandbox = setUpSandbox();
const samples = readSampledRoutes(require);

interface Row {
  page: string;
  /**
   * Signs in instead of the sample's own member.
   */
  member?: string;
  /** Leads to the list on each visit. */
  way?: (string | RegExp)[];
  /** The row's button, which goes with it. */
  button: string | RegExp;
  /** What it asks. Where an alert is open, its button is pressed. */
  next?: (string | RegExp)[];
  call: string;
}

async function press(name: string | RegExp) {
  // An open alert gets the press before the page does. String turns a RegExp into its text,
  // slashes included, so a step meant for an alert has to be a plain string.
  if (device.alerts.open.length > 0) return act(async () => device.alerts.press(String(name)));
  // A tab wins over a button of the same name. With neither there, getAllByRole throws, which
  // makes waitFor look again.
  const first = await waitFor(
    () => screen.queryAllByRole('tab', { name })[0] ?? screen.getAllByRole('button', { name })[0],
  );
  return fireEvent.press(first!);
}

it.each<Row>([
  { page: 'StaysBookings', button: 'Cancel booking', call: 'POST stays/bookings/:id/cancel' },
  {
    page: 'corvinConnections',
    way: [/^Requests/],
    button: 'Accept',
    call: 'POST corvin/connections/:id/accept',
  },
  {
    page: 'CorvantaBank',
    way: ['More', 'Payees'],
    button: /^Remove/,
    call: 'DELETE bank/beneficiaries/:id',
  },
  { page: 'AiVideoList', button: 'Delete', next: ['Delete'], call: 'DELETE ai-video/jobs/:id' },
  { page: 'VariantList', button: /^Remove/, call: 'DELETE products/variant' },
  {
    page: 'Product',
    button: 'Actions for Stoneware mug',
    next: ['Delete product', 'Confirm'],
    call: 'DELETE products',
  },
  {
    page: 'Comments',
    member: 'hana',
    button: 'More',
    next: [/Delete$/, 'Delete'],
    call: 'DELETE post/:id/comment/:commentId',
  },
])('$page: "$button" is busy until the answer to "$call", also for whoever comes back', async (row) => {
  const { page, way = [], button, next = [], call } = row;
  const { name, member, params } = samples.find((sample) => sample.name === page)!;
  const Screen = screenOf(name);
  const buttons = () => screen.queryAllByRole('button', { name: button });
  async function open() {
    const { unmount } = await render(
      <ScreenNews name={name}>
        <Screen />
      </ScreenNews>,
      { wrapper: onScreenWith(params) },
    );
    for (const step of way) await press(step);
    await screen.findAllByRole('button', { name: button });
    return unmount;
  }

  await signInAs(sandbox, row.member ?? member ?? undefined);
  const leave = await open();
  await settle(sandbox);
  // Counted once the list has settled, since the end compares with it: of three buttons, two have
  // to be left.
  const count = buttons().length;
  // Held before the first press, or the answer could arrive before the busy state is looked at.
  const release = await sandbox.hold(call);
  for (const step of [button, ...next]) await press(step);
  await waitFor(async () => expect(await sandbox.requests(call)).toHaveLength(1));
  // `press` takes the first match, so the first row is the one under way.
  expect(buttons()[0]).toBeBusy();
  await leave();

  await open();
  expect(buttons()[0]).toBeBusy();
  // Must send nothing, which the single call in the log proves at the end.
  await press(button);
  await act(() => release());
  await settle(sandbox);
  expect(buttons()).toHaveLength(count - 1);
  expect(await sandbox.requests(call)).toHaveLength(1);
});
