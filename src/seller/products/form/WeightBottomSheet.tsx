import { useState } from 'react';

import { usePack } from '@/i18n/usePack';

import type { WeightUnit } from './parcelChoices';
import { productFormStrings } from './productFormStrings';
import { UnitSheet } from './UnitSheet';

const UNITS = [
  { unit: 'g', label: 'g' },
  { unit: 'kg', label: 'Kg' },
] as const;

interface Props {
  visible: boolean;
  /** Null when the seller cancels. */
  onClose: (unit: WeightUnit | null) => void;
}

/** Picks a unit of weight. Cancelling leaves the mark where it was tapped last. */
export function WeightBottomSheet({ visible, onClose }: Props) {
  const strings = usePack(productFormStrings);
  const [unit, setUnit] = useState<WeightUnit>('kg');
  return (
    <UnitSheet
      visible={visible}
      title={strings.weight}
      units={UNITS}
      current={unit}
      onTap={setUnit}
      onSave={() => onClose(unit)}
      onCancel={() => onClose(null)}
    />
  );
}
