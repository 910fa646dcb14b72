/*
 * Lists the variants it is given, each with its quantity label and an upload icon, and lets the
 * seller ask for another. It keeps no state: the rows come from the parent, and the header action
 * and the footer button both end in the same `onValueChange`. Neither closes the sheet; Cancel
 * goes to `onClose`.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Icon } from '@/ui/icons/Icon';
import { Sheet } from '@/ui/overlays/Sheet';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';

import { VariantLine } from './VariantLine';
import { quantityLabel, type VariantRow } from './VariantRow';
import { variantStrings } from './variantStrings';

interface Props {
  visible: boolean;
  onClose: () => void;
  onHidden?: () => void;
  variantsData: readonly VariantRow[];
  /** Asks for another variant. The sheet stays open. */
  onValueChange: () => void;
}

/**
 * What is left in `sheet` goes to the Sheet in one spread. A row without an id takes its index as
 * key, so React matches such rows by position when the list changes.
 */
export function VarientInfoBottomSheet({ variantsData, onValueChange, ...sheet }: Props) {
  const { add, cancel, save } = useStrings();
  const strings = usePack(variantStrings);
  return (
    <Sheet
      {...sheet}
      leading={<TextButton title={cancel} onPress={sheet.onClose} />}
      title={strings.vinfo}
      right={<BrandHeaderAction title={save} onPress={onValueChange} />}
      footer={<BrandButton title={add} onPress={onValueChange} />}
    >
      {variantsData.map((row, index) => (
        <VariantLine
          key={row.id ?? index}
          row={row}
          quantityHint={strings.value}
          quantity={quantityLabel(row)}
        >
          <Icon name="upload" size={18} />
        </VariantLine>
      ))}
    </Sheet>
  );
}
