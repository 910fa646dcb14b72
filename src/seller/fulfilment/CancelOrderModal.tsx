/*
 * The first step of a cancellation: the seller ticks products and passes them on for review. The
 * ticks are kept as product ids and turned back into order entries only when review is pressed.
 * Nothing is cancelled here.
 */
import { xor } from 'es-toolkit';
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import type { OrderedProduct } from '@/market/orders/MarketOrder';
import { orderActionStrings } from '@/market/orders/orderActionStrings';
import { sb } from '@/seller/kit/sb';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { Sheet, type SheetProps } from '@/ui/overlays/Sheet';
import { Text } from '@/ui/primitives';
import { toast } from '@/ui/toast';

import { DoneCancleBtn } from './DoneCancleBtn';
import { EntryRow } from './EntryRow';
import { fulfilmentStrings } from './fulfilmentStrings';

interface Props extends Pick<SheetProps, 'visible' | 'onHidden'> {
  onClose: () => void;
  orderDetails: OrderedProduct[];
  /** Gets the chosen ones, at least one. */
  onPressYes: (chosen: OrderedProduct[]) => void;
}

/** Asks which products to cancel. All variants of a product go together. */
export function CancelOrderModal({ orderDetails, onPressYes, ...sheet }: Props) {
  const strings = usePack(fulfilmentStrings);
  const { cancel_order } = usePack(orderActionStrings);
  // Ids rather than entries, so one tick marks each variant. `xor` adds an id that is absent and
  // removes one that is present.
  const [productIds, setProductIds] = useState<string[]>([]);

  function review() {
    // With entries A red, A blue and B, ticking A stores one id and yields two entries. Filtering
    // the current entries also drops an id that has left the order since it was ticked.
    const chosen = orderDetails.filter(({ product }) => productIds.includes(product.id));
    // An empty choice only shows a hint, and the sheet stays open.
    if (chosen.length > 0) onPressYes(chosen);
    else toast.show(strings.selectProduct);
  }

  return (
    <Sheet
      {...sheet}
      title={cancel_order}
      footer={<DoneCancleBtn title={strings.review} onPressCancle={sheet.onClose} onPressDone={review} />}
    >
      <Text style={sb.body}>{strings.title_cancel_order1}</Text>
      {orderDetails.map((entry, place) => (
        <Checkbox
          key={`${entry.product.id} ${place}`}
          label={entry.product.name}
          checked={productIds.includes(entry.product.id)}
          onChange={() => setProductIds(xor(productIds, [entry.product.id]))}
        >
          <EntryRow entry={entry} />
        </Checkbox>
      ))}
    </Sheet>
  );
}
