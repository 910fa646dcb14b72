/*
 * Renders a tracking number with a carrier link and checks which address the device is asked to
 * open.
 */
import { render } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';

import { TrackingNumber } from './TrackingNumber';

it('follows a parcel by a link that was typed without its scheme', async () => {
  const texts = { copy: 'Copy', copied: 'Copied', follow: 'Follow the parcel' };
  await render(<TrackingNumber caption="GLS" number="GL123" url="gls.example/track" texts={texts} />, {
    wrapper: onScreen,
  });
  await press('Follow the parcel');
  // The link went in as gls.example/track, so the https scheme must have been added on the way.
  expect(device.links.opened).toEqual(['https://gls.example/track']);
});
