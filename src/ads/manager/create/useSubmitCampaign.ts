import { isEqual, pick } from 'es-toolkit';
import { useState } from 'react';

import { AdsManager } from '@/ads/manager/AdsManager';
import { alertAdsError } from '@/ads/manager/alertAdsError';
import { isRefusal } from '@/core/http/readFailure';
import { answerOr } from '@/core/sending/answerOr';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { createMaker } from '@/core/sending/createMaker';
import { mayHold } from '@/core/sending/mayHold';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import type { What } from '@/lib/underWay';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { showAlert } from '@/platform/alert';

import { type CampaignDraft, toAd, toAdSet, toCampaign } from './campaignDraft';
import { createStrings } from './createStrings';

interface Sent {
  accountId: string;
  draft: CampaignDraft;
}

/** What belongs to the campaign itself, and not to its audience or its ad. */
const termsOf = (draft: CampaignDraft) => pick(draft, ['name', 'objective', 'budgetType', 'budget', 'days']);

/** No campaign can be changed, so one whose terms were changed after a lost answer makes another. */
const create = async ({ accountId, draft }: Sent) => ({
  id: await AdsManager.createCampaign(toCampaign(draft, accountId)),
});

const newCampaigns = createMaker({
  kind: 'ad-campaign',
  list: async ({ accountId }: Sent) => (await AdsManager.account(accountId))?.campaigns ?? [],
  create,
  edit: (_, sent) => create(sent),
  textOf: ({ accountId, draft }) => [accountId, termsOf(draft)],
  isIt(made, { accountId, draft }) {
    const { name, objective, budgetType, budgetUsdc } = toCampaign(draft, accountId);
    return made.status === 'draft' && mayHold(made, { name, objective, budgetType, budgetUsdc });
  },
});

/** What an earlier try has made. */
interface Made {
  campaignId: string;
  draft: CampaignDraft;
  mayHaveAd: boolean;
}

/** A corrected ad goes into the campaign that waits for it, unless the old one may be there. */
const isFor = (draft: CampaignDraft, made: Made) =>
  made.mayHaveAd ? isEqual(made.draft, draft) : isEqual(termsOf(made.draft), termsOf(draft));

/** Creates the campaign, its audience and its ad, and starts it last: only then can it cost anything. */
export function useSubmitCampaign(accountId: string, draft: CampaignDraft, what: What) {
  const strings = usePack(createStrings);
  const userId = String(useCurrentUser()?.id ?? '');
  const [make] = useState(newCampaigns.begin);
  const [made, setMade] = useTyped<Made | undefined>(what, undefined, 'made');

  async function addAd(campaignId: string, hasAd: () => Promise<true | undefined>) {
    const createSet = () => AdsManager.createSet(campaignId, toAdSet(draft, strings));
    // An audience without an ad does no harm, so one more may take the place of a lost one.
    const setId = await answerOrRepeat(['ad-set', campaignId], createSet);
    await answerOr(AdsManager.createAd(setId, toAd(draft, userId)), hasAd).catch((error: unknown) => {
      setMade({ campaignId, draft, mayHaveAd: !isRefusal(error) });
      throw error;
    });
  }

  async function send() {
    const earlier = made && isFor(draft, made) ? made : undefined;
    const campaignId = earlier?.campaignId ?? (await make({ accountId, draft })).id;
    if (!earlier) setMade({ campaignId, draft, mayHaveAd: false });
    const hasAd = async () => (await AdsManager.campaign(campaignId)).ads.length > 0 || undefined;
    if (!earlier?.mayHaveAd || !(await hasAd())) await addAd(campaignId, hasAd);

    // Without an answer it may be running. Its report tells, and can start it; a new try would start a second one.
    await AdsManager.updateCampaign(campaignId, { status: 'active' }).then(
      () => showAlert({ title: strings.adsSentTitle, message: strings.adsSentText }),
      alertAdsError,
    );
    return campaignId;
  }

  return useSubmit(send, {
    what,
    onError: alertAdsError,
    // The form would send it again.
    onDone: (campaignId) => replace(screens.adsCampaign, { campaignId }),
  });
}
