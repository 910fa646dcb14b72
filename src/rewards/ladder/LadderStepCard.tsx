/*
 * Draws one step of the task ladder with its badge, its reward and either a claim button or a
 * status line. A tap runs claimStep, shows the credited amount in a toast and then waits for
 * onClaimed, where the parent brings its list up to date. A failure is explained to the member and
 * followed by onRefused. Whether the step is completed, claimable or celebrated comes from the
 * parent; the card itself only knows whether a claim is under way.
 */
import { useEffect } from 'react';
import { useAnimatedStyle, useSharedValue, withSequence, withSpring } from 'react-native-reanimated';

import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import type { V3OnboardingStep } from '@/rewards/client/getV3Onboarding';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { Tag } from '@/ui/marks/Tag';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { claimStep, explainClaimFailure } from './claimStep';
import { ladderStrings, ladderTexts } from './ladderStrings';

/**
 * A step whose key is not listed gets ◦ from the lookup, and a completed one shows ✓ whatever its
 * key.
 */
const GLYPHS = new Map([
  ['signup', '✦'],
  ['profile_photo', '◎'],
  ['verify_email', '✉'],
  ['first_purchase', '⊕'],
]);

/** The step's sign, which springs up once its reward has been claimed. */
function Badge({
  step: { key, completed },
  isCelebrated,
}: {
  step: V3OnboardingStep;
  isCelebrated: boolean;
}) {
  const scale = useSharedValue(1);
  const spring = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  // Runs when isCelebrated turns true, or on mount if it already is. The second spring brings the
  // scale from 1.4 back to 1, so the badge ends at its usual size.
  useEffect(() => {
    if (isCelebrated) scale.set(withSequence(withSpring(1.4), withSpring(1)));
  }, [isCelebrated, scale]);

  return (
    <AnimatedView aria-hidden style={[styles.badge, completed && styles.done, spring]}>
      <Typography variant="heading" color={completed ? 'onYellow' : 'ink'}>
        {completed ? '✓' : (GLYPHS.get(key) ?? '◦')}
      </Typography>
    </AnimatedView>
  );
}

interface Props {
  step: V3OnboardingStep;
  isCelebrated: boolean;
  /** The card stays busy until this has ended. */
  onClaimed: (key: string) => Promise<unknown>;
  /** It may not be there to claim any more. */
  onRefused: () => unknown;
}

export function LadderStepCard({ step, isCelebrated, onClaimed, onRefused }: Props) {
  const strings = usePack(ladderStrings);
  const texts = usePack(ladderTexts);
  const { label, reward, completed, repeatable } = step;
  // Anything but true, undefined included, counts as not claimable.
  const isClaimable = step.claimable === true;

  const claim = useSubmit(
    async () => {
      // This also resolves when the answer was lost but the ladder shows the credit, so the toast
      // may follow a claim that was never answered.
      const awarded = await claimStep(step);
      toast.show(fill(texts.awarded, { awarded }), toast.LONG);
      await onClaimed(step.key);
    },
    (error) => {
      explainClaimFailure(step, error);
      onRefused();
    },
  );

  function statusText() {
    // A completed step that cannot be claimed now reads as done for this month if it is
    // repeatable, and as claimed if it is not.
    if (!completed || isClaimable) return strings.obPending;
    return repeatable ? texts.thisMonth : texts.claimed;
  }

  // The busy flag is tested before the step's own state, because the parent may mark the step
  // completed and unclaimable while onClaimed still runs. Without it the button would vanish in
  // the middle of a claim. A completed step gets its button back only if it is repeatable and
  // claimable again.
  return (
    <Card style={styles.card}>
      <Badge step={step} isCelebrated={isCelebrated} />
      <View style={styles.texts}>
        <Typography variant="strong" color={completed ? 'mute' : 'ink'}>
          {label}
        </Typography>
        <View style={styles.pills}>
          {isCryptoRewardsEnabled() && (
            <Tag label={`+${reward} vCVQ`} tone={completed ? 'neutral' : 'accent'} />
          )}
          {repeatable && <Tag label={strings.obRepeatable} />}
        </View>
      </View>
      {isCryptoRewardsEnabled() &&
        (claim.busy || (isClaimable && (repeatable || !completed)) ? (
          <BrandButton
            small
            title={fill(texts.claim, { reward })}
            loading={claim.busy}
            onPress={() => claim.submit()}
          />
        ) : (
          <Typography variant="eyebrow" color={completed ? 'success' : 'mute'} style={styles.status}>
            {statusText()}
          </Typography>
        ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: P.line,
    borderRadius: 22,
  },
  done: { borderColor: P.yellow, backgroundColor: P.yellow },
  texts: { flex: 1, gap: 4 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  status: { letterSpacing: 0.8 },
});
