/*
 * Loads the report of one campaign for the last 7, 30 or 90 days and shows its results, its budget
 * with a switch, and its ads. Two sources meet here: the loaded report, and campaignChanges, which
 * holds switches that the report may not know yet. The title, the pill and the budget card use the
 * merged campaign, the results and the ads the loaded data. After a switch of the campaign or of
 * an ad, the report for the span now chosen is loaded again.
 */
import { useLayoutEffect, useRef, useState } from 'react';

import type { AdCampaign } from '@/ads/manager/AdCampaign';
import { AdsManager } from '@/ads/manager/AdsManager';
import { adsStrings } from '@/ads/manager/adsStrings';
import { alertAdsError } from '@/ads/manager/alertAdsError';
import { campaignChanges } from '@/ads/manager/campaignChanges';
import { StatusPill } from '@/ads/manager/StatusPill';
import { usdc } from '@/ads/manager/usdc';
import { usePack } from '@/i18n/usePack';
import { useChanged } from '@/lib/useChanged';
import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad, withFields } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useSubmit } from '@/lib/useSubmit';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { toldOnPage } from '@/ui/list/useRefreshControl';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Loaded } from '@/ui/states/Loaded';
import { Notice } from '@/ui/states/Notice';
import { Outdated } from '@/ui/states/Outdated';
import { Typography } from '@/ui/text/Typography';

import { CampaignAdCard } from './CampaignAdCard';
import { ResultsCard } from './ResultsCard';

const WINDOWS = [7, 30, 90];
/**
 * A campaign in one of these states can no longer be switched, so its button is left out.
 */
const ENDED = new Set(['completed', 'archived']);

/** What a campaign has brought, and the switches for it and its ads. */
export function CampaignDetailScreen() {
  const strings = usePack(adsStrings);
  const { campaignId } = useRouteParams(screens.adsCampaign);
  const [days, setDays] = useState(7);
  // The days are part of the key, so each span is a load of its own and choosing another starts
  // one.
  const report = useLoad(['ad-campaign', campaignId, days], async () => {
    // Keep this ahead of the request, and the call of hear behind it: a switch can be made while
    // the answer is on its way.
    const hear = campaignChanges.ask();
    const answer = await AdsManager.campaign(campaignId, days);
    hear([answer.campaign]);
    return answer;
  });
  useOnReturn(useIsWatched(), report.reload);

  // A switch may answer after the member has chosen another span.
  const reloadShown = useRef(report.reload);
  // Without a dependency list it runs after every render, so the ref holds the reload of the span
  // on screen.
  useLayoutEffect(() => void (reloadShown.current = report.reload));
  // Looks the reload up when it is called. Passed directly, a switch pressed at 7 days would
  // reload those even when 30 are shown by then.
  const onChange = () => reloadShown.current();

  // Another span shows in place of the one before, once it is there.
  const data = useLastPresent(report.data);
  // True while the chosen span has no answer. The older numbers are dimmed then, as they belong to
  // another span.
  const isAwaited = report.data === undefined;
  const source = withFields(report, { data });
  // Undefined until the first report is there. The title falls back to the general word then, and
  // the eyebrow is left out so that it does not stand there twice.
  const campaign = useChanged(campaignChanges, data?.campaign);

  return (
    <BrandScreen
      eyebrow={campaign && strings.adsCampaign}
      title={campaign?.name ?? strings.adsCampaign}
      right={campaign && <StatusPill status={campaign.status} />}
      refresh={toldOnPage(report)}
      contentStyle={{ gap: 16 }}
    >
      <BrandSegmented
        options={WINDOWS.map((value) => ({ value, label: `${value} ${strings.adsDaysShort}` }))}
        value={days}
        onChange={setDays}
      />
      <Outdated source={source} />
      <Loaded source={source}>
        {({ campaign: loaded, stats, ads }) => (
          <>
            <View aria-busy={isAwaited} style={isAwaited && styles.awaited}>
              <ResultsCard stats={stats} />
            </View>
            <BudgetCard campaign={campaign ?? loaded} onChange={onChange} />
            <Typography role="heading" variant="eyebrow" color="redText">
              {strings.adsAds}
            </Typography>
            {/* The ad may have been refused when the campaign was made. */}
            {ads.length === 0 && <Notice isStanding tone="warning" message={strings.adsNoAd} />}
            {ads.map((ad) => (
              <CampaignAdCard key={ad.id} campaignId={loaded.id} ad={ad} onChange={onChange} />
            ))}
          </>
        )}
      </Loaded>
    </BrandScreen>
  );
}

/**
 * Shows the budget and what was spent, and starts or pauses the campaign. It gets the campaign
 * with the noted changes, so the button turns as soon as a switch is attempted.
 */
function BudgetCard({ campaign, onChange }: { campaign: AdCampaign; onChange: () => Promise<void> }) {
  const strings = usePack(adsStrings);
  const { id, status, budgetType, budgetUsdc, spentUsdc } = campaign;
  // Every other status that has not ended offers to activate.
  const isActive = status === 'active';
  const toggleCampaign = useSubmit(async () => {
    // Whatever became of it, the report knows.
    const next = isActive ? 'paused' : 'active';
    // The attempt notes the wanted status under the campaign's id, where the list and a report
    // opened later find it too. An error still reaches alertAdsError after the reload.
    await campaignChanges
      .attempt(id, { status: next }, () => AdsManager.updateCampaign(id, { status: next }))
      .finally(onChange);
  }, alertAdsError);

  const span = budgetType === 'daily' ? strings.adsPerDay : strings.adsTotal;
  return (
    <Card style={{ gap: 10 }}>
      <Typography variant="eyebrow" color="redText">
        {strings.adsBudget}
      </Typography>
      <Typography>{`${usdc(budgetUsdc)} USDC ${span}`}</Typography>
      <Typography>{`${strings.adsSpent} ${usdc(spentUsdc)} USDC`}</Typography>
      {!ENDED.has(status) && (
        <BrandButton
          variant={isActive ? 'ghost' : 'primary'}
          icon={isActive ? 'pause' : 'play'}
          title={isActive ? strings.adsPause : strings.adsActivate}
          loading={toggleCampaign.busy}
          onPress={toggleCampaign.submit}
        />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ awaited: { opacity: 0.4 } });
