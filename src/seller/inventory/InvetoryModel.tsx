import { useState } from 'react';

import { Inventory2 } from '@/core/api/Inventory';
import { isGone } from '@/core/http/isGone';
import { isRefusal } from '@/core/http/readFailure';
import { answerOr } from '@/core/sending/answerOr';
import { fill } from '@/i18n/fill';
import { getPack, usePack } from '@/i18n/usePack';
import { getStrings, useStrings } from '@/i18n/useStrings';
import { withLatinDigits } from '@/lib/amount';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { useOnChange } from '@/lib/useOnChange';
import { useSubmit } from '@/lib/useSubmit';
import { hasVariantStock, stockLeft } from '@/market/product/variantRules';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { confirmAlert } from '@/platform/confirmAlert';
import { sb } from '@/seller/kit/sb';
import { sellerListStrings } from '@/seller/kit/sellerListStrings';
import { SellerSheet } from '@/seller/kit/SellerSheet';
import { storeWords } from '@/seller/kit/storeWords';
import { productFormStrings } from '@/seller/products/form/productFormStrings';
import { fetchWithVariants } from '@/seller/products/productChanges';
import { fetchProduct } from '@/seller/products/SellerProduct';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet, Text } from '@/ui/primitives';
import { formStrings } from '@/ui/screen/formStrings';
import { toast } from '@/ui/toast';

import type { InventoryItem } from './InventoryItem';
import { inventoryStrings } from './inventoryStrings';

interface Props {
  isVisible: boolean;
  onPressCancel: () => void;
  item: InventoryItem;
  onInventoryUpdate: () => void;
}

const CORRECTION = 'Correction';

/** An adjustment of which nobody may know whether it has arrived. */
interface Try {
  change: number;
  /** What the tries before it have added. */
  added: number;
  /** All that was ever stocked before it. Unlike what is left, it does not change with a sale. */
  total: number;
  /** What the seller saw to be left, before the first try. */
  shown?: number;
  /** Which opening of the sheet it was made in. */
  opening: number;
}

function mayAddAgain(message: string) {
  const { maybeSent, sendAgain } = getPack(formStrings);
  return confirmAlert({
    title: maybeSent,
    message,
    confirmText: sendAgain,
    cancelText: getStrings().cancel,
  });
}

/** Adjusts the stock of one product. The picked reason stays for the next time. */
export function InvetoryModel({ isVisible, onPressCancel, item, onInventoryUpdate }: Props) {
  const { submit: submitLabel } = useStrings();
  const strings = usePack(inventoryStrings);
  const { seeVariants } = usePack(productFormStrings);
  const { tryLater } = usePack(sellerListStrings);
  // Buyers may have been here since the row was drawn.
  const product = useLoadWhile(isVisible, () => fetchWithVariants(item.id));
  const isByVariant = product !== undefined && hasVariantStock(product);
  const left = isByVariant ? stockLeft(product) : item.remained;
  const [amount, setAmount] = useState('');
  const [isCorrection, setIsCorrection] = useState(false);

  function openVariants() {
    onPressCancel();
    navigate(screens.variantList, { productId: item.id, screen: 2 });
  }

  const [opening, setOpening] = useState(0);
  const [lastTry, setLastTry] = useState<Try>();
  const sending = useSubmit(
    async () => {
      const now = await fetchProduct(item.id);
      if (hasVariantStock(now)) return 'variants';
      const { total = 0, remained = total } = now;
      const earlier = lastTry ?? { added: 0, total, change: 0, shown: item.remained };
      const hasArrived = total === earlier.total + earlier.change;
      // A colleague has adjusted it too, so that the total tells nothing.
      const isUnclear = earlier.change && !hasArrived && total !== earlier.total;
      if (isUnclear && !(await mayAddAgain(fill(strings.available, { n: remained })))) return false;
      const added = earlier.added + (hasArrived ? earlier.change : 0);
      if (!added || added !== Number(amount)) {
        const change = added ? String(Number(amount) - added) : amount;
        setLastTry({ added, total, change: Number(change), shown: earlier.shown, opening });
        const reply = await answerOr(
          Inventory2.putinventory(item.id, { total: change, reason: isCorrection ? 'correction' : null }),
          async () => {
            const now = await fetchProduct(item.id);
            const isAdded = Number(change) && now.total === total + Number(change);
            return isAdded ? fill(strings.available, { n: now.remained ?? now.total ?? '' }) : undefined;
          },
        ).catch((error: unknown) => {
          // Nothing of it can arrive any more.
          if (isRefusal(error)) setLastTry((tried) => tried && { ...tried, change: 0 });
          throw error;
        });
        toast.show(reply);
      }
      // The sheet may have been closed by now, and the next adjustment is another.
      setLastTry(undefined);
      return 'adjusted';
    },
    {
      what: ['stock', item.id],
      onDone: (outcome) => (outcome === 'variants' ? openVariants() : onPressCancel()),
      onError(error) {
        toast.show(storeWords(error) ?? tryLater);
        if (isGone(error)) onPressCancel();
      },
    },
  );
  // Whoever opens the sheet again, and sees what came of it, means another adjustment. In the same one they try again.
  const isOver = lastTry && lastTry.opening !== opening;
  const hasSeen = isOver && lastTry.shown !== item.remained;
  if (hasSeen && !amount && !sending.busy) setLastTry(undefined);
  // The list shows that it has arrived after all, so whoever types on means more. Less may also have been sold.
  const sum = lastTry ? lastTry.added + lastTry.change : 0;
  const hasCome =
    lastTry && !isOver && !sending.busy && sum > 0 && item.remained === (lastTry.shown ?? NaN) + sum;
  useOnChange(hasCome, () => {
    if (!hasCome) return;
    toast.show(fill(strings.available, { n: item.remained ?? '' }));
    setLastTry(undefined);
    onPressCancel();
  });
  // Also one that was begun before the seller left and came back.
  useOnChange(sending.busy, () => !sending.busy && onInventoryUpdate());

  return (
    <SellerSheet
      visible={isVisible}
      title={strings.adjustInventory}
      onClose={onPressCancel}
      sending={sending}
      onHidden={() => {
        setAmount('');
        setOpening((count) => count + 1);
      }}
      contentStyle={styles.fields}
    >
      <Text style={sb.body}>
        {item.name}
        {left !== undefined && ` • ${fill(strings.available, { n: left })}`}
      </Text>
      {isByVariant ? (
        <BrandButton icon="layers" title={seeVariants} onPress={openVariants} />
      ) : (
        <>
          <BrandField
            placeholder={strings.adjustmentAmount}
            value={amount}
            onChangeText={(typed) => setAmount(withLatinDigits(typed))}
          />
          <FieldFrame label={strings.reason}>
            <Dropdown
              data={[{ label: strings.correction, value: CORRECTION }]}
              labelField="label"
              valueField="value"
              placeholder={strings.selectReason}
              value={isCorrection ? CORRECTION : undefined}
              onChange={() => setIsCorrection(true)}
            />
          </FieldFrame>
          <BrandButton title={submitLabel} loading={sending.busy} onPress={() => sending.submit()} />
        </>
      )}
    </SellerSheet>
  );
}

const styles = StyleSheet.create({ fields: { gap: 14, paddingBottom: 12 } });
