import { useEffect } from 'react';

import { quietStorage } from '@/core/storage/quietStorage';

/** The place of the retired referral banner. It only clears away what that banner stored. */
export function ReferralHubBanner() {
  useEffect(() => {
    void quietStorage.remove('CVQ_REFERRAL_BANNER_DISMISSED_AT');
  }, []);
  return null;
}
