import { createAccountStore } from '@/lib/createAccountStore';

import type { SocialCallback } from './parseSocialCallbackUrl';

/** The callback that the page has still to tell the member about. Whoever shows it takes it away. */
export const socialCallback = createAccountStore<SocialCallback | null>(() => null);
