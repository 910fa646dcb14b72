import { useState } from 'react';

import { AdsManager } from '@/ads/manager/AdsManager';
import { alertAdsError } from '@/ads/manager/alertAdsError';
import { answerOr } from '@/core/sending/answerOr';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { createMaker } from '@/core/sending/createMaker';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { showAlert } from '@/platform/alert';

import { type CampaignDraft, toAd, toAdSet, toCampaign } from './campaignDraft';
import { createStrings } from './createStrings';

interface Sent {
  accountId: string;
  draft: CampaignDraft;
}

/** No campaign can be changed, so a form that was changed after a lost answer makes another. */
const create = async ({ accountId, draft }: Sent) => ({
  id: await AdsManager.createCampaign(toCampaign(draft, accountId)),
});

const newCampaigns = createMaker({
  kind: 'ad-campaign',
  list: async ({ accountId }: Sent) => (await AdsManager.account(accountId))?.campaigns ?? [],
  create,
  edit: (_, sent) => create(sent),
  isIt: ({ name, status }, { draft }) => status === 'draft' && name === draft.name.trim(),
});

/** Creates the campaign, its audience and its ad, and starts it last: only then can it cost anything. */
export function useSubmitCampaign(accountId: string, draft: CampaignDraft) {
  const strings = usePack(createStrings);
  const userId = String(useCurrentUser()?.id ?? '');
  const [make] = useState(newCampaigns.begin);
  /** What an earlier try has made of the same draft. */
  const [made, setMade] = useState<{ draft: CampaignDraft; campaignId: string }>();

  async function addAd(campaignId: string, hasAd: () => Promise<true | undefined>) {
    const createSet = () => AdsManager.createSet(campaignId, toAdSet(draft, strings));
    // An audience without an ad does no harm, so one more may take the place of a lost one.
    const setId = await answerOrRepeat(['ad-set', campaignId], createSet);
    await answerOr(AdsManager.createAd(setId, toAd(draft, userId)), hasAd);
  }

  async function send() {
    const earlier = made?.draft === draft ? made.campaignId : undefined;
    const campaignId = earlier ?? (await make({ accountId, draft })).id;
    setMade({ draft, campaignId });
    const hasAd = async () => (await AdsManager.campaign(campaignId)).ads.length > 0 || undefined;
    if (!earlier || !(await hasAd())) await addAd(campaignId, hasAd);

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
