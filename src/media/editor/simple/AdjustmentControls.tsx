/*
 * Shows a row of chips and, above it, the slider of the chosen adjustment. The values belong to
 * the parent: a slider reports a complete new set through `onChange` and shows the change once it
 * comes back in `values`. Only the choice of chip is kept here. Tint is the exception among the
 * chips, as it opens three sliders side by side, one for each colour channel.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { editorStrings } from '@/media/editor/editorStrings';
import { LabelledSlider } from '@/media/editor/LabelledSlider';
import { MediaChip } from '@/ui/buttons/MediaChip';
import { ChipRow } from '@/ui/list/ChipRow';
import { StyleSheet, View } from '@/ui/primitives';

import { type ImageAdjustments, NO_ADJUSTMENTS } from './imageAdjustments';

const THUMB_COLOR = '#F3F3F3';
const TINT_COLORS = { red: '#FF3B30', green: '#34C759', blue: '#2196F3' };
/**
 * `tint` is not a key of the adjustments, so it must not reach `sliderOf`.
 */
const SHOWN = ['brightness', 'contrast', 'saturation', 'fade', 'tint'] as const;

interface Props {
  values: ImageAdjustments;
  onChange: (values: ImageAdjustments) => void;
}

export function AdjustmentControls({ values, onChange }: Props) {
  const strings = usePack(editorStrings);
  // Undefined until the first press, so no slider shows at first.
  const [shown, setShown] = useState<(typeof SHOWN)[number]>();

  // The range is one to either side of neutral: -1 to 1 for brightness, 0 to 2 for contrast. Each
  // change makes a new object, so `NO_ADJUSTMENTS` itself is never altered.
  const sliderOf = (name: keyof ImageAdjustments, color = THUMB_COLOR) => (
    <View key={name} style={styles.slider}>
      <LabelledSlider
        label={strings[name]}
        caption={`${strings[name]}: ${values[name].toFixed(1)}`}
        min={NO_ADJUSTMENTS[name] - 1}
        max={NO_ADJUSTMENTS[name] + 1}
        color={color}
        value={values[name]}
        valueText={values[name].toFixed(1)}
        onChange={(value) => onChange({ ...values, [name]: value })}
      />
    </View>
  );

  return (
    <>
      <View style={styles.sliders}>
        {shown === 'tint'
          ? (['red', 'green', 'blue'] as const).map((name) => sliderOf(name, TINT_COLORS[name]))
          : shown && sliderOf(shown)}
      </View>
      <ChipRow>
        {SHOWN.map((name) => (
          <MediaChip
            key={name}
            label={strings[name]}
            selected={name === shown}
            onPress={() => setShown(name)}
          />
        ))}
      </ChipRow>
    </>
  );
}

const styles = StyleSheet.create({ sliders: { flexDirection: 'row' }, slider: { flex: 1 } });
