/*
 * Walks through the guide in a modal over the app, one step at a time. The index picks the step,
 * the step's target is measured in the window, and the result places both the ring and the card.
 * Without a measurement there is no ring and the card sits in the centre. Ending the guide goes
 * through the store, which takes this component off the screen.
 */
import { useEffect, useState } from 'react';
import { AccessibilityInfo, useWindowDimensions } from 'react-native';

import { useLoad } from '@/lib/useLoad';
import { fixedDirection } from '@/platform/direction';
import { Modal, StyleSheet, View } from '@/ui/primitives';

import { GUIDE_ACCENT, GuideCard } from './GuideCard';
import { GUIDE_STEPS } from './guideSteps';
import { finishGuide } from './guideStore';
import { useGuideStrings } from './guideStrings';
import { measureTarget, type TargetRect, useIsTargetMounted } from './guideTargets';
import { placeGuideCard } from './placeGuideCard';

const RING_OUTSET = 6;

/**
 * Used by the card's buttons and by the system's request to close, such as Android's back button.
 */
const finish = () => void finishGuide();

export function RunningGuide() {
  const strings = useGuideStrings();
  const screen = useWindowDimensions();
  const [index, setIndex] = useState(0);
  // An index outside the list falls back to the first step.
  const step = GUIDE_STEPS[index] ?? GUIDE_STEPS[0];
  // Started from the menu, the guide is up before the social tab has loaded.
  const isMounted = useIsTargetMounted(step.target);
  // Measures again when the step changes, its control appears or the window changes size, since an
  // earlier position would no longer fit.
  const { data: target } = useLoad(['guide-target', step.id, isMounted, screen.width, screen.height], () =>
    measureTarget(step.target),
  );

  const title = strings[step.title];
  // Screen readers hear the title at the start and whenever a step changes it.
  useEffect(() => AccessibilityInfo.announceForAccessibility(title), [title]);

  return (
    <Modal transparent statusBarTranslucent animationType="fade" onRequestClose={finish}>
      <View style={styles.dim}>
        {target && <View testID="guide-ring" style={[styles.ring, around(target)]} />}
        <View style={[styles.card, placeGuideCard(screen, target)]}>
          <GuideCard
            title={title}
            body={strings[step.body]}
            number={index + 1}
            onNext={() => setIndex(index + 1)}
            onFinish={finish}
          />
        </View>
      </View>
    </Modal>
  );
}

/**
 * The size grows by twice the outset, as the ring stands out on both sides of the control.
 */
function around({ x, y, w, h }: TargetRect) {
  return {
    left: x - RING_OUTSET,
    top: y - RING_OUTSET,
    width: w + 2 * RING_OUTSET,
    height: h + 2 * RING_OUTSET,
  };
}

const styles = StyleSheet.create({
  // Window coordinates run from the left in every language.
  dim: { flex: 1, ...fixedDirection('ltr'), backgroundColor: 'rgba(4,9,18,0.62)' },
  ring: {
    position: 'absolute',
    pointerEvents: 'none',
    borderRadius: 14,
    borderWidth: 3,
    borderColor: GUIDE_ACCENT,
    backgroundColor: 'rgba(66,133,244,0.12)',
  },
  card: { position: 'absolute' },
});
