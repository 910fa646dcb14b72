import { openWebUrl } from '@/core/openWebUrl';
import { env } from '@/env';

/** Whatever the app can't do with a business account is done on the web. */
export const openBusinessBank = () => void openWebUrl(`https://${env.webHost}/bank?mode=business`);
