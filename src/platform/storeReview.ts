import * as NativeReview from 'expo-store-review';

import { env } from '@/env';

import { deviceInfo } from './deviceInfo';
import { links } from './links';

export const storeReview = {
  /** Answers whether the store took the request; it decides by itself whether to show its sheet. */
  async request(): Promise<boolean> {
    if (!(await NativeReview.isAvailableAsync())) return false;
    await NativeReview.requestReview();
    return true;
  },

  /** The page in the store app, else the web listing. */
  openStorePage: (): Promise<void> =>
    links
      .open(`market://details?id=${deviceInfo.packageId}`)
      .catch(() => links.open(`${env.storeListingUrl}?id=${deviceInfo.packageId}`)),
};
