/*
 * Shows the head of a product page: the name with an optional action beside it, the stars, and the
 * price with a stock tag. Price and stock come from the offer, the rest from the product. For an
 * auction the whole price row is left out, and the stock tag goes with it.
 */
import type { ReactNode } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { Rating } from '@/market/catalogue/controls/Rating';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { priceBeforeSale } from '@/market/product/productRules';
import { productStrings } from '@/market/product/productStrings';
import { useFiat } from '@/money/region/useFiat';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import type { Offer } from './offerOf';

/**
 * The highest stock that still gets the warning: 5 shows how many are left, 6 shows the plain
 * in-stock tag.
 */
const FEW_LEFT = 5;

function StockTag({ offer: { isOutOfStock, stock = 0 } }: { offer: Offer }) {
  const { pdOutOfStock } = useStrings();
  const strings = usePack(productStrings);
  // Goes before the look at the number, so an offer marked as out of stock says so whatever its
  // stock count is.
  if (isOutOfStock) return <Tag label={pdOutOfStock} tone="danger" />;
  // A stock that is missing counts as 0. Without the out-of-stock mark neither case proves
  // anything to the buyer, so no tag is shown.
  if (stock <= 0) return null;
  return stock > FEW_LEFT ? (
    <Tag label={strings.inStock} tone="success" />
  ) : (
    <Tag label={fill(strings.fewLeft, { n: stock })} tone="warning" />
  );
}

interface Props {
  product: ProductRecord;
  offer: Offer;
  /** Beside the name. */
  action?: ReactNode;
}

/** Name, stars and price. An auction's price is in its panel. */
export function ProductHeading({ product, offer, action }: Props) {
  const { format } = useFiat();
  const { name, rating, reviews, currency } = product;
  // Undefined means there is no earlier price to strike through, and the offer's price then stands
  // alone.
  const before = priceBeforeSale(product, offer.price);

  return (
    <View style={styles.heading}>
      <View style={styles.row}>
        <Typography role="heading" variant="heading" style={styles.name}>
          {name}
        </Typography>
        {action}
      </View>
      {rating ? (
        <View style={styles.row}>
          <Rating rating={rating} />
          <Typography variant="caption">{`${rating.toFixed(1)} (${reviews.length})`}</Typography>
        </View>
      ) : null}
      {!product.auction && (
        <View style={styles.row}>
          <Typography variant="display">{format(offer.price, currency)}</Typography>
          {before !== undefined && (
            <Typography color="mute" style={styles.struck}>
              {format(before, currency)}
            </Typography>
          )}
          <View style={styles.stock}>
            <StockTag offer={offer} />
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * The name takes all the width the action leaves, so a long one wraps instead of pushing the
 * action out. The automatic start margin moves the stock tag to the far end of its row, in either
 * writing direction.
 */
const styles = StyleSheet.create({
  heading: { gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1, fontSize: 20, lineHeight: 28 },
  struck: { textDecorationLine: 'line-through' },
  stock: { marginStart: 'auto' },
});
