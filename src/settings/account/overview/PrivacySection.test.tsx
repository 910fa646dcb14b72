/*
 * Runs the privacy rows, and once the market row beside them, against a sandboxed server to pin
 * down what a toggle shows while requests are held, lost, dropped or overtaken. Signing in comes
 * before rendering, and settling lets the opening loads finish before a switch is pressed, except
 * where the test is about that very race. Sandbox controls name a request by method and path
 * without the /api prefix, while actAs takes the full path.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { MarketSection } from './MarketSection';
import { PrivacySection } from './PrivacySection';

const sandbox = setUpSandbox();

const show = () => render(<PrivacySection />, { wrapper: onScreen });
const switchOf = (name: string) => screen.getByRole('switch', { name });

// The wanted value is the opposite of the starting one: read receipts start on, so the press sends
// false, and a private account starts off, so it sends true.
it.each([
  ['Read receipts', 'PUT conversation/prefs/read-receipts', false],
  ['Private account', 'PUT user/me/privacy', true],
])(
  'shows the choice of "%s" that was still on its way when the screen was opened again',
  async (name, call, wanted) => {
    await signInAs(sandbox);
    const first = await show();
    await settle(sandbox);
    const isOn = () => switchOf(name).props.accessibilityState.checked;
    expect(isOn()).toBe(!wanted);
    const release = await sandbox.hold(call);
    await fireEvent.press(switchOf(name));
    // Unmounting while the PUT is held throws away all component state, so the second render can
    // only know the choice from the stores kept at module level.
    await first.unmount();

    await show();
    // The server has not answered yet, so this checks the kept choice; the same check after the
    // release covers the saved value.
    expect(isOn()).toBe(wanted);
    await release();
    await settle(sandbox);
    expect(isOn()).toBe(wanted);
  },
);

it('shows whoever comes back to the app what another phone has chosen', async () => {
  await signInAs(sandbox);
  await show();
  await settle(sandbox);
  expect(switchOf('Read receipts')).toBeChecked();
  // The round trip through the background is what makes the screen load again; without it the
  // change made by actAs would go unnoticed.
  await act(async () => device.app.setState('background'));
  await sandbox.actAs('ava', 'PUT', '/api/conversation/prefs/read-receipts', { enabled: false });
  await act(async () => device.app.setState('active'));
  await settle(sandbox);
  expect(switchOf('Read receipts')).not.toBeChecked();
});

it('keeps an account private over an answer that was asked for before', async () => {
  await signInAs(sandbox);
  const answer = await sandbox.holdAnswer('GET user/me');
  await show();
  // The press must wait until the GET is under way, or the answer would not be older than the
  // choice.
  await waitFor(async () => expect(await sandbox.requests('GET user/me')).toHaveLength(1));
  await fireEvent.press(switchOf('Private account'));
  await waitFor(async () =>
    expect(await sandbox.requests('PUT user/me/privacy')).toMatchObject([{ status: 200 }]),
  );
  // The older answer lands after the PUT has succeeded, so merging it unfiltered would turn the
  // switch off again.
  await answer();
  await settle(sandbox);
  expect(switchOf('Private account')).toBeChecked();
});

it('shows an account as public that went so on a line that broke, once the line is back', async () => {
  await sandbox.updateMember('ava', { isPrivate: true });
  await signInAs(sandbox);
  await show();
  await settle(sandbox);
  // A lost PUT still takes effect on the server, and with each GET dropped as well the app cannot
  // find that out until the line is restored.
  await sandbox.lose('PUT user/me/privacy');
  await sandbox.drop('GET user/me', { times: Infinity });
  await fireEvent.press(switchOf('Private account'));
  // Going public asks for confirmation first, so the PUT is sent only after this press.
  device.alerts.press('Make public');
  await waitFor(() => expect(device.toasts).toEqual(['Something went wrong']));
  await sandbox.restore();
  await waitFor(() => expect(switchOf('Private account')).not.toBeChecked(), { timeout: 20_000 });
});

it('shows a switch as the server holds it that was flipped on a line that broke, once the line is back', async () => {
  await signInAs(sandbox);
  await show();
  await settle(sandbox);
  await sandbox.lose('PUT conversation/prefs/read-receipts');
  await sandbox.drop('GET conversation/prefs/read-receipts', { times: Infinity });
  await fireEvent.press(switchOf('Read receipts'));
  // The save got no answer and the load after it failed too, so the control falls back to its last
  // saved value, true, although the server now holds false.
  await waitFor(() => expect(switchOf('Read receipts')).toBeChecked());
  await sandbox.restore();
  await waitFor(() => expect(switchOf('Read receipts')).not.toBeChecked(), { timeout: 20_000 });
});

it('keeps a switch as it was set when the answer says no more than that it is done', async () => {
  await signInAs(sandbox);
  const sections = (
    <>
      <PrivacySection />
      <MarketSection />
    </>
  );
  await render(sections, { wrapper: onScreen });
  await settle(sandbox);
  const switches = ['Read receipts', 'Personalized suggestions', 'Offers from stores you follow'].map(
    switchOf,
  );
  // Comparing with the state before the presses keeps the test independent of each switch's
  // starting value.
  const areOn = () => switches.map((one) => one.props.accessibilityState.checked);
  const before = areOn();
  await sandbox.shorten('PUT *', { times: switches.length });
  for (const one of switches) await fireEvent.press(one);
  await settle(sandbox);
  expect(areOn()).toEqual(before.map((isOn) => !isOn));
});
