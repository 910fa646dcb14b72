/*
 * Shows one wallet order with its cost, status and parcel, and lets the member cancel it while it
 * is paid but not yet purchased. The row never changes the order itself: a successful cancellation
 * goes to the owner through `onCancelled`, and the new status comes back as a prop. After a
 * failure it shows the server's words and asks the owner to reload.
 */
import { dotted } from '@/core/format/dotted';
import { serverWords } from '@/core/http/serverWords';
import { openWebUrl } from '@/core/openWebUrl';
import type { StringsOf } from '@/i18n/definePack';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { cancelWalletOrder } from '@/market/partner/client/partnerCatalogueApi';
import type { PartnerOrder } from '@/market/partner/client/PartnerOrder';
import { money } from '@/market/partner/client/partnerPrices';
import { ShopItemRow } from '@/market/partner/ShopItemRow';
import { showAlert } from '@/platform/alert';
import { confirmAlert } from '@/platform/confirmAlert';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { cs } from '@/ui/checkout/cs';
import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { myShopifyOrdersStrings } from './myShopifyOrdersStrings';
import { paidAmount } from './partnerOrderRules';
import { partnerOrderStrings } from './partnerOrderStrings';

type Texts = StringsOf<typeof myShopifyOrdersStrings>;

/**
 * A status without a text of its own is shown as the server wrote it, in place of an empty line. A
 * refund reads differently when the order was paid by gift card.
 */
function statusTextOf({ status, payToken }: PartnerOrder, strings: Texts): string {
  const texts = new Map([
    ['PAYING', strings.paying],
    ['PAID', strings.shopWalletStPaid],
    ['PURCHASED', strings.shopWalletStPurchased],
    ['SHIPPED', strings.shopWalletStShipped],
    ['DELIVERED', strings.shopWalletStDelivered],
    ['REFUNDED', payToken === 'GIFT' ? strings.shopWalletStRefundedGift : strings.shopWalletStRefunded],
  ]);
  return texts.get(status) ?? status;
}

interface Props {
  order: PartnerOrder;
  /**
   * Gets the answer to the cancel request. It may hold only some fields, so it is to be merged
   * over the order and not put in its place.
   */
  onCancelled: (change: Partial<PartnerOrder>) => void;
  /** Runs after a failure, because the order may be cancelled all the same. */
  reload: () => unknown;
}

export function ShopifyOrderRow({ order, onCancelled, reload }: Props) {
  const strings = usePack(myShopifyOrdersStrings);
  const { status, quantity, title, total, currency, trackingNumber, trackingUrl } = order;
  // The store's total, then what was charged. The rule for the latter takes its gift card wording
  // from the other pack, so that pack is read here as well. It is a hook and has to run at every
  // render.
  const cost = dotted(money(total, currency), paidAmount(order, usePack(partnerOrderStrings)));
  const parcel = dotted(order.carrier, trackingNumber);
  const { submit: cancel, busy } = useSubmit(
    async () => {
      // The question is part of the submitted work: a member who decides to keep the order ends it
      // here, with no request, no change and no alert.
      const isSure = await confirmAlert({
        title: strings.shopWalletCancelTitle,
        message: strings.shopWalletCancelNote,
        confirmText: strings.shopWalletCancelCta,
        cancelText: strings.shopWalletKeep,
        destructive: true,
      });
      if (isSure) onCancelled(await cancelWalletOrder(order.id));
    },
    (error) => {
      // The alert explains the failure, and the reload then shows what state the order is really
      // in.
      showAlert({ title: strings.shopWalletCancelFailed, message: serverWords(error) });
      reload();
    },
  );

  // A parcel with a number and a link becomes a button, one with only a number plain text, and
  // without a number nothing is shown. The cancel button appears for PAID alone, so it goes as
  // soon as the owner passes another status.
  return (
    <ShopItemRow image={order.image} shopName={order.shopName} title={title}>
      <Text numberOfLines={2} style={cs.name}>
        {quantity > 1 ? `${quantity}× ${title}` : title}
      </Text>
      <Text style={cs.body}>{cost}</Text>
      <Text style={[styles.status, status === 'REFUNDED' && styles.refunded]}>
        {statusTextOf(order, strings)}
      </Text>
      {trackingNumber && trackingUrl ? (
        <TextButton title={parcel} onPress={() => void openWebUrl(trackingUrl)} />
      ) : null}
      {trackingNumber && !trackingUrl ? <Text style={cs.mute}>{parcel}</Text> : null}
      {status === 'PAID' && (
        <BrandButton
          small
          variant="danger"
          title={strings.shopWalletCancelCta}
          loading={busy}
          onPress={cancel}
        />
      )}
    </ShopItemRow>
  );
}

const styles = StyleSheet.create({
  status: { fontFamily: fonts.PoppinsBold, fontSize: 13, color: P.redText },
  refunded: { color: P.mute },
});
