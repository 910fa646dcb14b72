/*
 * Keeps the unit that is marked while the sheet is open and hands it to the caller on save.
 * `UnitSheet` does the drawing and reports the taps.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';

import type { LengthUnit } from './parcelChoices';
import { productFormStrings } from './productFormStrings';
import { UnitSheet } from './UnitSheet';

/**
 * `as const` keeps the units as the literals "cm" and "m". As plain strings they would not fit
 * `LengthUnit`.
 */
const UNITS = [
  { unit: 'cm', label: 'cm' },
  { unit: 'm', label: 'm' },
] as const;

interface Props {
  visible: boolean;
  /** Without a unit when the seller cancels. */
  onClose: (unit?: LengthUnit) => void;
}

/** Picks a unit of length. Cancelling goes back to centimetres. */
export function SizetBottomSheet({ visible, onClose }: Props) {
  const strings = usePack(productFormStrings);
  // Only the mark. A tap changes nothing for the caller until the seller saves.
  const [unit, setUnit] = useState<LengthUnit>('cm');
  return (
    <UnitSheet
      visible={visible}
      title={strings.lengthUnit}
      units={UNITS}
      current={unit}
      onTap={setUnit}
      onSave={() => onClose(unit)}
      onCancel={() => {
        setUnit('cm');
        onClose();
      }}
    />
  );
}
