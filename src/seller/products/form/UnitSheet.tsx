/*
 * Draws a sheet with one option per unit, a cancel button and a save button. It keeps no state:
 * the caller holds the mark, moves it on `onTap` and decides what saving and cancelling mean.
 */
import { useStrings } from '@/i18n/useStrings';
import { SellerOption } from '@/seller/kit/SellerOption';
import { TextButton } from '@/ui/buttons/TextButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';

/**
 * `Unit` ties the options, the mark and the taps to the same set of units, so a sheet for lengths
 * cannot be handed a weight.
 */
interface Props<Unit extends string> {
  visible: boolean;
  title: string;
  units: readonly { unit: Unit; label: string }[];
  current: Unit;
  onTap: (unit: Unit) => void;
  onSave: () => void;
  /**
   * Also called when the sheet itself is closed, so dismissing it counts as cancelling.
   */
  onCancel: () => void;
}

/** What the sheets for a unit of length and of weight share. */
export function UnitSheet<Unit extends string>({
  visible,
  title,
  units,
  current,
  onTap,
  onSave,
  onCancel,
}: Props<Unit>) {
  const { cancel, save } = useStrings();
  return (
    <Sheet
      visible={visible}
      onClose={onCancel}
      leading={<TextButton title={cancel} onPress={onCancel} />}
      title={title}
      right={<BrandHeaderAction title={save} onPress={onSave} />}
    >
      {units.map(({ unit, label }) => (
        <SellerOption key={unit} label={label} selected={unit === current} onPress={() => onTap(unit)} />
      ))}
    </Sheet>
  );
}
