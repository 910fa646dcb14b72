import { push } from '@/platform/push';

/** A phone that cannot get pushes still signs in, with the empty text. */
export const getFCMToken = () => push.getToken().catch(() => '');
