import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import type { PostProduct } from '@/social/post/Post';
import { Avatar } from '@/ui/images/Avatar';
import { Sheet } from '@/ui/overlays/Sheet';
import { ListRow } from '@/ui/rows/ListRow';

interface Props {
  product: PostProduct;
  visible: boolean;
  onClose: () => void;
}

/** @provisional The quick-buy sheet of a product. For now it only leads to the product's page. */
export function ProductBuySheet({ product, visible, onClose }: Props) {
  function openProduct() {
    onClose();
    navigate(screens.productDetails, { data: { id: product.id } });
  }

  return (
    <Sheet visible={visible} onClose={onClose}>
      <ListRow
        title={product.name ?? ''}
        leading={<Avatar uri={product.image} standIn="picture" />}
        chevron
        onPress={openProduct}
      />
    </Sheet>
  );
}
