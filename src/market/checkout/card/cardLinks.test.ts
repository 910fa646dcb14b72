/*
 * Checks which addresses count as the card checkout page and which as the way back from it.
 */
import { env } from '@/env';

import { isCheckoutPage, isReturnLink } from './cardLinks';

// The configured host must be followed at once by a slash: continued by more letters, or placed
// before an @, it names another host.
it.each([
  [`https://${env.cardCheckoutHost}/pay`, true],
  [`http://${env.cardCheckoutHost}/pay`, false],
  [`https://${env.cardCheckoutHost}.evil.example/pay`, false],
  [`https://${env.cardCheckoutHost}@evil.example/pay`, false],
])('opens %s: %s', (url, expected) => expect(isCheckoutPage(url)).toBe(expected));

// Case is ignored, but the path word has to end after "return".
it.each([
  ['CORVANTA://Stripe/Return?ok=1', true],
  ['https://shop.example/stripe/returns', false],
])('takes %s for the way back: %s', (url, expected) => expect(isReturnLink(url)).toBe(expected));
