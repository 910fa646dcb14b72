/*
 * Lets the seller choose a package size and a weight range for a product, shown as two rows of
 * chips. The chosen values belong to the caller: a tap goes out through `onChange` and comes back
 * as props, which decide what is marked. The two units live here and only feed the labels, through
 * `packageSizes` and `weightRanges`. Each is changed in a bottom sheet of its own, which hands
 * back a unit on save and nothing on cancel.
 */
import { useState } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { Chip } from '@/ui/buttons/Chip';
import { TextButton } from '@/ui/buttons/TextButton';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';

import {
  type LengthUnit,
  packageSizes,
  type WeightRange,
  weightRanges,
  type WeightUnit,
} from './parcelChoices';
import { productFormStrings } from './productFormStrings';
import { SizetBottomSheet } from './SizetBottomSheet';
import { WeightBottomSheet } from './WeightBottomSheet';

interface Props {
  packageSize: string;
  weight: WeightRange;
  /**
   * Gets only what was tapped: a size chip sends `{ packageSize }` without any weight. The caller
   * has to merge the change into its draft, since replacing the draft would lose the rest.
   */
  onChange: (changes: WeightRange & { packageSize?: string }) => void;
}

/** What a product that is shipped takes up. The units only change how the choices are labelled. */
export function ParcelSection({ packageSize, weight, onChange }: Props) {
  const strings = usePack(productFormStrings);
  // Neither unit is part of the draft, so both start again at cm and kg when the section is
  // mounted anew. `formOf` sends weights as kg whichever unit is shown here.
  const [lengthUnit, setLengthUnit] = useState<LengthUnit>('cm');
  const [weightUnit, setWeightUnit] = useState<WeightUnit>('kg');
  const lengths = useSheet();
  const weights = useSheet();

  return (
    <>
      <FieldFrame required field="packageSize" label={strings.packageSize}>
        <View style={styles.chips}>
          {packageSizes(packageSize, lengthUnit).map(({ value, label }) => (
            <Chip
              key={value}
              label={label}
              selected={value === packageSize}
              onPress={() => onChange({ packageSize: value })}
            />
          ))}
        </View>
        <TextButton title={fill(strings.changeUnit, { unit: lengthUnit })} onPress={lengths.open} />
      </FieldFrame>
      <FieldFrame required field="weight" label={strings.weightRange}>
        <View style={styles.chips}>
          {weightRanges(weight, weightUnit).map(({ range, label, isChosen }) => (
            <Chip key={label} label={label} selected={isChosen} onPress={() => onChange(range)} />
          ))}
        </View>
        <TextButton title={fill(strings.changeUnit, { unit: weightUnit })} onPress={weights.open} />
      </FieldFrame>
      <SizetBottomSheet
        visible={lengths.visible}
        onClose={(unit) => {
          // Cancelling hands over no unit, and the labels then stay as they are. The sheet is
          // closed in both cases.
          if (unit) setLengthUnit(unit);
          lengths.close();
        }}
      />
      <WeightBottomSheet
        visible={weights.visible}
        onClose={(unit) => {
          // This sheet cancels with null where the other gives undefined. The check covers both
          // and keeps null out of the state.
          if (unit) setWeightUnit(unit);
          weights.close();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
