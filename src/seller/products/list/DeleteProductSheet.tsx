/*
 * Asks for confirmation before a product is deleted, showing its picture, name, stock and store so
 * that the seller can tell which one it is. It deletes nothing and keeps no state: `onConfirm`
 * reports the decision, while the back button, cancel and the sheet's own closing all lead to
 * `onClose`.
 */
import { compact } from 'es-toolkit';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { sb } from '@/seller/kit/sb';
import { MediumView } from '@/seller/products/MediumView';
import type { SellerProduct } from '@/seller/products/SellerProduct';
import { useStockText } from '@/seller/products/useStockText';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { productListStrings } from './productListStrings';

interface Props {
  visible: boolean;
  onClose: () => void;
  /**
   * While this is missing the sheet still renders, with the picture, name and details left empty.
   */
  product?: SellerProduct;
  /**
   * Called without the product and without closing the sheet, so the caller has to know which one
   * is meant and see to `visible`.
   */
  onConfirm: () => void;
}

export function DeleteProductSheet({ visible, onClose, product, onConfirm }: Props) {
  const { back, cancel, confirm } = useStrings();
  const strings = usePack(productListStrings);
  // The product's own image comes first, then the first of its gallery; with neither, `medium` is
  // undefined.
  const medium = product?.image ? { url: product.image } : product?.gallery[0];
  // "available" reads the same in every language here.
  const stockText = useStockText('available');
  // `compact` drops empty parts before they are joined, so a product without a store shows its
  // stock text alone, with no stray bullet. The hook above runs in every render, and only the
  // function it returns waits for a product.
  const details = product && compact([stockText(product), product.store?.name]).join(' • ');

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      leading={<IconButton icon="chevron-left" label={back} onPress={onClose} />}
      title={strings.title_delete_product}
      right={null}
      contentStyle={styles.content}
    >
      <Text style={sb.body}>{strings.title_delete1}</Text>
      <View style={[sb.card, styles.card]}>
        <MediumView medium={medium} contentFit="contain" style={styles.picture} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={sb.title}>
            {product?.name}
          </Text>
          <Text style={sb.meta}>{details}</Text>
        </View>
      </View>
      <View style={styles.buttons}>
        <BrandButton variant="secondary" title={cancel} onPress={onClose} style={styles.button} />
        <BrandButton variant="danger" title={confirm} onPress={onConfirm} style={styles.button} />
      </View>
    </Sheet>
  );
}

/**
 * Two buttons of at least 40% fit beside each other and grow to fill the row; where their titles
 * need more room, the second wraps below.
 */
const styles = StyleSheet.create({
  content: { gap: 14, paddingTop: 4 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, marginHorizontal: 0, marginBottom: 0 },
  picture: { width: 72, height: 72, borderRadius: 12, overflow: 'hidden' },
  texts: { flex: 1, gap: 4 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  button: { flexGrow: 1, minWidth: '40%', paddingHorizontal: 8 },
});
