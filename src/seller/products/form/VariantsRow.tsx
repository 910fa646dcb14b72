import { dotted } from '@/core/format/dotted';
import { usePack } from '@/i18n/usePack';
import type { Id } from '@/lib/sameId';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandRow } from '@/ui/rows/BrandRow';

import { productFormStrings } from './productFormStrings';

interface Props {
  productId: Id;
  label: string;
  value: string;
}

/** In place of a field that does not count, since each size and colour has its own. Leads to where they are set. */
export function VariantsRow({ productId, label, value }: Props) {
  const { seeVariants } = usePack(productFormStrings);
  return (
    <BrandRow
      icon="layers"
      label={dotted(label, value)}
      sub={seeVariants}
      onPress={() => navigate(screens.variantList, { productId, screen: 2 })}
    />
  );
}
