/*
 * Buys by bank transfer in the product sheet, leaves for the list of transfers, lets the money
 * arrive there and comes back to press the pay button again. The order must then read as paid
 * without a request to the pay route. The sheet sits in a real navigation stack, so that leaving
 * and returning run as they do in the app.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, waitFor } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { appLock } from '@/navigation/appLock';
import { goBack } from '@/navigation/navigate';
import { navigationRef } from '@/navigation/navigationRef';
import { screens } from '@/navigation/screens';
import { device } from '@/testing/device';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { ProductSheet } from './ProductSheet';

const sandbox = setUpSandbox();
const Stack = createNativeStackNavigator();

it('sells nothing a second time to who comes back from the list of transfers once the money is there', async () => {
  await signInAs(sandbox);
  await loadAppConfig();
  appLock.send({ type: 'unlocked' });
  // No index is given, so the stack opens on its last route, the shop, with the list of transfers
  // already beneath it.
  const overTheList = { routes: [{ name: screens.bankOrders }, { name: 'Shop' }] };
  await render(
    <NavigationContainer ref={navigationRef} initialState={overTheList}>
      <Stack.Navigator>
        <Stack.Screen name={screens.bankOrders}>{() => null}</Stack.Screen>
        <Stack.Screen name="Shop">
          {() => <ProductSheet id="trend-candle" country="IT" onClose={jest.fn()} onOpenCart={jest.fn()} />}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: withStore },
  );
  await settle(sandbox);
  await press('Buy with Corvanta');
  await settle(sandbox);
  await press(/^Bank transfer/);
  // The transfer goes on only once this alert is confirmed, so it has to be open before 'Continue'
  // is pressed.
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Continue'));
  await settle(sandbox);
  await press('My bank transfers');
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(screens.bankOrders));

  // The money has to arrive while the list is in front. The sheet comes back still offering to
  // pay, and that button is pressed next.
  await sandbox.settle('ava', 'The money arrives');
  await act(async () => goBack());
  await settle(sandbox);
  await press(/^Pay [\d.,]+ /);
  expect(await screen.findByText('Paid!')).toBeOnTheScreen();
  // 'Paid!' alone would also appear after a second payment. The empty list proves that none was
  // sent.
  expect(await sandbox.requests('POST shopify-catalog/orders/:id/pay')).toEqual([]);
});
