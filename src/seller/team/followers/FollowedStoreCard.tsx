/*
 * Shows the store whose followers are being listed and lets the seller switch to another. It keeps
 * no state: a choice in the dropdown goes out through `onChoose`, and the card changes once the
 * caller passes a different `store`.
 */
import { usePack } from '@/i18n/usePack';
import { CustomDropdown } from '@/market/catalogue/controls/CustomDropdown';
import type { StoreRecord } from '@/market/store/StoreRecord';
import { useSellerBrandColors } from '@/seller/home/useSellerBrandColors';
import { sb } from '@/seller/kit/sb';
import { storesStrings } from '@/seller/stores/list/storesStrings';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';

interface Props {
  store: StoreRecord;
  /** The seller's, to choose another one. */
  stores: StoreRecord[];
  /**
   * Gets only the id, so the caller has to find the record that belongs to it.
   */
  onChoose: (storeId: string) => void;
}

export function FollowedStoreCard({ store, stores, onChoose }: Props) {
  const strings = usePack(storesStrings);
  const colors = useSellerBrandColors();
  const { name, description, avatar, numberOfFollower: count } = store;

  // An empty description leaves out the whole Text, and its top margin with it. The choice is
  // written with `: null` because `&&` would put the empty string itself into the View, where
  // React Native wants text inside a Text.
  return (
    <View style={[sb.card, { backgroundColor: colors.postColor }]}>
      <View style={styles.head}>
        <UIImage source={{ uri: avatar }} standIn="picture" style={styles.picture} />
        <Text
          role="heading"
          numberOfLines={2}
          style={[sb.cardTitle, styles.name, { color: colors.TextColor }]}
        >
          {name}
        </Text>
        <CustomDropdown
          isHideText
          value={store.id}
          options={stores.map(({ id, name: label }) => ({ value: id, label }))}
          onSelect={({ value }) => onChoose(value)}
        />
      </View>
      {description ? (
        <Text numberOfLines={3} style={[sb.meta, styles.description]}>
          {description}
        </Text>
      ) : null}
      <Text style={[styles.count, { color: colors.countryTextColor }]}>
        {count} {count > 1 ? strings.title_followers : strings.title_follower}
      </Text>
    </View>
  );
}

/**
 * The picture keeps its size and the name takes the width left over, which holds the dropdown at
 * the far end of the row however short the name is.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 55, height: 55, borderRadius: 12 },
  name: { flex: 1 },
  description: { marginTop: 8 },
  count: { marginTop: 8, fontSize: 13, textTransform: 'uppercase' },
});
