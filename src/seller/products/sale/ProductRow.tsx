/*
 * Draws one product with its price, the state of its sale entry and what the seller can do with
 * it. The entry in the product decides what is shown, and the draft lies over it while the seller
 * edits: a value that was not typed falls back to the entry, then to a default. Editing swaps the
 * buttons for an EntryEditor, whose changes go up through onDraft. Sending and withdrawing both
 * end in onChanged, so the row does not alter the entry itself but waits for new props.
 */
import { bfErrorKey, useBlackFridayStrings } from '@/config/season/seasonTexts';
import { readFailure } from '@/core/http/readFailure';
import { isWebUrl } from '@/core/openWebUrl';
import { useLanguage } from '@/i18n/appLanguage';
import { useSubmit } from '@/lib/useSubmit';
import { BlackFridayApi } from '@/market/home/sale/BlackFridayApi';
import type { SellerSaleProduct } from '@/market/home/sale/SaleEntry';
import type { SaleEvent } from '@/market/home/sale/SaleEvent';
import { hasVariantPrices, variantPrices } from '@/market/product/variantRules';
import { confirmAlert } from '@/platform/confirmAlert';
import { sb } from '@/seller/kit/sb';
import { SellerPill, type SellerPillTone } from '@/seller/kit/SellerPill';
import { useProductOfRow } from '@/seller/products/useProductOfRow';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { EntryEditor } from './EntryEditor';
import { bfMoney, bfPrices, mayEnter } from './saleRules';

/**
 * A status that is not listed here, such as WITHDRAWN, gets the "soft" tone where the pill is
 * drawn.
 */
const TONES: Record<string, SellerPillTone> = {
  PENDING: 'yellow',
  APPROVED: 'green',
  REJECTED: 'red',
  SUSPENDED: 'red',
};

/** What the seller makes of an entry before it is sent. */
export interface EntryDraft {
  /**
   * Set by the entry button and unset by closing the form, while the other two values stay in the
   * draft for the next opening.
   */
  isEditing: boolean;
  /**
   * Kept as text, because an emptied field is a state of its own that a number could not hold.
   */
  discount: string;
  scope: string;
}

interface Props {
  product: SellerSaleProduct;
  event: SaleEvent;
  isOpen: boolean;
  /** When the list was asked for. */
  listedAt?: number;
  /** Kept outside, since a row that is scrolled away is forgotten. */
  draft?: Partial<EntryDraft>;
  /**
   * Takes just the values that changed; the owner must merge them into the draft, or typing a
   * discount would drop the scope and close the form.
   */
  onDraft: (changes: Partial<EntryDraft>) => void;
  /**
   * Has the list read again. It is awaited after a withdrawal, so the button stays busy until the
   * new data is in.
   */
  onChanged: () => unknown;
}

