import { act, render } from '@testing-library/react-native';

import { ProductDetailsScreen } from '@/market/product/details/ProductDetailsScreen';
import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

const sandbox = setUpSandbox();

it('says of a bid whose answer was lost that it leads already', async () => {
  await signInAs(sandbox);
  await render(<ProductDetailsScreen />, { wrapper: onScreenWith({ data: { id: 510 } }) });
  await settle(sandbox);
  await press('Place bid');
  await sandbox.lose('POST products/:id/auction/bid');
  await press('Confirm bid');
  await settle(sandbox);
  await act(async () => device.alerts.press('OK'));
  await press('Confirm bid');
  expect(device.toasts).toEqual(["You're already the highest bidder."]);
});
