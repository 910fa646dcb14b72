/*
 * Drives the campaign form against a sandbox and checks both what the member sees and what was
 * really made. The tests of sending sign in, render the form with a draft that is already
 * complete, press Next twice to reach the last step and then send. Faults are prepared before the
 * press that runs into them, and an alert is closed with OK before the form is used again. What
 * was made is read back through AdsManager and not from the form.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { range } from 'es-toolkit';

import { AdsManager } from '@/ads/manager/AdsManager';
import { appLock } from '@/navigation/appLock';
import { navigationRef } from '@/navigation/navigationRef';
import { device } from '@/testing/device';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { EMPTY_DRAFT, toCampaign } from './campaignDraft';
import { CampaignForm } from './CampaignForm';
import { firstDraft } from './firstDraft';

const sandbox = setUpSandbox();
const Stack = createNativeStackNavigator();

const media = [{ url: 'https://example.com/a.jpg', mimetype: 'image/jpeg' }];
/**
 * Complete enough that Next and sending pass without typing. Amounts are text here, as in the
 * form: '10' ends up as a budgetUsdc of 10.
 */
const draft = { ...EMPTY_DRAFT, name: 'Spring', budget: '10', bid: '2', media };

it.each([
  ['at once', false],
  ['with the next try, where it could not be looked for', true],
])('makes one campaign with one ad, whichever answers get lost: %s', async (_when, isBlind) => {
  await signInAs(sandbox, 'sofia');
  await render(<CampaignForm accountId="1" initial={draft} />, { wrapper: onScreen });
  await press('Next');
  await press('Next');
  // All three creating calls lose their answers, so the form cannot learn from an answer what was
  // made.
  for (const call of ['POST ads/me/campaigns', 'POST ads/me/campaigns/:id/sets', 'POST ads/me/sets/:id/ads'])
    await sandbox.lose(call);
  if (isBlind) {
    // The look-up fails once as well, so the first try ends in an error and the second has to find
    // what the first one made.
    await sandbox.fail('GET ads/me/campaigns/:id', { times: 1 });
    await press('Send for review');
    await waitFor(() => expect(device.alerts.open).toMatchObject([{ title: 'Error' }]));
    await act(async () => device.alerts.press('OK'));
  }
  await press('Send for review');
  await waitFor(() => expect(device.alerts.open).toMatchObject([{ title: 'Sent for review' }]));

  const account = await AdsManager.account('1');
  const made = account?.campaigns.filter(({ name }) => name === 'Spring') ?? [];
  // toMatchObject compares the length of an array too, so this allows exactly one campaign of that
  // name.
  expect(made).toMatchObject([{ status: 'active' }]);
  expect((await AdsManager.campaign(made[0]?.id ?? '')).ads).toHaveLength(1);
});

it('starts no campaign that another phone is making for more money', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<CampaignForm accountId="1" initial={draft} />, { wrapper: onScreen });
  await press('Next');
  await press('Next');
  await sandbox.drop('POST ads/me/campaigns');
  await press('Send for review');
  await waitFor(() => expect(device.alerts.open).toMatchObject([{ title: 'Error' }]));
  await act(async () => device.alerts.press('OK'));
  // Same name and account, but 500 instead of 10: a form that looked for its lost campaign by name
  // alone would take this one.
  await AdsManager.createCampaign(toCampaign({ ...draft, budget: '500' }, '1'));
  await press('Send for review');
  await waitFor(() => expect(device.alerts.open).toMatchObject([{ title: 'Sent for review' }]));
  const made = (await AdsManager.account('1'))?.campaigns.filter(({ name }) => name === 'Spring');
  // The other phone's campaign stays a draft, since sending starts just the one with this form's
  // budget.
  expect(made).toMatchObject([
    { status: 'active', budgetUsdc: 10 },
    { status: 'draft', budgetUsdc: 500 },
  ]);
});

it.each([
  ['at once', false],
  ['after the member had left', true],
])('puts a corrected ad into the campaign that waits for it: %s', async (_when, isLeft) => {
  // The headline and the send button are on the third step, so a fresh form has to be led there
  // again.
  async function open() {
    await render(<CampaignForm accountId="1" initial={draft} />, { wrapper: onScreen });
    await press('Next');
    await press('Next');
  }
  await signInAs(sandbox, 'sofia');
  await open();
  // Campaign and set are made by then; only the ad is refused, which leaves a campaign waiting
  // without one.
  await sandbox.fail('POST ads/me/sets/:id/ads', { status: 400, code: 'Not in capitals' });
  await fireEvent.changeText(screen.getByLabelText('Headline'), 'CUPS');
  await press('Send for review');
  await waitFor(() => expect(device.alerts.open).toMatchObject([{ message: 'Not in capitals' }]));
  await act(async () => device.alerts.press('OK'));
  if (isLeft) {
    // Unmounting drops the form's own state, so the waiting campaign must be remembered outside
    // it.
    await screen.unmount();
    await open();
  }
  await fireEvent.changeText(screen.getByLabelText('Headline'), 'Cups');
  await press('Send for review');
  await waitFor(() => expect(device.alerts.open).toMatchObject([{ title: 'Sent for review' }]));

  const made = (await AdsManager.account('1'))?.campaigns.filter(({ name }) => name === 'Spring') ?? [];
  expect(made).toMatchObject([{ status: 'active' }]);
  expect((await AdsManager.campaign(made[0]?.id ?? '')).ads).toMatchObject([{ headline: 'Cups' }]);
});

