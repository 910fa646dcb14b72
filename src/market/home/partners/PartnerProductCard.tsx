/*
 * Shows one product of an outside shop as a link card: picture, brand badge, title, price if
 * known, and the seller's name. A press sends the product's id through `openPartnerProduct`, which
 * asks the server for the address and opens it.
 */
import { partnerPrice } from '@/core/format/money/shopPrices';
import { useSubmit } from '@/lib/useSubmit';
import { rowStyles } from '@/market/home/rowStyles';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { openPartnerProduct } from './openPartnerProduct';
import { partnerBrandOf } from './partnerBrandOf';
import { PartnerLogo } from './PartnerLogo';
import type { PartnerShop, PartnerShopProduct } from './partnerShopsApi';
import { partnerTexts } from './partnerTexts';

/**
 * The shop comes as its own prop because a product record does not say which shop it belongs to.
 */
export function PartnerProductCard({ shop, product }: { shop: PartnerShop; product: PartnerShopProduct }) {
  const { id, title, imageUrl, price, currency } = product;
  // `openPartnerProduct` turns a failed request into a toast itself, so the card only has to
  // report the busy state.
  const open = useSubmit(openPartnerProduct);
  // The test is for undefined and not for falsiness, so a price of 0 is still formatted.
  const cost = price === undefined ? undefined : partnerPrice(price, currency);
  const seller = partnerTexts.buyOn(shop.name);

  // Empty parts are left out of the spoken label: "Lamp" without a price at "Shop A" becomes
  // "Lamp, Buy on Shop A ↗".
  return (
    <Touchable
      role="link"
      accessibilityLabel={[title, cost, seller].filter(Boolean).join(', ')}
      aria-busy={open.busy}
      onPress={() => open.submit(id)}
      style={[rowStyles.card, styles.card]}
    >
      <UIImage
        source={{ uri: imageUrl }}
        hideImageDefault
        style={styles.picture}
        styleEmptyImage={styles.picture}
      />
      <View style={[rowStyles.cornerBadge, { backgroundColor: partnerBrandOf(shop.code).bg }]}>
        <PartnerLogo code={shop.code} name={shop.name} height={11} />
      </View>
      <View style={rowStyles.cardBody}>
        <Typography numberOfLines={2} style={styles.title}>
          {title}
        </Typography>
        {cost !== undefined && <Typography variant="strong">{cost}</Typography>}
        <Typography variant="caption" color="accent" numberOfLines={2}>
          {seller}
        </Typography>
      </View>
    </Touchable>
  );
}

/**
 * The minimum title height gives a one-line title the same room as a taller one up to 42, which
 * keeps the prices level across the row.
 */
const styles = StyleSheet.create({
  card: { width: 170 },
  picture: { height: 150, backgroundColor: P.surfaceAlt },
  title: { minHeight: 42 },
});
