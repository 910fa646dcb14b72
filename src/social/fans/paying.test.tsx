/*
 * Renders the paying and creator components against a sandbox server and presses their buttons as
 * a member would. The tests disturb single requests, whose answers get lost, dropped, held or
 * garbled, or change the data from another account or past the screen. They then check what is
 * shown and, where money or a setting is at stake, how many requests went out. Changes made past
 * the screen reach it through `notifyFansChanged`, a new load or a return to the app.
 */
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { notifyAccountChange } from '@/lib/accountChange';
import { Paywall } from '@/social/post/card/PostNotices';
import { fetchPost } from '@/social/post/fetchPost';
import type { Post } from '@/social/post/Post';
import { useShownPost } from '@/social/post/postChanges';
import { device } from '@/testing/device';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { AccessSheet } from './AccessSheet';
import { CreatorBox } from './box/CreatorBox';
import { Creator } from './creator/Creator';
import { OfferCard } from './creator/OfferCard';
import type { CreatorOffer } from './CreatorProfile';
import { Fans } from './Fans';
import { notifyFansChanged } from './fansCache';
import { LockedMedia } from './LockedMedia';
import { FansScreen } from './screen/FansScreen';
import { useFansCreatorActive } from './useFansCreatorActive';

const sandbox = setUpSandbox();

beforeEach(async () => {
  await signInAs(sandbox, 'ava');
  await loadAppConfig();
});

test('a price that was raised since the post was loaded is shown before it is paid', async () => {
  await render(<LockedMedia postId="471" lock={{ locked: true, access: 'ppv', priceEur: 1 }} />, {
    wrapper: onScreen,
  });
  await press('Unlock');
  await press('Pay with rAVUD');
  await screen.findByText('3.99 €');
  // A payment sent by the first press would have arrived by now, so the empty list means that none
  // was sent.
  await settle(sandbox);
  expect(await sandbox.requests('POST fans/posts/:id/unlock')).toEqual([]);
  await press('Pay with rAVUD');
  await screen.findByRole('button', { name: 'Done' });
  expect(await sandbox.requests('POST fans/posts/:id/unlock')).toHaveLength(1);
});

describe('a locked post opens where it stands', () => {
  const Shown = ({ post }: { post: Post }) => <Paywall post={useShownPost(post)} />;
  const offer = () => screen.queryByText('Unlock for 3.99 €');
  beforeEach(async () => {
    await render(<Shown post={(await fetchPost('471'))!} />, { wrapper: onScreen });
    expect(offer()).toBeOnTheScreen();
  });

  test('once its creator is subscribed to', async () => {
    await Fans.subscribe('7', 1, 'rAVUD', 'first');
    // The call above went past the components, so the change must be announced here for the card
    // to look again.
    await act(async () => notifyFansChanged());
    await waitFor(() => expect(offer()).not.toBeOnTheScreen());
  });

  test('once it is free, and nothing is paid for it', async () => {
    await press('Unlock');
    // The creator takes the lock off while the pay sheet still shows the old price; the check
    // before paying then finds the post open and ends the sheet.
    await sandbox.actAs('kenji', 'POST', '/api/fans/posts/471/lock', {});
    await press('Pay with rAVUD');
    await screen.findByText('Unlocked');
    await press('Done');
    await waitFor(() => expect(offer()).not.toBeOnTheScreen());
    expect(await sandbox.requests('POST fans/posts/:id/unlock')).toEqual([]);
  });

  test('once it is loaded anew and free, also if it was looked at while it was locked', async () => {
    // The look started here finds the post still locked; that finding must not cover the free post
    // loaded afterwards.
    await act(async () => notifyFansChanged());
    await settle(sandbox);
    await sandbox.actAs('kenji', 'POST', '/api/fans/posts/471/lock', {});
    await screen.rerender(<Shown post={(await fetchPost('471'))!} />);
    expect(offer()).not.toBeOnTheScreen();
  });
});

// The sheet gets no lock, as if the page had loaded a free post, while the server holds a price.
// No option is named "nothing", so the first row presses Save before the post has been read. The
// second row chooses an option before the read and saves after it, and that choice must win over
// what was read.
test.each([
  { choice: 'nothing', access: 'ppv' },
  { choice: 'Subscribers only', access: 'subscribers' },
])(
  'a post that another phone has locked since the page loaded keeps that, unless they choose: $choice',
  async ({ choice, access }) => {
    await signInAs(sandbox, 'kenji');
    const release = await sandbox.holdAnswer('GET post/:id');
    await render(<AccessSheet visible postId="471" onPick={jest.fn()} onClose={jest.fn()} />, {
      wrapper: onScreen,
    });
    const radio = screen.queryByRole('radio', { name: choice });
    if (radio) await fireEvent.press(radio);
    else await press('Save');
    await release();
    await settle(sandbox);
    if (radio) await press('Save');
    await settle(sandbox);
    expect((await fetchPost('471'))?.fanLock).toMatchObject({ access });
  },
);

