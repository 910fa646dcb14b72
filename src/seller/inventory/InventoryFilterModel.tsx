import { usePack } from '@/i18n/usePack';
import { type OnSort, SortSheet, useCommonSorts } from '@/seller/kit/SortSheet';

import { inventoryStrings } from './inventoryStrings';

interface Props {
  isVisible: boolean;
  onPressCancle: () => void;
  onSortByQuantity: OnSort;
  onSortByPublicaton: OnSort;
  onSortByProduct: OnSort;
  onSaveFilter: () => void;
  onReset: () => void;
}

export function InventoryFilterModel({
  isVisible,
  onPressCancle,
  onSortByQuantity,
  onSortByPublicaton,
  onSortByProduct,
  onSaveFilter,
  onReset,
}: Props) {
  const strings = usePack(inventoryStrings);
  const byQuantity = {
    title: strings.quantity,
    onSort: onSortByQuantity,
    options: [
      { code: 'biggestToSmallest', label: strings.mostFirst },
      { code: 'smallestToBigger', label: strings.leastFirst },
    ],
  };
  return (
    <SortSheet
      visible={isVisible}
      onClose={onPressCancle}
      groups={[byQuantity, ...useCommonSorts(onSortByPublicaton, onSortByProduct)]}
      onSave={onSaveFilter}
      onReset={onReset}
    />
  );
}
