import { push } from '@/platform/push';

/** The phone's push token. Without push services it is the empty text, and the member signs in all the same. */
export const getFCMToken = () => push.getToken().catch(() => '');
