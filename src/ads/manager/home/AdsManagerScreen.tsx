/*
 * Loads the member's ad account with its campaigns and shows them, or an offer to create an
 * account when there is none. One load feeds the whole page, and it runs again on return to the
 * screen, after a top-up and after an account was created. A post passed in the route is carried
 * on to the campaign form, by itself once an account is known, and also by the button.
 */
import { useEffect, useEffectEvent, useRef } from 'react';

import { adsStrings } from '@/ads/manager/adsStrings';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useRouteParams } from '@/navigation/useRouteParams';
import { toldOnPage } from '@/ui/list/useRefreshControl';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Loaded } from '@/ui/states/Loaded';
import { Outdated } from '@/ui/states/Outdated';

import { AccountCard } from './AccountCard';
import { CampaignList } from './CampaignList';
import { fetchAdsHome } from './fetchAdsHome';
import { StartCard } from './StartCard';

export function AdsManagerScreen() {
  const strings = usePack(adsStrings);
  const promotePost = useRouteParams(screens.adsManager)?.promotePost;
  const isWatched = useIsWatched();
  const home = useLoad(['ads-home'], fetchAdsHome);
  // A ref, as nothing on the page depends on it. It lasts as long as the screen is mounted.
  const hasForwarded = useRef(false);
  const accountId = home.data?.account?.id;
  useOnReturn(isWatched, home.reload);

  /** The new balance shows also when it cannot be loaded again. */
  function topUp(amountUsdc: number) {
    // With 100 on the account, 50 shows 150 before the reload answers; 0 changes nothing and just
    // reloads.
    home.update((now) =>
      now.account
        ? { ...now, account: { ...now.account, balanceUsdc: now.account.balanceUsdc + amountUsdc } }
        : now,
    );
    // Returned, so that the sheet can wait for the reload before it ends its check.
    return home.reload();
  }

  const createCampaign = () => navigate(screens.adsCreateCampaign, { accountId, promotePost });

  const forwardPost = useEffectEvent(() => {
    // Set before leaving: coming back makes isWatched true again, and the form would open a second
    // time.
    if (!promotePost || hasForwarded.current) return;
    hasForwarded.current = true;
    createCampaign();
  });
  useEffect(() => {
    // Without an account there is nothing to create a campaign in, so the post waits until
    // StartCard has made one.
    if (accountId && isWatched) forwardPost();
  }, [accountId, isWatched]);

  return (
    <BrandScreen
      eyebrow={strings.adsEyebrow}
      title={strings.adsTitle}
      refresh={toldOnPage(home)}
      contentStyle={{ gap: 16 }}
    >
      <Outdated source={home} />
      <Loaded source={home}>
        {({ account, campaigns, treasuryAddress }) =>
          account ? (
            <>
              <AccountCard
                account={account}
                treasuryAddress={treasuryAddress}
                onCreateCampaign={createCampaign}
                onDeposit={topUp}
              />
              <CampaignList campaigns={campaigns} />
            </>
          ) : (
            <StartCard onCreated={home.reload} />
          )
        }
      </Loaded>
    </BrandScreen>
  );
}
