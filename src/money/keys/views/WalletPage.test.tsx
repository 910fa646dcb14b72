/*
 * Holds two page frames to the same rule: the scroller must leave room for the footer as well as
 * the keyboard.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { onScreen } from '@/testing/onScreen';
import { Text } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { WalletPage } from './WalletPage';

it.each([
  ['a screen', BrandScreen],
  ['a page of the wallet', WalletPage],
] as const)('%s keeps what is typed above its footer, which rides on the keyboard', async (_name, Page) => {
  await render(<Page title="Amount" footer={<Text>Send</Text>} />, { wrapper: onScreen });
  const footer = screen.getByText('Send').parent;
  // Nothing is laid out in a test, so the footer's height of 130 is reported by hand.
  if (footer) await fireEvent(footer, 'layout', { nativeEvent: { layout: { height: 130 } } });
  const [scroller] = screen.container.queryAll(({ type }) => type === 'RCTScrollView');
  expect(scroller?.props.bottomOffset).toBeGreaterThan(130);
});
