/*
 * Draws the top of a store's page: banner, logo, name, follower count, follow button, description
 * and the heading above the products. It keeps no state; the button calls `onFollow`, and its look
 * follows the store it is given.
 */
import { formatNumber } from '@/core/format/formatNumber';
import { useLocale } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { StoreLogo } from '@/market/catalogue/rows/StoreLogo';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { UIImage } from '@/ui/images/UIImage';
import { VerifiedTick } from '@/ui/marks/VerifiedTick';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import type { StoreRecord } from './StoreRecord';
import { storeStrings } from './storeStrings';

/**
 * The tick needs `isverifyByAdmin` to be true, so a store where it is undefined gets none. `image`
 * serves twice: as the banner, and as the logo when there is no `avatar`.
 */
export function StoreHeader({ store, onFollow }: { store: StoreRecord; onFollow: () => void }) {
  const common = useStrings();
  const strings = usePack(storeStrings);
  const locale = useLocale();
  // Exactly 1 has a text of its own. Any other count, 0 included, is formatted for the locale
  // without decimals and put into the plural text.
  const { name, description, avatar, image, isFollowed, numberOfFollower: count } = store;

  return (
    <View style={styles.header}>
      {image && <UIImage source={{ uri: image }} style={styles.banner} />}
      <View style={styles.row}>
        <StoreLogo store={{ name, avatar: avatar ?? image }} size={60} />
        <View style={styles.grow}>
          <View style={styles.name}>
            <Typography role="heading" variant="heading" numberOfLines={2} style={styles.shrink}>
              {name}
            </Typography>
            {store.isverifyByAdmin && <VerifiedTick />}
          </View>
          <Typography variant="caption">
            {count === 1
              ? strings.oneFollower
              : fill(strings.followers, { n: formatNumber(count, locale, 0) })}
          </Typography>
        </View>
        <BrandButton
          title={isFollowed ? strings.following : common.title_follow}
          variant={isFollowed ? 'ghost' : 'primary'}
          small
          onPress={onFollow}
        />
      </View>
      {description && <Typography color="mute">{description}</Typography>}
      <Typography role="heading" variant="title">
        {strings.products}
      </Typography>
    </View>
  );
}

/**
 * `row` wraps and `grow` starts from a basis of 120, which together let the button move to a line
 * of its own; without the wrap it would be squeezed in beside the name. `shrink` lets a long name
 * give way so that the tick keeps its place.
 */
const styles = StyleSheet.create({
  header: { gap: 14, padding: 6 },
  banner: { width: '100%', height: 140, borderRadius: 16 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  // Where large letters leave less, the button goes below.
  grow: { flexGrow: 1, flexShrink: 1, flexBasis: 120 },
  shrink: { flexShrink: 1 },
});
