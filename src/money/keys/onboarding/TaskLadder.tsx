/*
 * Loads the member's reward tasks and shows the total earned above one row for each task. While
 * loading it shows a working indicator, and without data a card that points to Corvanta Pay, so
 * the surrounding page stays usable.
 */
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { Working } from '@/money/keys/views/Working';
import { getV3Onboarding, type V3OnboardingStep } from '@/rewards/client/getV3Onboarding';
import { Card } from '@/ui/Card';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { onboardingStrings } from './onboardingStrings';

/**
 * A finished task gets a filled mark with a tick and a muted label; an open one keeps the empty
 * outline. The reward shows in both cases, so a reward of 5 reads "+5 vCVQ".
 */
function TaskRow({ step }: { step: V3OnboardingStep }) {
  return (
    <View accessible style={styles.row}>
      <View style={[styles.mark, step.completed && styles.completed]}>
        {step.completed && (
          <Typography variant="caption" color="onRed">
            ✓
          </Typography>
        )}
      </View>
      <Typography numberOfLines={1} color={step.completed ? 'mute' : 'ink'} style={styles.label}>
        {step.label}
      </Typography>
      <Typography variant="mono" color="accent">{`+${step.reward} vCVQ`}</Typography>
    </View>
  );
}

/** Only shows the tasks; they are claimed from the pay home. */
export function TaskLadder() {
  const strings = usePack(onboardingStrings);
  const { status, data: ladder } = useLoad(['task-ladder'], () => getV3Onboarding());

  if (status === 'loading') return <Working size="small" text={strings.obLoadingTasks} />;
  // Reached once loading is over, so it covers a failed load as well as an answer without data.
  if (!ladder) {
    return (
      <Card style={styles.unavailable}>
        <Typography variant="eyebrow">{strings.obTasksUnavailable}</Typography>
        <Typography>
          Your vCVQ task ladder is in Corvanta Pay. Continue to finish setting up your wallet.
        </Typography>
      </Card>
    );
  }

  return (
    <>
      <Card bold>
        <Typography variant="display" center>
          {ladder.totalEarned}
        </Typography>
        <Typography variant="caption" center>
          vCVQ Earned
        </Typography>
      </Card>
      <Card>
        {ladder.steps.map((step) => (
          <TaskRow key={step.key} step={step} />
        ))}
      </Card>
    </>
  );
}

/**
 * A radius of 12 on a 24 by 24 box makes the mark a circle. `completed` comes second in the style
 * array, so its border colour wins over the one in `mark`.
 */
const styles = StyleSheet.create({
  unavailable: { gap: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  mark: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: P.mute,
    borderRadius: 12,
  },
  completed: { borderColor: P.red, backgroundColor: P.red },
  label: { flex: 1 },
});
