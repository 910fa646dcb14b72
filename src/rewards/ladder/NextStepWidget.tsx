/*
 * Shows the first uncompleted step of the ladder with its reward and a button that leads to where
 * it is done. The ladder is loaded only while both feature switches are on, the app is active and
 * the screen has focus, so going away and coming back leads to a new read. Without an open step to
 * show it draws nothing.
 */
import { useIsFocused } from '@react-navigation/native';

import {
  isCryptoRewardsEnabled,
  isEngagementGamificationEnabled,
  isNetworkV3Enabled,
} from '@/config/buildSwitches';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useAppState } from '@/platform/appState';
import { getV3Onboarding } from '@/rewards/client/getV3Onboarding';
import { rewardStrings } from '@/rewards/rewardStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { Card } from '@/ui/Card';
import { EyebrowPill } from '@/ui/marks/EyebrowPill';
import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * Only the photo step goes straight to the screen where it is done. Every other key, an unknown
 * one included, leads to the ladder.
 */
const routeForStep = (key: string) =>
  key === 'profile_photo' ? screens.editProfile : screens.onboardingLadder;

/** The first task of the ladder that is still to do. */
export function NextStepWidget() {
  const strings = usePack(rewardStrings);
  // Read again on the way back from the ladder, where the step may have been claimed.
  const isFocused = useIsFocused();
  // Both are needed: a screen keeps its focus while the app is in the background, and the app
  // stays active while another screen covers this one.
  const isInFront = useAppState() === 'active' && isFocused;
  const isOn = isNetworkV3Enabled() && isEngagementGamificationEnabled();
  // The steps are searched in the order they came. Only completed is looked at, so a repeatable
  // step that is completed but claimable again is passed over.
  const step = useLoadWhile(isOn && isInFront, getV3Onboarding)?.steps.find(({ completed }) => !completed);
  // Covers a feature that is switched off, a ladder without data and one whose steps are all
  // completed.
  if (!step) return null;

  return (
    <Card style={styles.card}>
      <View style={styles.task}>
        <EyebrowPill label={strings.nextStep} />
        <AntonText size={18} numberOfLines={2} style={styles.title}>
          {step.label}
        </AntonText>
      </View>
      {isCryptoRewardsEnabled() && (
        <View style={styles.reward}>
          <AntonText size={16} style={styles.amount}>{`+${step.reward}`}</AntonText>
          <Typography variant="caption" color="onYellow">
            vCVQ
          </Typography>
        </View>
      )}
      <Touchable
        accessibilityLabel={fill(strings.goToStep, { step: step.label })}
        onPress={() => navigate(routeForStep(step.key))}
        style={styles.go}
      >
        <AntonText size={16} style={styles.goLabel}>
          {strings.go}
        </AntonText>
      </Touchable>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  task: { flex: 1, gap: 6 },
  title: { textTransform: 'uppercase' },
  reward: {
    alignItems: 'center',
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 12,
    backgroundColor: P.yellow,
  },
  amount: { color: P.onYellow, writingDirection: 'ltr' },
  go: {
    height: 44,
    justifyContent: 'center',
    paddingHorizontal: 18,
    borderRadius: 22,
    backgroundColor: P.red,
  },
  goLabel: { color: P.onRed, letterSpacing: 1 },
});
