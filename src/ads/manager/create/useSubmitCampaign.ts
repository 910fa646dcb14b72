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

  async function send() {
    const campaignId = await AdsManager.createCampaign(toCampaign(draft, accountId));
    const setId = await AdsManager.createSet(campaignId, toAdSet(draft, strings));
    await AdsManager.createAd(setId, toAd(draft, userId));

    // Without an answer it may be running. Its report tells, and can start it; a new try would start a second one.
    await AdsManager.updateCampaign(campaignId, { status: 'active' }).then(
      () => showAlert({ title: strings.adsSentTitle, message: strings.adsSentText }),
      alertAdsError,
    );
    return campaignId;
  }

  return useSubmit(send, {
    what: ['ad', accountId],
    onError: alertAdsError,
    // The form would send it again.
    onDone: (campaignId) => replace(screens.adsCampaign, { campaignId }),
  });
}
