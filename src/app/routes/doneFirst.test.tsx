/*
 * Checks that an action which someone else has already carried out ends for the member as if their
 * own tap had done it. Each case opens a sampled screen, has the sandbox do the call first, and
 * then taps through to the same call. The back end has to refuse it, while the toasts are just the
 * expected ones and no alert stays open. The screen loads before the sandbox acts, so that it
 * still offers what is already done.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { readSampledRoutes } from '@/testing/routeSamples';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { screenOf } from './screenOf';

const sandbox = setUpSandbox();
const samples = readSampledRoutes(require);

interface Tap {
  page: string;
  /** In this order. Where an alert is open, its button is pressed. */
  press: (string | RegExp)[];
  /** Refused to whoever comes second. */
  call: string;
  /**
   * The exact toasts in their order. Left out, none may appear.
   */
  told?: string[];
  /** Has to be filled in before the last tap. */
  reason?: boolean;
}

// Suggested members come in another order each time, and some ask to be followed, which may be done twice.
beforeEach(() => void jest.spyOn(Math, 'random').mockReturnValue(0.99));

/**
 * Prefers a tab and takes the first match. It throws when there is neither tab nor button, so
 * waitFor can use it to wait for the page.
 */
const tapOn = (name: string | RegExp) =>
  screen.queryAllByRole('tab', { name })[0] ?? screen.getAllByRole('button', { name })[0]!;

/**
 * Settles after each tap, so that an alert or a page part opened by it is there for the next name.
 */
async function press(name: string | RegExp) {
  // With an alert open, the name goes to the alert even if the page has a button called the same.
  // It has to be a string then, as a RegExp would arrive with its slashes.
  if (device.alerts.open.length > 0) await act(async () => device.alerts.press(String(name)));
  else await fireEvent.press(tapOn(name));
  await settle(sandbox);
}

it.each<Tap>([
  {
    page: 'StaysHost',
    press: ['Cancel booking', 'Confirm cancellation'],
    call: 'POST stays/host-bookings/:id/cancel',
    reason: true,
  },
  { page: 'StaysBookings', press: ['Cancel booking'], call: 'POST stays/bookings/:id/cancel' },
  {
    page: 'CorvantaBank',
    press: ['Cards', 'Terminate card', 'Terminate'],
    call: 'DELETE bank/cards/:id',
    told: ['Card terminated.'],
  },
  { page: 'Yourcart', press: [/Save for later$/], call: 'DELETE cart' },
  { page: 'MyOrder', press: ['Received'], call: 'PUT order/received/:id', told: ['Marked as received'] },
  {
    page: 'ShopifyExplore',
    press: ['My Shopify orders', 'Cancel order', 'Cancel order'],
    call: 'POST shopify-catalog/orders/:id/cancel',
  },
  {
    page: 'OrderRefund',
    press: ['Accept the refund', 'Done'],
    call: 'PUT order/refunds/:id',
    told: ['Accepted'],
    reason: true,
  },
  { page: 'FamilyChild', press: ['End the link', 'Confirm'], call: 'POST family/links/:id/end' },
  { page: 'StoreTeam', press: [/^Liam Carter/, 'Remove from team'], call: 'DELETE store-team/:store/:id' },
  { page: 'RelationRequests', press: ['Accept'], call: 'POST relations/requests/:id/accept' },
  { page: 'RelationRequests', press: ['Decline'], call: 'POST relations/requests/:id/decline' },
  {
    page: 'corvinEditExperience',
    press: ['Delete experience'],
    call: 'DELETE corvin/me/experiences/:id',
    told: ['Experience deleted'],
  },
  {
    page: 'corvinConnections',
    press: [/^Requests/, 'Accept'],
    call: 'POST corvin/connections/:id/accept',
  },
  {
    page: 'corvinConnections',
    press: [/^Requests/, 'Decline'],
    call: 'POST corvin/connections/:id/decline',
  },
  { page: 'AiVideoList', press: ['Delete', 'Delete'], call: 'DELETE ai-video/jobs/:id' },
  { page: 'fennikSearch', press: ['Follow'], call: 'POST user/follow/:id' },
])(
  '$page: where another phone has done it first, "$call" is refused, and counts as done',
  async ({ page, press: names, call, told = [], reason }) => {
    const { name, member, params } = samples.find((sample) => sample.name === page)!;
    await signInAs(sandbox, member ?? undefined);
    const Screen = screenOf(name);
    await render(<Screen />, { wrapper: onScreenWith(params) });
    // A screen is loaded at its first use.
    await waitFor(() => tapOn(names[0]!));
    await settle(sandbox);
    // After the page has settled: done sooner, the row might be gone before it can be tapped.
    await sandbox.doFirst(call);
    for (const [index, name] of names.entries()) {
      // The field may only appear through an earlier tap, so it is filled right before the last
      // one: with two names, at index 1. The query throws if it finds no field, so `reason`
      // belongs only where there is one.
      if (reason && index === names.length - 1)
        for (const field of screen.getAllByDisplayValue(''))
          await fireEvent.changeText(field, 'A burst pipe');
      await press(name);
    }
    const [sent] = await sandbox.requests(call);
    // Proves that the call was refused. Without it, a case whose call went through normally could
    // pass on its toasts alone.
    expect(sent?.status).toBeGreaterThanOrEqual(400);
    // Compares the whole list, so an error told next to the expected toast fails too.
    expect(device.toasts).toEqual(told);
    expect(device.alerts.open).toEqual([]);
  },
);
