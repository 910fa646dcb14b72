/*
 * Draws a campaign's results from a single stats object: six totals in a two-column grid, a bar
 * for each day and a line for each placement. Nothing is fetched or kept here; what shows follows
 * from the props, the language pack and the locale. The daily part is left out when there are no
 * days, while the totals stay.
 */
import type { CampaignStats } from '@/ads/manager/AdCampaign';
import { adsStrings } from '@/ads/manager/adsStrings';
import { usdc } from '@/ads/manager/usdc';
import { useLocale } from '@/i18n/appLanguage';
import { localDate } from '@/i18n/localDate';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { Card } from '@/ui/Card';
import { StyleSheet, View } from '@/ui/primitives';
import { labelFit } from '@/ui/text/labelFit';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * Both are heights within the 70-high row of bars, so the tallest bar just fits. The lower bound
 * keeps a day with no impressions visible as a stub.
 */
const HIGHEST_BAR = 66;
const LOWEST_BAR = 3;

/**
 * Expects daily in date order: nothing sorts it, and the two dates under the bars come from its
 * first and last entries.
 */
export function ResultsCard({ stats: { totals, daily, byPlacement } }: { stats: CampaignStats }) {
  const strings = usePack(adsStrings);
  const locale = useLocale();
  // The 1 keeps the division below from being by zero when each day has 0. With days of 50, 200
  // and 0 the peak is 200, and the bars are 16.5, 66 and 3 high.
  const peak = Math.max(1, ...daily.map(({ impressions }) => impressions));
  return (
    <Card style={styles.card}>
      <View style={styles.grid}>
        <Metric label={strings.adsImpressions} value={`${totals.impressions}`} />
        <Metric label={strings.adsReach} value={`${totals.reach}`} />
        <Metric label={strings.adsClicks} value={`${totals.clicks}`} />
        <Metric label="CTR" value={`${totals.ctr}%`} />
        <Metric label={strings.adsSpend} value={`${usdc(totals.spend)} USDC`} />
        <Metric label="CPM" value={usdc(totals.cpm)} />
      </View>
      {daily.length > 0 && (
        <View>
          <Typography variant="caption">{`${peak} ${strings.adsImpressions}`}</Typography>
          <View aria-hidden style={styles.bars}>
            {daily.map(({ day, impressions }) => (
              <View
                key={day}
                style={[styles.bar, { height: Math.max(LOWEST_BAR, (impressions / peak) * HIGHEST_BAR) }]}
              />
            ))}
          </View>
          <View style={styles.days}>
            {[daily.at(0), daily.at(-1)].map((end, place) => (
              <Typography key={place} variant="caption">
                {end && localDate(end.day, locale).format('LL')}
              </Typography>
            ))}
          </View>
        </View>
      )}
      {byPlacement.map(({ placement, impressions, clicks }) => (
        <Typography key={placement} variant="caption">
          {`${lookUp(strings, `adsPlacement_${placement}`) ?? placement}: ${impressions} · ${clicks} ${strings.adsClicksLower}`}
        </Typography>
      ))}
    </Card>
  );
}

function Metric({ label, value }: { label: string; value: string }) {
  return (
    <View role="group" aria-label={label} style={styles.metric}>
      <Typography variant="eyebrow" {...labelFit(label)}>
        {label}
      </Typography>
      <Typography variant="title" numberOfLines={1} adjustsFontSizeToFit>
        {value}
      </Typography>
    </View>
  );
}

/**
 * Metrics take half the row each, so a column gap would push the second one down; paddingEnd
 * separates them instead.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 },
  metric: { width: '50%', paddingEnd: 8 },
  bars: { flexDirection: 'row', alignItems: 'flex-end', gap: 1, height: 70 },
  days: { flexDirection: 'row', justifyContent: 'space-between', paddingTop: 4 },
  bar: { flex: 1, borderRadius: 2, backgroundColor: P.red },
});
