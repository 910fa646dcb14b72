import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { AdsManager } from '@/ads/manager/AdsManager';
import { alertAdsError } from '@/ads/manager/alertAdsError';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { showAlert } from '@/platform/alert';

import { type CampaignDraft, toAd, toAdSet, toCampaign } from './campaignDraft';
import { createStrings } from './createStrings';

/** Creates the campaign, its audience and its ad, and starts it last: only then can it cost anything. */
export function useSubmitCampaign(accountId: string, draft: CampaignDraft) {
  const strings = usePack(createStrings);
  const userId = String(useCurrentUser()?.id ?? '');
  const isFocused = useIsFocused();
  const [sentId, setSentId] = useState<string>();

  // A member who looked elsewhere meanwhile must not come back to a form that would send it again.
  useEffect(() => {
    if (sentId && isFocused) replace(screens.adsCampaign, { campaignId: sentId });
  }, [sentId, isFocused]);

  return useSubmit(async () => {
    const campaignId = await AdsManager.createCampaign(toCampaign(draft, accountId));
    const setId = await AdsManager.createSet(campaignId, toAdSet(draft, strings));
    await AdsManager.createAd(setId, toAd(draft, userId));

    // Without an answer it may be running. Its report tells, and can start it; a new try would start a second one.
    await AdsManager.updateCampaign(campaignId, { status: 'active' }).then(
      () => showAlert({ title: strings.adsSentTitle, message: strings.adsSentText }),
      alertAdsError,
    );
    setSentId(campaignId);
  }, alertAdsError);
}