test('a locked post that cannot be read is not opened to everybody by "Save"', async () => {
  await signInAs(sandbox, 'kenji');
  // Read before the answers are cut short, so that the sheet opens with the true lock.
  const lock = (await fetchPost('471'))?.fanLock;
  await sandbox.shorten('GET post/:id', { times: 2 });
  await render(<AccessSheet visible postId="471" lock={lock} onPick={jest.fn()} onClose={jest.fn()} />, {
    wrapper: onScreen,
  });
  await settle(sandbox);
  await press('Save');
  await settle(sandbox);
  expect(await sandbox.requests('POST fans/posts/:id/lock')).toEqual([]);
  expect((await fetchPost('471'))?.fanLock).toMatchObject({ access: 'ppv', priceEur: 3.99 });
});

test('no second plan is offered after a subscription whose answer was lost', async () => {
  await render(<CreatorBox userId="7" name="Kenji" mine={false} />, { wrapper: onScreen });
  await screen.findByText('1 month');
  await press(/^1 month/);
  await sandbox.lose('POST fans/creators/:id/subscribe');
  await press('Pay with rAVUD');
  // The text may stand behind an open sheet or alert, where the query would otherwise skip it.
  await screen.findByText(/Subscribed until/, { includeHiddenElements: true });
  expect(device.alerts.open).toHaveLength(1);
  await act(async () => device.alerts.press('OK'));
  await press(/vCVQ/);
  await press('Pay with vCVQ');
  // The check before paying finds the subscription and ends the sheet, though another token was
  // chosen; the count below stays at one.
  await screen.findByRole('button', { name: 'Done' });
  expect(await sandbox.requests('POST fans/creators/:id/subscribe')).toHaveLength(1);
});

test('a plan that has just stopped taking vCVQ is not paid in it', async () => {
  await render(<CreatorBox userId="7" name="Kenji" mine={false} />, { wrapper: onScreen });
  await screen.findByText('1 month');
  await press(/^1 month/);
  await press(/^vCVQ/);
  const { plans, ...card } = await Fans.card('7');
  const data = { ...card, plans: plans.map((plan) => ({ ...plan, vCVQ: null })) };
  await sandbox.answer('GET fans/creators/:id', { data });
  await press('Pay with vCVQ');
  await screen.findByText(/^The price has changed/);
  // No chip was pressed: the sheet went back to rAVUD by itself when the new price came.
  await press('Pay with rAVUD');
  await screen.findByRole('button', { name: 'Done' });
  // The array must match in length too, so the stopped press in vCVQ has sent nothing.
  expect(await sandbox.requests('POST fans/creators/:id/subscribe')).toMatchObject([
    { body: { token: 'rAVUD' } },
  ]);
});

test('a creator can be subscribed to also after one failed look', async () => {
  hurryIntervals();
  await sandbox.drop('GET fans/creators/:id');
  await render(<CreatorBox userId="7" name="Kenji" mine={false} />, { wrapper: onScreen });
  await screen.findByText('1 month');
});

test('a creator is known as one also after one failed look', async () => {
  hurryIntervals();
  await signInAs(sandbox, 'kenji');
  await sandbox.drop('GET fans/me/creator');
  const { result } = await renderHook(() => useFansCreatorActive(), { wrapper: onScreen });
  await waitFor(() => expect(result.current).toBe(true));

  // Drops the creator record that the first half has read; with it still cached, the screen might
  // not meet the dropped request below.
  notifyAccountChange();
  await sandbox.drop('GET fans/me/creator');
  await render(<Creator />, { wrapper: onScreen });
  await screen.findByText('Active subscribers');
});

test('a creator knows their earnings also after one failed look', async () => {
  hurryIntervals();
  await signInAs(sandbox, 'kenji');
  await sandbox.fail('GET fans/me/earnings', { status: 503 });
  await render(<Creator />, { wrapper: onScreen });
  await screen.findByText('Active subscribers');
  // The dots stand where a figure is not known yet, so their going shows that the earnings were
  // read after all.
  await waitFor(() => expect(screen.queryByText('…')).not.toBeOnTheScreen());
});

