/*
 * Shows a running generation as a progress bar with a list of steps. The draft and the seconds
 * since its start go to `generationSteps`, which gives the percentage and the state of each step,
 * and the clock renews those seconds between two answers of the server. The bar starts at 3
 * percent, so it is not empty at the beginning.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { ui } from '@/ai/kit/ui';
import type { AiStoreDraft } from '@/ai/shop/client/AiStoreDraft';
import { zibboAiEntryStrings } from '@/ai/shop/zibboAiEntryStrings';
import { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import { usePack } from '@/i18n/usePack';
import { useNow } from '@/lib/useNow';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { ProgressBar } from '@/ui/states/ProgressBar';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { generationSteps, type GenerationStep } from './generationSteps';

const TICK_MS = 700;

/** The steps of a generation that is under way. */
export function Generating({ draft }: { draft: AiStoreDraft }) {
  const strings = usePack(zibboAiStrings);
  const { eyebrow } = usePack(zibboAiEntryStrings);
  // No tick is asked for while another screen has the focus.
  const now = useNow(useIsFocused() ? TICK_MS : null, Date.now);
  const [firstSeen] = useState(now);

  // A missing or unreadable date parses to NaN, which `||` replaces and `??` would let through.
  const start = Date.parse(draft.createdAt ?? '') || firstSeen;
  // A phone whose clock runs behind the server's would give a negative time, which becomes 0. A
  // start at 10:00:00 seen at 10:00:07 gives 7 seconds.
  const { steps, percent } = generationSteps(draft, Math.max(0, (now - start) / 1000), strings);
  return (
    <View style={ui.card}>
      <Text style={ui.eyebrow}>{eyebrow}</Text>
      <Text role="heading" style={ui.h2}>{`✨ ${strings.genTitle}`}</Text>
      <ProgressBar
        progress={Math.max(3, percent) / 100}
        label={strings.genTitle}
        color={P.yellow}
        style={styles.bar}
      />
      {steps.map((step) => (
        <Step key={step.label} {...step} />
      ))}
      <Text style={ui.small}>{draft.mode === 'pdf' ? strings.genPdfWait : strings.genWait}</Text>
    </View>
  );
}

/**
 * The mark's column has a fixed width, so the labels stay in line when a step changes from circle
 * to spinner to check.
 */
function Step({ label, state }: GenerationStep) {
  return (
    <View style={styles.step}>
      <View style={styles.mark}>
        {state === 'done' && <Icon name="check-circle" size={18} color={P.success} />}
        {state === 'on' && <ActivityIndicator aria-hidden size="small" color={P.accent} />}
        {state === 'todo' && <Icon name="circle" size={18} color={P.mute} />}
      </View>
      <Text style={[styles.label, state === 'on' && styles.current, state === 'todo' && styles.todo]}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 10, borderRadius: 5 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  mark: { width: 22, alignItems: 'center' },
  label: { flex: 1, fontSize: 14, lineHeight: 21, color: P.ink },
  current: { fontFamily: fonts.PoppinsSemiBold },
  todo: { color: P.mute },
});
