/*
 * Edits the stock of a whole list of variants and hands it over in one go. The typed quantities
 * are kept in an array next to the list they belong to, matched by position. Saving turns each row
 * and its quantity into an update, gives them to the parent and then closes the sheet, while
 * cancelling only closes it.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { TextButton } from '@/ui/buttons/TextButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';

import { VariantLine } from './VariantLine';
import { describeVariant, stockUpdateOf, type VariantRow, type VariantStockUpdate } from './VariantRow';
import { variantStrings } from './variantStrings';

interface Props {
  visible: boolean;
  onClose: () => void;
  skuData: readonly VariantRow[];
  updatedSkuDataChange: (updates: VariantStockUpdate[]) => void;
}

const quantitiesOf = (rows: readonly VariantRow[]) => rows.map((row) => describeVariant(row).quantity ?? '');

/** The stock of every variant. What is typed stays until another list is given. */
export function StockBottomSheet({ visible, onClose, skuData, updatedSkuDataChange }: Props) {
  const { cancel, save } = useStrings();
  const strings = usePack(variantStrings);
  const [typed, setTyped] = useState({ skuData, quantities: quantitiesOf(skuData) });
  // Lists are compared by reference, so a parent that builds a new array on each render would wipe
  // what was typed.
  if (typed.skuData !== skuData) setTyped({ skuData, quantities: quantitiesOf(skuData) });
  const { quantities } = typed;

  function handOver() {
    // Unchanged rows are handed over as well, and an emptied field goes out as a quantity of 0.
    updatedSkuDataChange(skuData.map((row, index) => stockUpdateOf(row, quantities[index])));
    onClose();
  }

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      leading={<TextButton title={cancel} onPress={onClose} />}
      title={strings.sInfo}
      right={<BrandHeaderAction title={save} onPress={handOver} />}
    >
      {skuData.map((row, index) => (
        <VariantLine
          key={row.id ?? index}
          row={row}
          quantityHint={strings.value}
          quantity={quantities[index] ?? ''}
          onChange={(quantity) => setTyped({ skuData, quantities: quantities.with(index, quantity) })}
        />
      ))}
    </Sheet>
  );
}
