/*
 * Lists what can be done with one product and reports the tapped row as a code. A tap first closes
 * the sheet, and `closeThen` keeps the choice until the sheet tells through `onHidden` that it is
 * gone. Whatever the choice opens therefore never has to share the screen with this sheet.
 */
import { useAiVideo } from '@/ai/video/useAiVideo';
import { usePack } from '@/i18n/usePack';
import { SellerSheet } from '@/seller/kit/SellerSheet';
import type { SellerProduct } from '@/seller/products/SellerProduct';
import type { IconName } from '@/ui/icons/Icon';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { useAfterHidden } from '@/ui/overlays/useAfterHidden';

import { productListStrings } from './productListStrings';

/** "1" edits, "2" duplicates, "3" archives, "4" deletes and "5" makes an AI video. */
export type ProductAction = '1' | '2' | '3' | '4' | '5';

interface Props {
  visible: boolean;
  onClose: () => void;
  /** Called once the sheet has left the screen. */
  onChange: (id: ProductAction) => void;
  /**
   * May be missing or partial: without a name the eyebrow falls back to a general text, and
   * without an id there is no row for a video.
   */
  product?: Partial<Pick<SellerProduct, 'id' | 'name'>>;
}

export function Action({ visible, onClose, onChange, product }: Props) {
  const strings = usePack(productListStrings);
  const { canUse } = useAiVideo();
  // The two belong together: a choice held by `closeThen` is let go by `onHidden`, which the sheet
  // below must be given.
  const { closeThen, onHidden } = useAfterHidden(onClose);

  const row = (id: ProductAction, icon: IconName, label: string, look?: { danger?: true; last?: true }) => (
    <BrandSheetRow
      key={id}
      icon={icon}
      label={label}
      onPress={() => closeThen(() => onChange(id))}
      {...look}
    />
  );

  return (
    <SellerSheet
      visible={visible}
      onClose={onClose}
      onHidden={onHidden}
      eyebrow={product?.name ? `Product · ${product.name}` : 'Seller mode · Product'}
      title={strings.actions}
    >
      {row('1', 'edit-3', strings.editProduct)}
      {canUse && product?.id ? row('5', 'film', strings.aivCreateVideo) : null}
      {row('2', 'copy', strings.duplicate)}
      {row('3', 'archive', strings.archived)}
      {row('4', 'trash-2', strings.deleteProduct, { danger: true, last: true })}
    </SellerSheet>
  );
}
