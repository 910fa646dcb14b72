/*
 * Loads the starting draft and the ad account together, then shows the form if there is an account
 * and the card for starting one if not. A reload after the card has done its work runs the same
 * load again, and the form takes over once an account is found.
 */
import { AdsManager } from '@/ads/manager/AdsManager';
import { adsStrings } from '@/ads/manager/adsStrings';
import { StartCard } from '@/ads/manager/home/StartCard';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Loaded } from '@/ui/states/Loaded';

import type { CampaignDraft } from './campaignDraft';
import { CampaignForm } from './CampaignForm';
import { firstDraft } from './firstDraft';

interface Start {
  accountId?: string;
  draft: CampaignDraft;
}

/** Makes a campaign in three steps, and first an ad account where there is none. */
export function CreateCampaignScreen() {
  const strings = usePack(adsStrings);
  const { accountId, promotePost, productId } = useRouteParams(screens.adsCreateCampaign) ?? {};
  const start = useLoad(
    ['new-ad-campaign', accountId, promotePost?.id, productId],
    async (): Promise<Start> => {
      // An account from the route wins and saves the listing. Otherwise the first one listed is
      // used, and an empty list gives undefined. If either promise rejects, the load fails as a
      // whole.
      const [draft, paying] = await Promise.all([
        firstDraft(promotePost, productId),
        accountId ?? AdsManager.accounts().then(([first]) => first?.id),
      ]);
      return { draft, accountId: paying };
    },
  );
  const { data } = start;

  // While loading, data is undefined too, so the screen below also covers waiting and failure.
  if (data?.accountId) return <CampaignForm accountId={data.accountId} initial={data.draft} />;
  return (
    <BrandScreen eyebrow={strings.adsEyebrow} title={strings.adsNewCampaign}>
      <Loaded source={start}>{() => <StartCard onCreated={start.reload} />}</Loaded>
    </BrandScreen>
  );
}
