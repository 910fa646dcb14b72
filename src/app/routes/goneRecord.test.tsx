/*
 * Opens detail screens on a record id that nobody has, and checks that the member reads that the
 * record is gone rather than that loading failed. The table varies the screen and the name of its
 * id param, while sign-in, rendering and both checks are shared.
 */
import { render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { AiVideoResult } from '@/ai/video/results/AiVideoResult';
import { ProductDetailsScreen } from '@/market/product/details/ProductDetailsScreen';
import { StoreScreen } from '@/market/store/StoreScreen';
import { OrderTrackingScreen } from '@/services/food/orders/OrderTrackingScreen';
import { RideScreen } from '@/services/rides/ride/RideScreen';
import { ProfileHub } from '@/social/profile/hub/ProfileHub';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

const sandbox = setUpSandbox();

it.each<[string, ComponentType, object]>([
  ['product', ProductDetailsScreen, { data: { id: '987654' } }],
  ['store', StoreScreen, { storeId: '987654' }],
  ['profile', ProfileHub, { userId: '987654' }],
  ['ride', RideScreen, { id: '987654' }],
  ['food order', OrderTrackingScreen, { id: '987654' }],
  ['AI video', AiVideoResult, { jobId: '987654' }],
])('says that a %s is gone, and blames no connection', async (_kind, Screen, params) => {
  await signInAs(sandbox);
  await render(<Screen />, { wrapper: onScreenWith(params) });
  await settle(sandbox);
  expect(screen.getByText('No longer available')).toBeOnTheScreen();
  // An absent text is asked for with queryByText, as getByText would throw. It counts only after
  // the sandbox has settled, since a screen still loading shows no error either.
  expect(screen.queryByText(/connection|Couldn't load/)).toBeNull();
});
