import { usePack } from '@/i18n/usePack';
import { lazyComponent } from '@/lib/lazyComponent';
import { Sheet } from '@/ui/overlays/Sheet';

import { quickBuyStrings } from './quickBuy/quickBuyStrings';
import type { ProductSummary } from './quickBuy/quickOffer';

const QuickBuy = lazyComponent(async () => (await import('./quickBuy/QuickBuy')).QuickBuy);

interface Props {
  product: ProductSummary | undefined;
  visible: boolean;
  onClose: () => void;
}

/** Buys a product without leaving the screen. Each opening starts afresh, because a sheet mounts its content only while it shows. */
export function ProductBuySheet({ product, visible, onClose }: Props) {
  const strings = usePack(quickBuyStrings);
  if (!product) return null;
  return (
    <Sheet visible={visible} onClose={onClose} title={`🛒 ${strings.scShop}`}>
      <QuickBuy key={product.id} product={product} onClose={onClose} />
    </Sheet>
  );
}
