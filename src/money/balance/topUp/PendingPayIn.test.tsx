/*
 * Checks that a pending pay-in drops its exact amount once the card is rendered again past the
 * expiry, while the way to paste a transaction hash stays.
 */
import { render, screen } from '@testing-library/react-native';

import { onScreen } from '@/testing/onScreen';

import { PendingPayIn } from './PendingPayIn';

it('asks for no money once the request has expired, but still takes the hash of what was sent', async () => {
  const intent = { id: '1', amountExact: '25.003171', gatewayAddress: '0x7c4e' };
  const card = (hours: number) => {
    // A negative offset makes an expired request: card(-1) ended one hour ago.
    const expiresAt = new Date(Date.now() + hours * 3_600_000).toISOString();
    return <PendingPayIn intent={{ ...intent, expiresAt }} onChanged={jest.fn()} />;
  };
  await render(card(1), { wrapper: onScreen });
  expect(screen.getByText(/25\.003171/)).toBeVisible();
  // Only the expiry differs from the first render, so nothing else can have removed the amount.
  await screen.rerender(card(-1));
  expect(screen.queryByText(/25\.003171/)).toBeNull();
  expect(screen.getByText('expired')).toBeVisible();
  expect(screen.getByText('Not credited yet? Paste the hash')).toBeVisible();
});
