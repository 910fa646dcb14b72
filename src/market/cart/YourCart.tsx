/*
 * Draws the cart screen from what useCart returns: a loading state, an empty or failed state, or
 * the lines with a note for the seller. Each card gets cart.reload and trackChange, so a change
 * made in a card reaches the hook, and its isBusy comes back down to the bar at the bottom. The
 * form and the bar work with the same checkout submission.
 */
import { sumBy } from 'es-toolkit';

import { usePackWithoutArabic } from '@/market/usePackWithoutArabic';
import { CheckoutHeader } from '@/ui/checkout/CheckoutHeader';
import { cs } from '@/ui/checkout/cs';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { BrandField } from '@/ui/inputs/BrandField';
import { useRefreshControl } from '@/ui/list/useRefreshControl';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { FormScrollView } from '@/ui/screen/FormScrollView';
import { LoadingState } from '@/ui/states/LoadingState';

import { CartBar } from './CartBar';
import { CartItemCard } from './CartItemCard';
import { quantityOf } from './cartRules';
import { cartStrings } from './cartStrings';
import { cartTexts } from './cartTexts';
import { EmptyCart } from './EmptyCart';
import { useCart } from './useCart';

/**
 * Counts the note as typed. useCart trims it only when it is sent, so spaces at either end use up
 * some of the 300.
 */
const MAX_NOTE_LENGTH = 300;

/**
 * A pull to refresh keeps the list on screen, because the loading state needs status 'loading'
 * without cart.refreshing. The item count is tested before the status, so lines that are present
 * stay visible after a failed load, and only an empty list asks whether the load failed.
 */
export function YourCart() {
  const strings = usePackWithoutArabic(cartStrings);
  const { cart, status, items, trackChange, note, setNote, checkout, isBusy } = useCart();
  const refreshControl = useRefreshControl(cart);

  return (
    <Form sending={checkout} title={strings.yourCart}>
      <View style={cs.screen}>
        <CheckoutHeader title={strings.yourCart} step={0} />
        {status === 'loading' && !cart.refreshing ? (
          <LoadingState />
        ) : (
          <FormScrollView refreshControl={refreshControl} contentContainerStyle={[cs.pad, styles.list]}>
            {items.length === 0 ? (
              <EmptyCart hasFailed={status !== 'ready'} />
            ) : (
              <>
                <Text style={cs.mono}>{cartTexts.summary(sumBy(items, quantityOf))}</Text>
                {items.map((item) => (
                  <CartItemCard
                    key={item.id}
                    item={item}
                    reloadCart={cart.reload}
                    trackChange={trackChange}
                  />
                ))}
                <View>
                  <SectionTitle eyebrow={cartTexts.optional} title={cartTexts.note} />
                  <BrandField
                    multiline
                    isKept
                    accessibilityLabel={cartTexts.note}
                    placeholder={strings.placeholder}
                    maxLength={MAX_NOTE_LENGTH}
                    value={note}
                    onChangeText={setNote}
                    containerStyle={styles.note}
                  />
                </View>
              </>
            )}
          </FormScrollView>
        )}
        {items.length > 0 && <CartBar items={items} loading={isBusy} onCheckout={() => checkout.submit()} />}
      </View>
    </Form>
  );
}

const styles = StyleSheet.create({
  list: { gap: 14, paddingTop: 4, paddingBottom: 24 },
  note: { marginTop: 0 },
});
