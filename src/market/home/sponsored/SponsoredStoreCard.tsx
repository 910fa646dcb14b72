/*
 * Draws one sponsored store: its picture under a badge that marks it as sponsored, then its name,
 * its followers and a few of its products. The whole card is one button that opens the store, so
 * the small pictures have no tap of their own.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { homeStrings } from '@/market/home/homeStrings';
import { rowStyles } from '@/market/home/rowStyles';
import { push } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { SponsoredStore } from './ZibboSponsor';

/**
 * Three pictures of 48 with two gaps of 6 take 156 of the card's 178, which leaves 22 for the
 * space at the sides. A fourth would need 210.
 */
const THUMBNAILS = 3;

export function SponsoredStoreCard({ store }: { store: SponsoredStore }) {
  const strings = usePack(homeStrings);
  // Only the text for exactly one follower comes from the common strings. Any other count, 0 too,
  // is filled into the pack's text as `n`.
  const { zibboAllShopsFollowerOne } = useStrings();
  // `products` may be empty, and then the strip of pictures is left out along with its margin.
  const { storeId, name, avatar, followers, products } = store;

  return (
    <Touchable onPress={() => push(screens.classicHair, { storeId })} style={[rowStyles.card, styles.card]}>
      <UIImage
        source={{ uri: avatar }}
        hideImageDefault
        style={styles.picture}
        styleEmptyImage={styles.picture}
      />
      <View style={rowStyles.cornerBadge}>
        <Typography variant="caption" color="onYellow">
          {strings.spSponsored}
        </Typography>
      </View>
      <View style={rowStyles.cardBody}>
        <Typography variant="strong" numberOfLines={1}>
          {name}
        </Typography>
        <Typography variant="caption">
          {followers === 1 ? zibboAllShopsFollowerOne : fill(strings.spFollowers, { n: followers })}
        </Typography>
        {products.length > 0 && (
          <View style={styles.thumbnails}>
            {products.slice(0, THUMBNAILS).map(({ id, image }) => (
              <UIImage key={id} source={{ uri: image }} standIn="picture" style={styles.thumbnail} />
            ))}
          </View>
        )}
      </View>
    </Touchable>
  );
}

/**
 * The picture's height is fixed and its style is passed for the empty image too, so cards with and
 * without an avatar line up in the row.
 */
const styles = StyleSheet.create({
  card: { width: 178 },
  picture: { height: 130, backgroundColor: P.yellow },
  thumbnails: { flexDirection: 'row', gap: 6, marginTop: 6 },
  thumbnail: { width: 48, height: 48, borderRadius: 8 },
});
