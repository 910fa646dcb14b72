/*
 * Lets a buyer ask for the refund of one item of an order. The route brings an item and its order;
 * each render works out which lines can still be asked for and settles on one current `line`,
 * which feeds the card, the steps and the request. Sending needs a reason, then notes the id as
 * asked, clears the reason and goes on to the confirmation. That state outlives the request, so a
 * buyer who comes back is offered what remains.
 */
import { useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useState } from 'react';

import { dotted } from '@/core/format/dotted';
import { serverWords } from '@/core/http/serverWords';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { ItemThumb } from '@/market/cart/ItemThumb';
import { BottomBar } from '@/market/checkout/BottomBar';
import { groupLines, hasRefund, isUnshipped } from '@/market/orders/orderRules';
import { ordersStrings } from '@/market/orders/ordersStrings';
import { useFiat } from '@/money/region/useFiat';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BigButton } from '@/ui/buttons/BigButton';
import { CheckoutHeader } from '@/ui/checkout/CheckoutHeader';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { Icon } from '@/ui/icons/Icon';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { ReasonRow } from './ReasonRow';
import { refundStrings } from './refundStrings';
import { requestRefund } from './requestRefund';

/**
 * `text` names an entry of `refundStrings` and serves as the row's key, its label and the chosen
 * value. `as const` keeps these names literal, which the type of `reason` is built from.
 */
const REASONS = [
  { icon: 'truck', text: 'neverArrived' },
  { icon: 'alert-triangle', text: 'damaged' },
  { icon: 'shuffle', text: 'wrongProduct' },
] as const;

/**
 * Shown in this order. `shipBack` drops out when the buyer has nothing to send back, so its name
 * must stay in step with the filter below.
 */
const NEXT_STEPS = [
  { icon: 'clock', text: 'sellerReviews' },
  { icon: 'truck', text: 'shipBack' },
  { icon: 'credit-card', text: 'moneyBack' },
] as const;

export function RefundPage() {
  const { productData, mainData: order } = useRouteParams(screens.refund);
  // A pick by id and not the line itself, because the lines are derived anew on each render and a
  // pick can stop being on offer.
  const [chosenId, setChosenId] = useState<string>();
  const strings = usePack(refundStrings);
  const { failed, qty } = usePack(ordersStrings);
  const fiat = useFiat();
  const navigation = useNavigation();
  const [reason, setReason] = useState<(typeof REASONS)[number]['text']>();
  // Whoever comes back from a request may mean the next piece.
  const [askedIds, setAskedIds] = useState<string[]>([]);
  // Leaves out what is cancelled, has a refund already or was asked for on this page. The last
  // check is needed because `order` comes from the route and is not loaded again after a request.
  // An order without lines gives undefined.
  const productOrder = order.productOrder?.filter(
    (one) => !one.isCancelled && !hasRefund(one) && !askedIds.includes(one.id),
  );
  const products = groupLines({ productOrder });
  // Set only once the routed item itself has been asked for. With pieces 1 and 2 and 1 in the
  // route, sending 1 makes `askedIds` [1], and `next` becomes the line of 2.
  const next = askedIds.includes(productData.id) ? products[0] : undefined;
  // The order of the fallbacks matters. A pick counts while it is on offer; if 1 is in the route
  // and 2 was picked and sent, 2 is no longer found, `next` is undefined and the line is 1 again.
  // When nothing remains, the routed item stays, so there is always a line to draw.
  const line = products.find(({ id }) => id === chosenId) ?? next ?? productData;
  // With `||` a price of 0 falls back to `defaultPrice` as a missing one does.
  const price = line.price || line.defaultPrice;
  // A date that cannot be parsed gives an invalid object instead of throwing, and its row is then
  // left out.
  const date = dayjs(order.createdAt);
  // Follows both the line and the reason, so the steps change as soon as the buyer picks another
  // of either.
  const nothingBack = isUnshipped(line) || reason === 'neverArrived';

  const sending = useSubmit(
    async () => {
      // The button is disabled without a reason as well. The check here also narrows the type, so
      // that `reason` can index the strings.
      if (!reason) return;
      // What goes out is the text that the buyer read, not the key of the reason.
      await requestRefund(line.id, strings[reason]);
      // Has to come after the request: if that throws, the item stays on offer and the reason
      // stays chosen for another try.
      setAskedIds([...askedIds, line.id]);
      setReason(undefined);
      // The buyer may have left while the request was under way. A toast tells them then, and no
      // confirmation opens over the screen they are on. `nothingBack` is still the value from the
      // sending render, although the reason has just been cleared.
      if (navigation.isFocused()) navigate(screens.refundConfirm, { mainData: order, nothingBack });
      else toast.show(strings.sentTitle);
    },
    (error) => toast.show(serverWords(error) ?? failed),
  );

  return (
    <Form sending={sending} title={strings.requestTitle}>
      <View style={cs.screen}>
        <CheckoutHeader eyebrow={strings.requestEyebrow} title={strings.requestTitle} />
        <ScrollView contentContainerStyle={[cs.pad, styles.content]}>
          <FramedCard style={styles.product}>
            <ItemThumb uri={line.productImage} size={72} />
            <View style={styles.texts}>
              {date.isValid() && (
                <Text style={cs.mono}>{fill(strings.ordered, { date: date.format('DD MMM YYYY') })}</Text>
              )}
              <Text numberOfLines={2} style={cs.name}>
                {line.productName}
              </Text>
              {/* Also where the order has several: each is refunded by itself. */}
              <Text style={cs.body}>{dotted(fill(qty, { n: 1 }), price && fiat.format(price, 'USD'))}</Text>
            </View>
          </FramedCard>
          {products.length > 1 && (
            <View role="radiogroup" style={[styles.reasons, styles.products]}>
              {products.map((one) => (
                <ReasonRow
                  key={one.id}
                  icon="package"
                  label={dotted(one.productName, one.variantColor, one.variantSize)}
                  chosen={one.id === line.id}
                  onChoose={() => setChosenId(one.id)}
                />
              ))}
            </View>
          )}
          <SectionTitle eyebrow={strings.step1} title={strings.whatHappened} />
          <View style={styles.reasons}>
            {REASONS.map(({ icon, text }) => (
              <ReasonRow
                key={text}
                icon={icon}
                label={strings[text]}
                chosen={reason === text}
                onChoose={() => setReason(text)}
              />
            ))}
          </View>
          <SectionTitle eyebrow={strings.step2} title={strings.whatNext} />
          <FramedCard style={styles.steps}>
            {NEXT_STEPS.filter(({ text }) => !(nothingBack && text === 'shipBack')).map(({ icon, text }) => (
              <View key={text} style={styles.step}>
                <View style={brand.iconTile}>
                  <Icon name={icon} size={18} color={P.onYellow} />
                </View>
                <Text style={[cs.body, styles.texts]}>{strings[text]}</Text>
              </View>
            ))}
          </FramedCard>
        </ScrollView>
        <BottomBar>
          <BigButton
            title={strings.send}
            icon="send"
            disabled={!reason}
            loading={sending.busy}
            onPress={() => sending.submit()}
          />
        </BottomBar>
      </View>
    </Form>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: 24 },
  product: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  products: { marginTop: 14 },
  reasons: { gap: 10 },
  steps: { gap: 12 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
