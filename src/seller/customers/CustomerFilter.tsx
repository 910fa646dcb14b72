/*
 * Offers the entries of CUSTOMER_SORTS as options in a sheet and hands the id of the pressed one
 * to the parent. It keeps no choice of its own, so no option is marked as current.
 */
import { usePack } from '@/i18n/usePack';
import { SellerOption } from '@/seller/kit/SellerOption';
import { SellerSheet } from '@/seller/kit/SellerSheet';

import { CUSTOMER_SORTS } from './customerSorts';
import { customersStrings } from './customersStrings';

interface Props {
  visible: boolean;
  onClose: () => void;
  onChange: (id: string) => void;
}

export function CustomerFilter({ visible, onClose, onChange }: Props) {
  const strings = usePack(customersStrings);
  return (
    <SellerSheet visible={visible} title={strings.sortedBy} onClose={onClose}>
      {CUSTOMER_SORTS.map(({ id, label }) => (
        <SellerOption
          key={id}
          label={strings[label]}
          onPress={() => {
            // One press both applies the sort and puts the sheet away.
            onChange(id);
            onClose();
          }}
        />
      ))}
    </SellerSheet>
  );
}
