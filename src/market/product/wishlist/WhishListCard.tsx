/*
 * Draws one wishlist entry: picture, name, store, chosen colour and size, and price, plus a token
 * price and a cart button where the build switch allows them. The price comes from useEntryPrice,
 * which may replace the listed one, and the same value feeds the price text, the token line and
 * the product page that a tap opens. Removing and adding to the cart are left to the parent
 * through the two callbacks.
 */
import { VideoStill } from '@/components/video/VideoStill';
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { dotted } from '@/core/format/dotted';
import { useCartEntries } from '@/market/catalogue/cartEntries';
import { isVideoUrl } from '@/market/product/productRules';
import { withColors } from '@/market/product/withColors';
import { usePackWithoutArabic } from '@/market/usePackWithoutArabic';
import { useFiat } from '@/money/region/useFiat';
import { push } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { Tag } from '@/ui/marks/Tag';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { useEntryPrice } from './useEntryPrice';
import { tokenLine, type WishlistEntry } from './WishlistEntry';
import { wishlistStrings } from './wishlistStrings';

interface Props {
  data: WishlistEntry;
  /** When the list was asked for. */
  askedAt?: number;
  /**
   * Both callbacks get the entry as it was listed, without the price that the card may have
   * fetched since.
   */
  handleRemove: (entry: WishlistEntry) => void;
  addToCart: (entry: WishlistEntry) => void;
}

/**
 * A missing or empty address gives the package icon. The address of a video needs a still, since
 * the thumbnail may be either kind.
 */
function Thumbnail({ uri }: { uri: string | undefined }) {
  if (!uri) return <Icon name="package" size={28} color={P.mute} />;
  return isVideoUrl(uri) ? (
    <VideoStill uri={uri} style={styles.media} />
  ) : (
    <UIImage source={{ uri }} style={styles.media} />
  );
}

/** The entry's own `currency` is a token; a product's is that of its price. */
function openEntry({ productId, productName, thumbnail, variant, price, productCurrency }: WishlistEntry) {
  // An entry of the wholesale catalogue may have only a `bigbuyProductId`, and then there is no
  // page to open. The gallery is an array even without a thumbnail, as the product type has it.
  if (productId)
    push(screens.productDetails, {
      data: {
        id: productId,
        name: productName,
        gallery: thumbnail ? [{ url: thumbnail }] : [],
        price,
        currency: productCurrency,
      },
      variant,
    });
}

export function WhishListCard({ data, askedAt, handleRemove, addToCart }: Props) {
  const strings = usePackWithoutArabic(wishlistStrings);
  const { format, pay } = useFiat();
  const { productId, productName, storeName, variant } = data;
  // Price and currency come as a pair from one source and must stay together. If the list says 14
  // and the product's own price is 16, the card shows 16 in the currency that came with it.
  const { price, productCurrency } = useEntryPrice(data, askedAt);
  const sellsForTokens = isCryptoRewardsEnabled();
  // The variant has to match as well: a shirt in M in the cart does not mark the same shirt in L.
  // An entry without a variant matches only a cart entry whose `variantId` is undefined.
  const isInCart = useCartEntries().some(
    (entry) => entry.productId === productId && entry.variantId === variant?.id,
  );
  // This is false with the switch off and undefined for a free item or an unusable rate, so the
  // line below is drawn only when there is text.
  const inTokens = sellsForTokens && tokenLine(data.currency, pay(price, productCurrency));
  // Each part drops out when the variant lacks it, and without a variant both do. The line is then
  // compared with '' before it is drawn.
  const variantLine = dotted(
    variant?.colorValue && `${strings.Color}: ${variant.colorValue}`,
    variant?.sizeValue && `${strings.Size}: ${variant.sizeValue}`,
  );
  // Shared by the picture and the name, so both open the same page. The fetched price and currency
  // are spread over the entry's own, so the page opens with the price that the buyer has just
  // seen.
  const opening = { disabled: !productId, onPress: () => openEntry({ ...data, price, productCurrency }) };

  // The picture repeats what the name does, so it is taken out of the tab order and hidden from
  // screen readers, which leaves one stop per product. The "In cart" tag needs two facts: the
  // entry was saved from the cart, and the cart still holds that variant. The cart button needs a
  // `productId`, because moving to the cart works by that id.
  return (
    <FramedCard>
      <View role="group" aria-label={productName} style={styles.content}>
        <View style={styles.top}>
          <Touchable {...opening} role="none" accessible={false} tabIndex={-1} style={styles.thumbnail}>
            <Thumbnail uri={data.thumbnail} />
          </Touchable>
          <View style={styles.grow}>
            <View style={styles.row}>
              <Touchable {...opening} hitSlop={12} style={styles.grow}>
                <Typography variant="strong" numberOfLines={2}>
                  {productName}
                </Typography>
              </Touchable>
              <IconButton
                icon="trash-2"
                label="Remove"
                size={18}
                color={P.mute}
                onPress={() => handleRemove(data)}
                style={styles.trash}
              />
            </View>
            {storeName && (
              <Typography variant="eyebrow" numberOfLines={1}>
                {storeName}
              </Typography>
            )}
            {variantLine !== '' && <Typography variant="caption">{withColors(variantLine)}</Typography>}
            <Typography variant="title">{format(price, productCurrency)}</Typography>
            {inTokens && <Typography variant="caption">{inTokens}</Typography>}
          </View>
        </View>
        {sellsForTokens && productId && (
          <View style={styles.row}>
            <View style={styles.grow}>
              {data.isInCart && isInCart && (
                <Tag label="In cart" icon="check" tone="success" style={styles.tag} />
              )}
            </View>
            <BrandButton
              title={strings.addToCart}
              icon="shopping-cart"
              variant="secondary"
              small
              onPress={() => addToCart(data)}
            />
          </View>
        )}
      </View>
    </FramedCard>
  );
}

/**
 * `pointerEvents: 'none'` on the media lets a tap reach the Touchable around it. The negative
 * margin of the trash button keeps its touch area from making the row taller.
 */
const styles = StyleSheet.create({
  content: { gap: 8 },
  top: { flexDirection: 'row', gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grow: { flex: 1 },
  thumbnail: {
    width: 92,
    height: 92,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: P.surfaceAlt,
  },
  media: { width: '100%', height: '100%', pointerEvents: 'none' },
  trash: { margin: -10 },
  tag: { alignSelf: 'flex-start' },
});
