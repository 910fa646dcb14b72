/*
 * Builds the app's return link and recognises return and checkout addresses.
 */
import { env } from '@/env';

export const APP_SCHEME = 'corvanta';

export const RETURN_LINK = `${APP_SCHEME}://stripe/return`;

/**
 * The \b refuses "/stripe/returns" but lets a query follow, as in "/stripe/return?ok=1".
 */
export const isReturnLink = (url: string) => /\/stripe\/return\b/i.test(url);

/**
 * Without a configured host no page passes, so useStripePay reports an error and opens nothing.
 */
export const isCheckoutPage = (url = '') =>
  env.cardCheckoutHost !== '' && url.startsWith(`https://${env.cardCheckoutHost}/`);