test('a renewal whose answer was lost stands the same on every screen', async () => {
  await render(
    <>
      <CreatorBox userId="4" name="Maya" mine={false} />
      <FansScreen />
    </>,
    { wrapper: onScreen },
  );
  await settle(sandbox);
  await press('Turn off auto-renew');
  await screen.findByText(/^Ends on/);
  // The server turns the renewal on and the answer is lost; the screens must show it as on,
  // without an error toast.
  await sandbox.lose('POST fans/creators/:id/auto-renew');
  await press('Turn on auto-renew');
  await screen.findByText(/^Renews on/);
  await screen.findByRole('button', { name: 'Turn off auto-renew' });
  expect(device.toasts).toEqual([]);

  // Here the change is not confirmed, so one toast tells of the failure and the old state stays on
  // the screen.
  await sandbox.garble('POST fans/creators/:id/auto-renew');
  await press('Turn off auto-renew');
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await settle(sandbox);
  expect(screen.getByText(/^Renews on/)).toBeOnTheScreen();
  // One request for each press so far: off, on, and the garbled off. None was repeated by itself.
  expect(await sandbox.requests('POST fans/creators/:id/auto-renew')).toHaveLength(3);

  // The list cannot be read again, and still tells what holds.
  await sandbox.fail('GET fans/me/subscriptions');
  await press('Cancel renewal');
  await screen.findByText(/^Ends on/);
  await screen.findByText('Something went wrong, try again.');
  await settle(sandbox);
});

test('a subscription that ended while its list was open is called expired once its renewal is refused', async () => {
  await signInAs(sandbox, 'chloe');
  await render(<FansScreen />, { wrapper: onScreen });
  await screen.findByText(/^Ends on/);
  // Seven days in milliseconds, enough to end the subscription while the list still shows it.
  await sandbox.passTime(7 * 86_400_000);
  await press('Renew');
  await waitFor(() => expect(screen.getAllByRole('button', { name: 'Subscribe again' })).toHaveLength(2));
  expect(device.toasts).toEqual(['Expired']);
});

test('whoever comes back to the app reads what another phone has made of a renewal, and the price of today', async () => {
  await render(
    <>
      <CreatorBox userId="4" name="Maya" mine={false} />
      <FansScreen />
    </>,
    { wrapper: onScreen },
  );
  await screen.findByText(/^Renews on .* 4\.99 €/);
  await act(async () => device.app.setState('background'));
  // On a bad line, the one that they have still stands there.
  const answer = await sandbox.stall('GET fans/creators/:id');
  // Coming back starts a new read of the card, which stalls here; the text already shown must
  // outlast it.
  await act(async () => device.app.setState('active'));
  await act(answer);
  await settle(sandbox);
  await screen.findByText(/^Renews on .* 4\.99 €/);
  await act(async () => device.app.setState('background'));
  // Made in the background and not announced, so the return to the app is what has to bring it to
  // the screen.
  await Fans.autoRenew('4', false);
  const offer = { priceEur: 19.99, discount3: 0, discount6: 0, discount12: 0 };
  await sandbox.actAs('maya', 'PUT', '/api/fans/me/creator', offer);
  await act(async () => device.app.setState('active'));
  await screen.findByText(/^Ends on .* 19\.99 €/);
  await screen.findByRole('button', { name: 'Turn on auto-renew' });
  await settle(sandbox);
});

test('a new welcome whose answer was lost is saved, and leaves the price as another phone has set it', async () => {
  await signInAs(sandbox, 'kenji');
  const creator = (await Fans.me())!;
  await render(<OfferCard creator={creator} onSaved={async () => undefined} />, { wrapper: onScreen });
  await Fans.update({ ...creator, priceEur: 12 } as CreatorOffer);
  await fireEvent.changeText(screen.getByPlaceholderText(/welcome/i), 'Hello!');
  // An answer without a price sets none.
  await sandbox.answer('GET fans/me/creator', {});
  await press('Save');
  await settle(sandbox);
  // The first Save stopped before the update, so the price of 12 stands.
  expect(await Fans.me()).toMatchObject({ priceEur: 12 });
  await sandbox.lose('PUT fans/me/creator');
  await press('Save');
  // The update arrived though its answer was lost; the form finds its values in a new read of the
  // record and calls them saved.
  await screen.findByText(/^Saved/);
  expect(await Fans.me()).toMatchObject({ priceEur: 12, welcomeMessage: 'Hello!' });
  await settle(sandbox);
});

test('a welcome that could not be saved after its author had left is there again', async () => {
  await signInAs(sandbox, 'kenji');
  const creator = (await Fans.me())!;
  const open = () =>
    render(<OfferCard creator={creator} onSaved={async () => undefined} />, { wrapper: onScreen });
  const { unmount } = await open();
  await fireEvent.changeText(screen.getByPlaceholderText(/welcome/i), 'Hello!');
  // The refusal is set up first and then held back, so that it arrives after the form is gone.
  await sandbox.fail('PUT fans/me/creator', { status: 403 });
  const release = await sandbox.hold('PUT fans/me/creator');
  await press('Save');
  await unmount();
  await act(() => release());
  await settle(sandbox);

  await open();
  // `useOfferForm` clears the edits after a successful save alone, so the next form for this
  // record finds the text again.
  expect(screen.getByDisplayValue('Hello!')).toBeOnTheScreen();
});
