/*
 * Draws steps from top to bottom, each with a dot, a label and a joint down to the next. The
 * caller decides what is done and what is current; nothing here checks that the two agree or that
 * the steps are in order.
 */
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

export interface TimelineStep {
  key: string;
  label: string;
  done: boolean;
  current: boolean;
}

/** How far an order, a delivery or a ride has come. */
export function Timeline({ steps }: { steps: readonly TimelineStep[] }) {
  // A step that is done and current gets a red dot without a check, one that is only done a dark
  // dot with a check, and one not yet done an empty dot and a muted label.
  return (
    <FramedCard>
      {steps.map(({ key, label, done, current }, index) => {
        // Undefined for the last step, which therefore gets no joint and no space below. The joint
        // takes its colour from the next step's done, not from its own.
        const next = steps[index + 1];
        return (
          <View
            key={key}
            aria-current={current ? 'step' : undefined}
            style={[styles.step, next && styles.spaced]}
          >
            <View style={styles.rail}>
              <View style={[styles.dot, done && (current ? styles.current : styles.done)]}>
                {done && !current && <Icon name="check" size={12} color={P.yellow} />}
              </View>
              {next && <View style={[styles.joint, next.done && styles.jointDone]} />}
            </View>
            <Text
              style={[
                styles.label,
                next && styles.spacedLabel,
                current && styles.currentLabel,
                !done && styles.later,
              ]}
            >
              {label}
            </Text>
          </View>
        );
      })}
    </FramedCard>
  );
}

/**
 * A label of one line takes 20 + 12 = 32, so the minimum of 34 applies and leaves 34 - 20 = 14 for
 * the joint.
 */
const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 10 },
  spaced: { minHeight: 34 },
  rail: { width: 22, alignItems: 'center' },
  dot: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 2,
    borderColor: P.edge,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.surface,
  },
  done: { backgroundColor: P.inkBg },
  current: { backgroundColor: P.red },
  joint: { flex: 1, width: 2, backgroundColor: P.line },
  jointDone: { backgroundColor: P.edge },
  label: { flex: 1, fontSize: 14, lineHeight: 20 },
  spacedLabel: { paddingBottom: 12 },
  currentLabel: { fontFamily: fonts.PoppinsSemiBold },
  later: { color: P.mute },
});
