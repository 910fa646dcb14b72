/*
 * Draws the member's rank, group and volume figures from a store that outlives each single load.
 * `useDashboard` reads the answers, merges them into the store and turns its content into display
 * text; the page only lays that text out. Because the figures come from the store and not from the
 * load's result, they can be drawn before the first answer and after a failed load. Reloads come
 * from returning to the screen and from a pull.
 */
import { useEffect, useState } from 'react';

import { track } from '@/config/analytics/track';
import { isCryptoRewardsEnabled, sectionTag } from '@/config/buildSwitches';
import { usePack } from '@/i18n/usePack';
import { createStore } from '@/lib/createStore';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useStore } from '@/lib/useStore';
import { useIsWatched } from '@/navigation/useIsWatched';
import { FigureLine } from '@/rewards/FigureLine';
import { InkCard } from '@/rewards/InkCard';
import { RankBadge } from '@/rewards/rank/RankBadge';
import { Card } from '@/ui/Card';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';

import { type DashboardAnswers, dashboardFigures, readDashboard } from './dashboardStats';
import { dashboardStrings } from './dashboardStrings';

/**
 * The load and the figures are returned side by side because they don't depend on each other: with
 * the store still empty, `dashboardFigures` gives "—" for the earnings and tier 0.
 */
function useDashboard() {
  // The initialiser runs once, so the screen keeps one store for as long as it is mounted.
  const [answers] = useState(() => createStore<DashboardAnswers>({}));
  const source = useLoad(['dashboard-stats'], async (signal) => {
    // Passing in what is known lets a call that fails keep its earlier answer.
    const next = await readDashboard(answers.get());
    // An aborted load must not write, or it could replace the answers of the load that came after
    // it.
    if (!signal.aborted) answers.set(next);
    // What has arrived is shown, and the rest asked for again.
    if (next.missed) throw next.missed;
  });
  return { source, figures: dashboardFigures(useStore(answers)) };
}

function Tile({ label, value, caption }: { label: string; value: string; caption: string }) {
  return (
    <Card style={styles.tile}>
      <Typography variant="eyebrow">{label}</Typography>
      <AntonText size={34}>{value}</AntonText>
      <Typography variant="caption">{caption}</Typography>
    </Card>
  );
}

/**
 * Nothing here waits for the load, so there is no loading or error view. An undefined
 * `figures.next` is drawn as the top of the ladder, so it must stay undefined for that case alone.
 * With crypto rewards switched off the earnings card is left out altogether.
 */
export function DashboardStatsPage() {
  const strings = usePack(dashboardStrings);
  const { source, figures } = useDashboard();
  useOnReturn(useIsWatched(), source.reload);
  // The empty dependency list counts one opening per mount, not one per reload.
  useEffect(() => track('DASHBOARD_STATS_INIT'), []);

  return (
    <BrandScreen
      eyebrow={sectionTag(strings.tag)}
      title={strings.title}
      // Without its status: the figures stand there also after a first load that has failed.
      refresh={{ refreshing: source.refreshing, refresh: source.refresh }}
      contentStyle={styles.page}
    >
      <Typography color="mute">{strings.subtitle}</Typography>
      {isCryptoRewardsEnabled() && (
        <InkCard tag={strings.ambassador} amount={figures.earned} unit="$vCVQ">
          <Typography variant="caption" color="onInkBg">
            {strings.earnedFrom}
          </Typography>
        </InkCard>
      )}
      <Card style={styles.card}>
        <Typography variant="eyebrow">{strings.rank}</Typography>
        <RankBadge tier={figures.tier} />
        {figures.next ? (
          <Typography variant="strong">
            {strings.next}
            <Typography variant="strong" color="redText">
              {figures.next.name.toUpperCase()}
            </Typography>
            {figures.next.needs ? ` · ${figures.next.needs}` : ''}
          </Typography>
        ) : (
          <Typography variant="strong" color="accent">
            {strings.top}
          </Typography>
        )}
      </Card>
      <View style={styles.tiles}>
        <Tile label={strings.groupSize} value={figures.groupSize} caption={strings.members} />
        <Tile label={strings.active} value={figures.active} caption={strings.verified} />
      </View>
      <Card style={styles.card}>
        <Typography variant="eyebrow">{strings.metrics}</Typography>
        <FigureLine label={strings.directs} value={figures.directs} />
        <FigureLine label={strings.downline} value={figures.downline} />
        <FigureLine label={strings.groupVolume} value={figures.groupVolume} />
        <FigureLine label={strings.personalVolume} value={figures.personalVolume} />
      </Card>
      <Typography variant="caption">{strings.foot}</Typography>
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  page: { gap: 14 },
  card: { gap: 10 },
  tiles: { flexDirection: 'row', gap: 12 },
  tile: { flex: 1 },
});
