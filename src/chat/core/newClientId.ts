import { shortId } from '@/lib/phoneIds';

/** Matches a queued message with its saved form. It is never parsed, and guards nothing. */
export const newClientId = () => `c${shortId()}`;
