/*
 * Draws one partner product as a pressable card: picture, badges over it, then title, prices,
 * stock note and the shop that sells it. The card loads nothing and keeps no state; the product
 * comes in as `item`. A press opens the app's own product screen by id, not the partner's site.
 * Some parts hang on the data: the discount badge needs a percentage above 0, the struck price an
 * `oldPrice` that is neither missing nor 0, and the stock note a false `inStock`.
 */
import { dotted } from '@/core/format/dotted';
import { affiliateMoney } from '@/core/format/money/shopPrices';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { rowStyles } from '@/market/home/rowStyles';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { AffiliateDeal } from './affiliateApi';
import { affiliateStrings } from './affiliateStrings';
import { openAffiliateProduct } from './openAffiliate';

/** `wide` fills a cell of a grid. */
export function AffiliateCard({ item, wide }: { item: AffiliateDeal; wide?: boolean }) {
  const strings = usePack(affiliateStrings);
  const { id, title, partner, imageUrl, price, oldPrice, currency, discountPercent, inStock } = item;

  // The label names product, shop and price, while `spoken` adds what the discount badge and the
  // red note show. For a discount of 20 on a sold-out item its parts are "-20%" and the
  // out-of-stock text; a part that doesn't apply is passed as `false`.
  return (
    <Touchable
      accessibilityLabel={`${title}, ${partner.name}, ${affiliateMoney(price, currency)}`}
      spoken={dotted(discountPercent > 0 && `-${discountPercent}%`, !inStock && strings.outOfStock)}
      onPress={() => openAffiliateProduct(id)}
      style={[rowStyles.card, wide ? styles.wide : styles.narrow]}
    >
      <UIImage source={{ uri: imageUrl }} standIn="picture" contentFit="contain" style={styles.picture} />
      <View style={styles.badges}>
        <View style={[styles.badge, styles.partner]}>
          <Typography variant="caption" color="onYellow" numberOfLines={1}>
            {partner.name}
          </Typography>
        </View>
        {discountPercent > 0 && (
          <View style={[styles.badge, styles.discount]}>
            <Typography
              variant="caption"
              color="onRed"
              style={styles.percent}
            >{`-${discountPercent}%`}</Typography>
          </View>
        )}
      </View>
      <View style={rowStyles.cardBody}>
        <Typography numberOfLines={2} style={styles.title}>
          {title}
        </Typography>
        <View style={styles.prices}>
          <Typography variant="strong">{affiliateMoney(price, currency)}</Typography>
          {oldPrice ? (
            <Typography variant="caption" style={styles.struck}>
              {affiliateMoney(oldPrice, currency)}
            </Typography>
          ) : null}
        </View>
        {!inStock && (
          <Typography variant="caption" color="redText">
            {strings.outOfStock}
          </Typography>
        )}
        <Typography variant="caption" color="accent" numberOfLines={2}>
          {`${fill(strings.buyOn, { store: partner.name })}\u00A0↗`}
        </Typography>
      </View>
    </Touchable>
  );
}

/**
 * Narrow cards have a fixed width for the side-scrolling row. In the badges the partner's name
 * shrinks, at 80% of the width at most, so that the discount keeps its room. The percentage is set
 * left to right to keep its minus sign in front in right-to-left languages.
 */
const styles = StyleSheet.create({
  narrow: { width: 170 },
  wide: { flexGrow: 1 },
  picture: { aspectRatio: 1, backgroundColor: P.white },
  badges: {
    position: 'absolute',
    top: 8,
    start: 8,
    end: 8,
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 4,
  },
  badge: { paddingHorizontal: 7, paddingVertical: 2, borderRadius: 8 },
  partner: { flexShrink: 1, maxWidth: '80%', backgroundColor: P.yellow },
  discount: { backgroundColor: P.red },
  percent: { writingDirection: 'ltr' },
  title: { minHeight: 42 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  struck: { textDecorationLine: 'line-through' },
});
