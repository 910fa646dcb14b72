/*
 * Runs the campaign settings screen in a navigation container against a sandbox server, and checks
 * what is posted and where the member ends up. Before each test a member is signed in and a form
 * that can be launched is filled in, named "Spring" with a daily budget of 6, so a test only
 * changes what it is about. Several tests count the requests to POST /market/advertise, since that
 * number tells whether a seller would pay for the same campaign twice.
 */
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { Advertise } from '@/core/api/Advertise';
import { DAY_MS } from '@/lib/durations';
import { appLock } from '@/navigation/appLock';
import { navigationRef } from '@/navigation/navigationRef';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { CampaignSettings } from './CampaignSettings';

const sandbox = setUpSandbox();
const Stack = createNativeStackNavigator();

beforeEach(async () => {
  await signInAs(sandbox, 'sofia');
  // The screen stops a seller whose balances are worth nothing. rAVUD counts as one dollar each,
  // so these three come to 500, whatever the price of the two that stand at zero.
  for (const [token, amount] of Object.entries({ rAVUD: 500, vCVQ: 0, USDC: 0 }))
    await sandbox.run('ledger/balance', { username: 'sofia', token, amount });
  appLock.send({ type: 'unlocked' });
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen
          name="CampaignSettings"
          component={CampaignSettings}
          initialParams={{ selectedProducts: ['501'] }}
        />
        <Stack.Screen name="Elsewhere">{() => null}</Stack.Screen>
        <Stack.Screen name="AdvertisStore">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: withStore },
  );
  await fireEvent.changeText(screen.getByLabelText('Name of the campaign'), 'Spring');
  await fireEvent.changeText(screen.getByLabelText('Daily budget'), '6');
});

it('leaves a member where they went while the campaign was launched', async () => {
  // The answer is held back so that the member can leave in the middle of the launch. Waiting for
  // the one request below makes sure that it has gone out before they navigate.
  const release = await sandbox.hold('POST /market/advertise');
  await press('Launch Campaign');
  await waitFor(async () => expect(await sandbox.requests('POST /market/advertise')).toHaveLength(1));

  await act(() => navigationRef.navigate('Elsewhere' as never));
  await act(release);
  await settle(sandbox);
  // The launch has succeeded by now, yet the member stays where they went. Only when they go back
  // to the settings does the screen move on to the store's campaigns.
  expect(navigationRef.getCurrentRoute()?.name).toBe('Elsewhere');
  await act(() => navigationRef.goBack());
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('AdvertisStore'));
});

it('counts a keyword that was typed and not added', async () => {
  // The word is typed but the add button is not pressed, so it sits in the draft's `keyword` and
  // not in `keywords`. It still has to reach the request.
  await fireEvent.changeText(screen.getByLabelText('Choose keywords'), 'cup');
  await press('Launch Campaign');
  await waitFor(async () =>
    expect(await sandbox.requests('POST /market/advertise')).toMatchObject([{ body: { keywords: ['cup'] } }]),
  );
});

it('never sends a daily budget that can mean two amounts', async () => {
  // "1.200" is 1.2 to one reader and 1200 to another, depending on what the point stands for. The
  // form answers with a toast and sends nothing.
  await fireEvent.changeText(screen.getByLabelText('Daily budget'), '1.200');
  await press('Launch Campaign');
  expect(device.toasts).toEqual([expect.stringMatching('two amounts')]);

  // An Arabic-Indic six with a decimal comma has one reading only, and goes out as "6.5" in Latin
  // digits with a point.
  await fireEvent.changeText(screen.getByLabelText('Daily budget'), '٦,5');
  await press('Launch Campaign');
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('AdvertisStore'));
  // The list must match in length too, so this also proves that the press with "1.200" sent no
  // request.
  expect(await sandbox.requests('POST /market/advertise')).toMatchObject([{ body: { budget: '6.5' } }]);
});

it('launches a campaign once, although its answer and the look for it are lost', async () => {
  // Taken before the spy is set, so that the first look at the list still reaches the sandbox. The
  // second look fails and the third brings an empty object. Once these three are used up, the spy
  // calls the real method again.
  const { getAdvertises } = Advertise;
  jest
    .spyOn(Advertise, 'getAdvertises')
    .mockImplementationOnce(getAdvertises)
    .mockRejectedValueOnce(new Error('Network Error'))
    // It tells nothing either.
    .mockResolvedValueOnce({});
  await sandbox.lose('POST /market/advertise');
  // Neither try can tell whether the campaign exists, so both must end in an alert. Posting again
  // at this point could launch it twice.
  for (let tries = 0; tries < 2; tries++) {
    await press('Launch Campaign');
    await waitFor(() => expect(device.alerts.open).toHaveLength(1));
    await act(() => device.alerts.press('OK'));
  }

  // The list answers for real again, so the campaign of the first try can be found, and the member
  // moves on without a second request.
  await press('Launch Campaign');
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('AdvertisStore'));
  expect(await sandbox.requests('POST /market/advertise')).toHaveLength(1);
});

it('launches no second campaign for a seller who left, heard nothing of it and comes back to change it', async () => {
  // Replacing takes the old screen off the stack, unlike navigating away from it. Coming back
  // therefore mounts a new one, and whatever it still knows was kept outside the component.
  const go = (name: string) =>
    act(async () => navigationRef.dispatch(StackActions.replace(name, { selectedProducts: ['501'] })));
  await loseForGood(sandbox, 'POST /market/advertise', 'GET /market/advertise', () =>
    press('Launch Campaign'),
  );
  await go('Elsewhere');
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(() => device.alerts.press('OK'));

  await go('CampaignSettings');
  expect(screen.getByLabelText('Name of the campaign')).toHaveDisplayValue('Spring');
  // The budget goes from 6 to 7, so these are no longer the terms of the first try. That one did
  // go through, and sending the new terms would make a second campaign, so the seller is told of
  // the first instead.
  await fireEvent.changeText(screen.getByLabelText('Daily budget'), '7');
  await press('Launch Campaign');
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/^Your first try went through/)]));
  expect(await sandbox.requests('POST /market/advertise')).toHaveLength(1);
});

it('launches a campaign that never arrived, though another phone has launched one of that name the day after', async () => {
  // Here the request itself is dropped and no campaign is made, while in the tests above only the
  // answer is lost. The sandbox still counts it, which is why two requests are expected at the
  // end.
  await sandbox.drop('POST /market/advertise');
  await press('Launch Campaign');
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(() => device.alerts.press('OK'));
  // The other campaign has the same name and the same budget of 6. Only its date, a day from now,
  // shows that it is not the one this phone tried to launch.
  const createdAt = new Date(Date.now() + DAY_MS).toISOString();
  const other = { id: '99', campaignName: 'Spring', status: 'Active', budget: 6, createdAt };
  jest.spyOn(Advertise, 'getAdvertises').mockResolvedValue([other]);
  await press('Launch Campaign');
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('AdvertisStore'));
  expect(await sandbox.requests('POST /market/advertise')).toHaveLength(2);
});
