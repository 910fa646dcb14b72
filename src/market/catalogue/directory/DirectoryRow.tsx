/*
 * One store in the directory: logo, name, category, place and numbers, with a press opening the
 * store by its id. Empty parts are dropped rather than leaving blank lines.
 */
import { fill } from '@/i18n/fill';
import { useStrings } from '@/i18n/useStrings';
import { StoreLogo } from '@/market/catalogue/rows/StoreLogo';
import { openStore } from '@/navigation/openStore';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { StoreDirectoryEntry } from './fetchStoreDirectory';
import { withFlag } from './flagOf';

export function DirectoryRow({ store }: { store: StoreDirectoryEntry }) {
  const strings = useStrings();
  // Drops whichever part is empty, so no stray comma appears: "Rome" and "Italy" give "Rome,
  // Italy", and a country alone gives "Italy". With neither, the text is empty and the whole line
  // goes, flag included.
  const place = [store.city, store.country.name].filter(Boolean).join(', ');
  // Exactly 1 follower has its own text, and 0 takes the plural one. The product count uses a
  // single text for all numbers.
  const numbers = [
    store.followers === 1
      ? strings.zibboAllShopsFollowerOne
      : fill(strings.zibboAllShopsFollowers, { n: store.followers }),
    fill(strings.zibboAllShopsProducts, { n: store.productsOnSale }),
  ];

  // `country` and `category` must be objects even when their names are empty, since their fields
  // are read without a check.
  return (
    <Touchable onPress={() => openStore(store.id)} style={styles.row}>
      <StoreLogo store={store} size={64} />
      <View style={styles.texts}>
        <Typography variant="strong" numberOfLines={1}>
          {store.name}
        </Typography>
        {store.category.name ? (
          <Typography variant="caption" color="accent">
            {store.category.name}
          </Typography>
        ) : null}
        {place ? <Typography variant="caption">{withFlag(store.country.code, place)}</Typography> : null}
        <Typography variant="caption">{numbers.join('  ·  ')}</Typography>
      </View>
      <Icon name="chevron-right" size={18} color={P.mute} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 10,
    padding: 12,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 16,
    backgroundColor: P.surface,
  },
  texts: { flex: 1, alignItems: 'flex-start' },
});
