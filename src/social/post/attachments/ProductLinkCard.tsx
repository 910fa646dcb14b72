/*
 * Draws a strip for the product linked to a post, which opens the product's page when pressed.
 * Only the id goes along; the picture, name and price shown here come from the post. Each of these
 * three may be missing, and the strip then leaves it out or, for the picture, shows a bag icon.
 */
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { GUTTER } from '@/social/post/card/cardStyles';
import type { Post } from '@/social/post/Post';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { attachmentStrings } from './attachmentStrings';

export function ProductLinkCard({ post: { linkedProduct } }: { post: Post }) {
  const strings = usePack(attachmentStrings);
  // The id '0' counts as no product. The hook above has to run first, since React needs the same
  // hooks on each render.
  if (!linkedProduct || linkedProduct.id === '0') return null;

  const { id, image, name, price, currency } = linkedProduct;
  // A price of 0 is still shown, as only undefined hides it: 12 with 'EUR' reads '12 EUR', and
  // without a currency just 12. A name of nothing but spaces is left out.
  return (
    <Touchable
      role="link"
      onPress={() => navigate(screens.productDetails, { data: { id } })}
      style={styles.strip}
    >
      {image ? (
        <UIImage source={{ uri: image }} style={styles.picture} />
      ) : (
        <View style={styles.picture}>
          <Icon name="shopping-bag" size={18} color={P.mute} />
        </View>
      )}
      <View style={styles.texts}>
        <Typography variant="eyebrow" color="mute">
          {strings.viewProductCta}
        </Typography>
        {name?.trim() ? (
          <Typography variant="strong" numberOfLines={1}>
            {name.trim()}
          </Typography>
        ) : null}
      </View>
      {price !== undefined && (
        <Typography variant="strong">{currency ? `${price} ${currency}` : price}</Typography>
      )}
      <View style={styles.badge}>
        <Icon name="shopping-bag" size={15} color={P.onRed} />
      </View>
    </Touchable>
  );
}

/**
 * `texts` takes the free width, which pushes price and badge to the end.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: GUTTER,
    marginVertical: 6,
    padding: 8,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: P.line,
    backgroundColor: P.surface,
  },
  picture: {
    width: 42,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: P.surfaceAlt,
  },
  texts: { flex: 1 },
  badge: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: P.red,
  },
});
