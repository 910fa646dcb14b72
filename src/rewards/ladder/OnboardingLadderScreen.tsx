/*
 * Shows the task ladder with the member's progress, the points earned and one card for each step.
 * The ladder is loaded on opening and read again on return, when the claim watcher announces a
 * step, and after a claim has succeeded or failed. A successful claim first marks its step as done
 * in the loaded data, then starts the reload, while the key of that step drives the badge and the
 * confetti. A failed load leaves the page standing with a notice above whatever steps are known.
 */
import { sumBy } from 'es-toolkit';
import { useEffect, useEffectEvent, useState } from 'react';

import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { formatPoints } from '@/core/format/money/tokenAmounts';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { readNumber } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { getV3Onboarding, type V3Onboarding } from '@/rewards/client/getV3Onboarding';
import { toldOnPage } from '@/ui/list/useRefreshControl';
import { ConfettiBurst } from '@/ui/motion/ConfettiBurst';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { LoadingState } from '@/ui/states/LoadingState';
import { Notice } from '@/ui/states/Notice';
import { ProgressRing } from '@/ui/states/ProgressRing';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { newClaims } from './createClaimWatcher';
import { LadderStepCard } from './LadderStepCard';
import { ladderStrings, ladderTexts } from './ladderStrings';

const CONFETTI_PIECES = 130;
const NO_TASKS: V3Onboarding = { steps: [], totalEarned: '0' };

function Progress({ ladder: { steps, totalEarned } }: { ladder: V3Onboarding }) {
  const strings = usePack(ladderStrings);
  const texts = usePack(ladderTexts);
  const done = steps.filter(({ completed }) => completed).length;
  // A reward that cannot be read as a number adds 0, so one bad value does not turn the whole sum
  // into NaN.
  const total = sumBy(steps, ({ reward }) => readNumber(reward) ?? 0);
  // Without steps the ring gets 0, as 0 / 0 would be NaN. With 3 of 12 steps done it gets 0.25.
  return (
    <View style={styles.progress}>
      <ProgressRing
        size={140}
        strokeWidth={12}
        color={P.yellow}
        progress={steps.length > 0 ? done / steps.length : 0}
        label={`${done} / ${steps.length} ${strings.obDone}`}
      >
        <AntonText size={40} style={styles.counts}>
          {done}
          <AntonText size={20} style={styles.of}>
            {`/${steps.length}`}
          </AntonText>
        </AntonText>
        <Typography variant="caption">{strings.obDone}</Typography>
      </ProgressRing>
      {isCryptoRewardsEnabled() && (
        <View accessible style={styles.earned}>
          <AntonText size={36} numberOfLines={1} adjustsFontSizeToFit>
            {formatPoints(totalEarned)}
          </AntonText>
          <Typography variant="eyebrow" color="accent">
            {texts.earned}
          </Typography>
          <Typography variant="caption">{fill(texts.total, { total: formatPoints(total) })}</Typography>
        </View>
      )}
    </View>
  );
}

export function OnboardingLadderScreen() {
  const strings = usePack(ladderStrings);
  const texts = usePack(ladderTexts);
  // The step claimed last, kept only while its confetti runs. Clearing it at the end unmounts the
  // burst and lets the same key be celebrated again later.
  const [celebratedKey, setCelebratedKey] = useState<string>();
  const ladder = useLoad(['onboarding-ladder'], getV3Onboarding);
  // When a load fails with no data, the page can still be drawn, with the notice and an empty
  // ladder.
  const shown = ladder.data ?? NO_TASKS;
  useOnReturn(useIsWatched(), ladder.reload);
  // The effect below subscribes once, on mount. The effect event makes each announcement use the
  // current reload and not the one from the first render.
  const reload = useEffectEvent(ladder.reload);
  // What subscribe returns is handed to React as the cleanup, so the subscription ends with the
  // screen.
  useEffect(() => newClaims.subscribe(() => void reload()), []);

  function celebrate(key: string) {
    setCelebratedKey(key);
    // The reload may fail, and the button must not come back.
    ladder.update(({ steps, ...rest }) => ({
      ...rest,
      steps: steps.map((step) => (step.key === key ? { ...step, completed: true, claimable: false } : step)),
    }));
    // The promise goes back to the card, whose busy state hangs on it.
    return ladder.reload();
  }

  // A refresh leaves the page in place. Only a load that is not a refresh replaces it with the
  // spinner.
  if (ladder.status === 'loading' && !ladder.refreshing) {
    return (
      <BrandScreen>
        <LoadingState color={P.red} />
        <Typography center color="mute">
          {strings.obLoadingTasksShort}
        </Typography>
      </BrandScreen>
    );
  }

  // The confetti is keyed by the step, so a second claim during a burst mounts a fresh one instead
  // of carrying on with the first.
  return (
    <View style={styles.fill}>
      <BrandScreen
        eyebrow={isCryptoRewardsEnabled() ? strings.obEarnVcvq : texts.setUp}
        title={strings.obFinishStrong}
        refresh={toldOnPage(ladder)}
        contentStyle={styles.page}
      >
        <Progress ladder={shown} />
        {ladder.error !== undefined && <Notice tone="danger" message={texts.failed} />}
        {shown.steps.map((step) => (
          <LadderStepCard
            key={step.key}
            step={step}
            isCelebrated={step.key === celebratedKey}
            onClaimed={celebrate}
            onRefused={ladder.reload}
          />
        ))}
      </BrandScreen>
      {celebratedKey !== undefined && (
        <ConfettiBurst
          key={celebratedKey}
          count={CONFETTI_PIECES}
          onEnd={() => setCelebratedKey(undefined)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { gap: 12 },
  progress: { flexDirection: 'row', alignItems: 'center', gap: 20, marginBottom: 4 },
  counts: { writingDirection: 'ltr' },
  of: { color: P.mute },
  earned: { flex: 1 },
});
