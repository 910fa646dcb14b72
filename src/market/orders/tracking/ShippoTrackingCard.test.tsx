/*
 * Draws the tracking card from prepared answers and compares its texts, then checks momentText,
 * which dates the card's events.
 */
import { render, screen, waitFor } from '@testing-library/react-native';

import { momentText } from '@/i18n/momentText';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';
import { Text } from '@/ui/primitives';

import { ShippoTrackingCard } from './ShippoTrackingCard';

const sandbox = setUpSandbox();
const ROUTE = 'GET shipment/shippo/tracking/:orderId';

const draw = () =>
  render(<ShippoTrackingCard order={{ id: '1' }} fallback={<Text>none</Text>} />, { wrapper: withStore });

/**
 * "soon" is no time, so momentText gives an empty string and the row shows the message alone.
 */
const event = (message: string) => ({ date: 'soon', message });

// Delivered parcels show no expected days, even with `deliveryDays: 2`. Of the five events a to e,
// only the first four are drawn.
it.each([
  [{ status: 'RETURNED', deliveryDays: 2 }, ['Tracking', 'Shipped', 'Expected in about 2 days']],
  [{ status: 'DELIVERED', deliveryDays: 2, carrier: 'DHL' }, ['Tracking', 'Delivered', 'DHL']],
  [
    { status: 'EXCEPTION', trackingNumber: '7' },
    ['Tracking', 'Delivery problem', 'The carrier has not reported any movement yet.'],
  ],
  [
    { status: 'IN_TRANSIT', events: ['a', 'b', 'c', 'd', 'e'].map(event) },
    ['Tracking', 'On its way', 'a', 'b', 'c', 'd'],
  ],
])('says of %j: %j', async (data, texts) => {
  await signInAs(sandbox, 'ava');
  await sandbox.fail(ROUTE, { status: 200, body: { data } });
  await draw();
  await screen.findByText('Tracking');
  // The pattern matches any text that is not empty, so a superfluous row fails the test as much as
  // a missing one or a wrong order.
  expect(screen.getAllByText(/./).map(({ props }) => String(props.children))).toEqual(texts);
});

it('leaves the place to the fallback when no carrier follows the parcel', async () => {
  await signInAs(sandbox, 'ava');
  await draw();
  await waitFor(() => expect(screen.getByText('none')).toBeTruthy());
});

it('writes a time in the app’s language, with Latin digits', () => {
  const noon = '2026-03-05T12:00:00';
  expect(momentText(noon, 'en')).toBe('5 Mar, 12:00');
  expect(momentText(noon, 'cn')).toContain('3月5日');
  // The anchor demands that the Arabic date starts with a Latin 5.
  expect(momentText(noon, 'ar')).toMatch(/^5 مارس/);
  expect(momentText('soon', 'en')).toBe('');
});