it('gives back a campaign that failed after the member had left', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<CampaignForm accountId="1" initial={draft} />, { wrapper: onScreen });
  await fireEvent.changeText(screen.getByLabelText('Campaign name'), 'Summer');
  await press('Next');
  await press('Next');
  const fail = await sandbox.stall('POST ads/me/campaigns');
  await press('Send for review');
  // The call must be under way before the form goes, or there would be nothing left to fail.
  await waitFor(async () => expect(await sandbox.requests('POST ads/me/campaigns')).toHaveLength(1));
  await screen.unmount();
  await fail();
  await waitFor(() => expect(device.alerts.open).toMatchObject([{ title: 'Error' }]));
  await render(<CampaignForm accountId="1" initial={draft} />, { wrapper: onScreen });
  // The typed name comes back, and not the 'Spring' of the initial draft.
  expect(screen.getByLabelText('Campaign name')).toHaveDisplayValue('Summer');
});

it('gives way to the report when the member comes back to a form that was sent meanwhile', async () => {
  await signInAs(sandbox, 'sofia');
  appLock.send({ type: 'unlocked' });
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="AdsCreateCampaign">
          {() => <CampaignForm accountId="1" initial={draft} />}
        </Stack.Screen>
        <Stack.Screen name="Elsewhere">{() => null}</Stack.Screen>
        <Stack.Screen name="AdsCampaign">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: withStore },
  );
  // Holding the call that changes the campaign's status keeps the sending open while the member
  // walks away.
  const release = await sandbox.hold('PATCH ads/me/campaigns/:id');
  await press('Next');
  await press('Next');
  await press('Send for review');
  await waitFor(async () => expect(await sandbox.requests('PATCH ads/me/campaigns/:id')).toHaveLength(1));

  await act(() => navigationRef.navigate('Elsewhere' as never));
  await act(release);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  // The sending is over by now, yet it must not pull the member away from where they are; the form
  // gives way only once it is back in front.
  expect(navigationRef.getCurrentRoute()?.name).toBe('Elsewhere');
  await act(() => navigationRef.goBack());
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('AdsCampaign'));
});

it('blames the line, and not the files, for an upload that broke off', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<CampaignForm accountId="1" initial={draft} />, { wrapper: onScreen });
  await press('Next');
  await press('Next');
  const UPLOAD = 'PUT conversation/file-upload';
  // A dropped line and a 429 say nothing about the file, so both point at the connection; a 413 is
  // about its size and blames the files. One form goes through all three, so each alert is closed
  // before the next round.
  for (const [spoil, message] of [
    [() => sandbox.drop(UPLOAD), /^Check your connection/],
    [() => sandbox.fail(UPLOAD, { status: 429 }), /^Check your connection/],
    [() => sandbox.fail(UPLOAD, { status: 413 }), /^The files could not be used/],
  ] as const) {
    await spoil();
    device.pickers.choose('a.jpg');
    await press('Choose pictures or videos');
    await waitFor(() =>
      expect(device.alerts.open).toMatchObject([{ message: expect.stringMatching(message) }]),
    );
    await act(async () => device.alerts.press('OK'));
  }
});

it('begins the ad of a product with its name and its still picture', async () => {
  await signInAs(sandbox, 'sofia');
  expect(await firstDraft(undefined, '501')).toMatchObject({
    headline: 'Stoneware mug',
    media: [{ url: expect.not.stringMatching(/mp4$/) }],
    destination: '501',
  });
});

it('leads to no store that buyers cannot see', async () => {
  await sandbox.actAs('sofia', 'PUT', '/market/stores/1/close');
  await signInAs(sandbox, 'sofia');
  await render(<CampaignForm accountId="1" initial={draft} />, { wrapper: onScreen });
  await press('Next');
  await press('Next');
  await fireEvent.press(screen.getByText('My store'));
  await fireEvent.press(await screen.findByText('Choose a store'));
  // Waiting for a store that is still open shows that the list has arrived; before that, the
  // missing name below would prove nothing.
  await screen.findByText('Casa Luce');
  expect(screen.queryByText('Terra Ceramics')).toBeNull();
});

it('leads to any product of a large shop, however old it is, also once the line has broken', async () => {
  hurryIntervals();
  await signInAs(sandbox, 'sofia');
  await render(<CampaignForm accountId="1" initial={draft} />, { wrapper: onScreen });
  await press('Next');
  await press('Next');
  // range leaves out its end: page(1, 51) holds the ids 1 to 50, and page(101, 103) just 101 and
  // 102.
  const page = (from: number, to: number) => ({
    items: range(from, to).map((id) => ({ id, name: `Cup ${id}` })),
  });
  const PRODUCTS = 'GET products/seller/filter';
  await sandbox.answer(PRODUCTS, page(1, 51));
  // The request after the first page fails once, so the later pages arrive only if the list asks
  // again.
  await sandbox.fail(PRODUCTS, { status: 503 });
  for (const answer of [page(51, 101), page(101, 103)]) await sandbox.answer(PRODUCTS, answer);
  await fireEvent.press(screen.getByText('A product'));
  await fireEvent.press(await screen.findByText('Choose a product'));
  // 102 is on the last page, so it is found only when all three have been read.
  await fireEvent.changeText(await screen.findByPlaceholderText('Search'), 'Cup 102');
  await fireEvent.press(await screen.findByText('Cup 102'));
  await screen.findByRole('button', { name: 'Choose a product, Cup 102' });
});