export function ProductRow({ product, event, isOpen, listedAt, draft = {}, onDraft, onChanged }: Props) {
  const text = useBlackFridayStrings();
  const language = useLanguage();
  const { entry } = product;
  // The typed value goes first, then the entry's discount, then the event's minimum: with an entry
  // at 25 and a minimum of 10 the field starts at "25". The default replaces undefined alone, so a
  // field that was emptied stays empty.
  const { isEditing, discount = String(entry?.discountPct ?? event.minDiscountPct) } = draft;
  // A withdrawn entry still shows its pill, but counts as none for the prices and for the label of
  // the button.
  const current = entry && entry.status !== 'WITHDRAWN' ? entry : undefined;
  const saveLabel = text(current ? 'update' : 'enroll');
  // An absent amount is written as zero in the product's currency.
  const money = (amount?: number) => bfMoney(amount, product.currency, language);
  // The listed product does not carry the prices of its sizes, so they are read per row. Until
  // that answer comes the row uses the single price from the list.
  const offered = useProductOfRow(product.id, listedAt);
  const ofSizes = offered && hasVariantPrices(offered) ? variantPrices(offered) : undefined;
  // With prices per size these go first; otherwise the product's own price stands alone, or 0 when
  // it has none. The editor chooses a little differently: without prices per size it prefers the
  // reference price stored in the entry.
  const prices = ofSizes ?? [product.price ?? 0];

  // Asks first, and sends nothing when the seller declines. Success and failure both lead to
  // onChanged, because a lost answer does not tell whether the entry is still there.
  const withdrawing = useSubmit(
    async () => {
      // The button needs an entry to be drawn; this check narrows the type so that its id can be
      // used after the question.
      if (!entry) return;
      const isSure = await confirmAlert({
        title: text('withdraw'),
        message: text('withdrawConfirm'),
        cancelText: text('cancel'),
        confirmText: text('withdraw'),
        destructive: true,
      });
      if (!isSure) return;
      await BlackFridayApi.withdraw(entry.id);
      toast.show(text('withdrawn'));
      await onChanged();
    },
    (error) => {
      // Withdrawing has no field to put a message under, so the failure is shown as a toast.
      toast.show(text(bfErrorKey(readFailure(error).code)), toast.LONG);
      // It may be withdrawn all the same.
      void onChanged();
    },
  );

  return (
    <View style={[sb.card, styles.card]}>
      <View style={styles.head}>
        <UIImage
          source={{ uri: isWebUrl(product.image) ? product.image : undefined }}
          standIn="picture"
          style={styles.picture}
        />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={sb.title}>
            {product.name}
          </Text>
          {current ? (
            <Text style={sb.body}>
              <Text style={styles.struck}>{money(current.referencePrice)}</Text>
              {`  ${money(current.salePrice)}  -${current.discountPct}%`}
            </Text>
          ) : (
            <Text style={sb.meta}>
              {text('priceNow', { price: bfPrices(prices, product.currency, language) })}
            </Text>
          )}
          {!product.eligible && <Text style={sb.meta}>{text('notEligible')}</Text>}
          {entry && <SellerPill label={text(`st_${entry.status}`)} tone={TONES[entry.status] ?? 'soft'} />}
          {entry?.reason && ['REJECTED', 'SUSPENDED'].includes(entry.status) ? (
            <Text style={styles.alert}>{text('reason', { reason: entry.reason })}</Text>
          ) : null}
        </View>
      </View>
      {isEditing ? (
        <EntryEditor
          product={product}
          references={ofSizes ?? [entry?.referencePrice ?? product.price ?? 0]}
          event={event}
          saveLabel={saveLabel}
          discount={discount}
          onDiscount={(typed) => onDraft({ discount: typed })}
          scope={draft.scope ?? entry?.scope ?? 'event'}
          onScope={(scope) => onDraft({ scope })}
          onClose={() => onDraft({ isEditing: false })}
          onSaved={onChanged}
        />
      ) : (
        <View style={styles.buttons}>
          {mayEnter(product, isOpen) && (
            <BrandButton
              small
              variant={entry ? 'ghost' : 'primary'}
              title={saveLabel}
              accessibilityLabel={`${saveLabel}: ${product.name}`}
              onPress={() => onDraft({ isEditing: true })}
            />
          )}
          {entry?.canWithdraw && (
            <BrandButton
              small
              variant="secondary"
              title={text('withdraw')}
              accessibilityLabel={`${text('withdraw')}: ${product.name}`}
              loading={withdrawing.busy}
              onPress={withdrawing.submit}
            />
          )}
        </View>
      )}
    </View>
  );
}

/**
 * The texts take the width that the 72 wide picture and the gap leave, so a long name wraps beside
 * it.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  head: { flexDirection: 'row', gap: 12 },
  picture: { width: 72, height: 72, borderRadius: 12 },
  texts: { flex: 1, gap: 4 },
  struck: { textDecorationLine: 'line-through', color: P.mute },
  alert: { fontSize: 13, color: P.redText },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});
