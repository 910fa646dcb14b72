import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, waitFor } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { OfflineWalletScreen } from '@/money/balance/wallet/OfflineWalletScreen';
import { navigationRef } from '@/navigation/navigationRef';
import { device } from '@/testing/device';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

const sandbox = setUpSandbox();
const Stack = createNativeStackNavigator();
const Blank = () => null;

it.each([
  ['closed the sheet', () => press('Close')],
  ['moved on', () => navigationRef.dispatch(StackActions.push('Other'))],
])('asks for no payment once the member has %s', async (_how, leave) => {
  await signInAs(sandbox);
  await loadAppConfig();
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Wallet" component={OfflineWalletScreen} />
        <Stack.Screen name="Other" component={Blank} />
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: withStore },
  );
  await settle(sandbox);
  await press('Top up');
  await settle(sandbox);

  const release = await sandbox.hold('POST bank-orders/:kind/quote');
  await press('Bank transfer (SEPA)');
  await act(async () => leave());
  await waitFor(() => expect(screen.queryByTestId('leaving-overlay')).toBeNull());
  await act(async () => release());
  await settle(sandbox);
  expect(device.alerts.open).toEqual([]);
});
