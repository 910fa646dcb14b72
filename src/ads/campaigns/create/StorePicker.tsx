/*
 * Lists the seller's stores with a checkbox each, leaving out deleted ones and those that do not
 * fit the search. A store that may not advertise stays in the list, and the seller learns why when
 * they try to tick it. The chosen ids belong to `SelectProduct`, which is told of each change
 * through `onToggle`.
 */
import { campaignStrings } from '@/ads/campaigns/campaignStrings';
import { Stores } from '@/core/api/Stores';
import { usePack } from '@/i18n/usePack';
import { matcherFor } from '@/lib/matcherFor';
import { useLoad } from '@/lib/useLoad';
import { readStores } from '@/market/store/StoreRecord';
import { FlashList } from '@/platform/FlashList';
import { UIImage } from '@/ui/images/UIImage';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';

import { mayAdvertise } from './mayAdvertise';
import type { PickerProps } from './SelectProduct';

export function StorePicker({ search, chosen, onToggle }: PickerProps) {
  const strings = usePack(campaignStrings);
  // The stores are loaded apart from the search, which then filters them on the phone.
  const stores = useLoad(['campaign-stores'], async () => readStores(await Stores.list()));
  const fits = matcherFor(search);
  // A chosen store can be unticked without a check. For any other, `mayAdvertise` runs first, and
  // if it says no, it has shown its toast and `onToggle` is not called, so the box stays empty.
  // `extraData` makes the rows follow the choice, which is not part of `data`.
  return (
    <Loaded source={stores}>
      {(own) => (
        <FlashList
          data={own.filter(({ name, isDeleted }) => !isDeleted && fits(name))}
          keyExtractor={({ id }) => id}
          extraData={chosen}
          ListEmptyComponent={<EmptyState icon="shopping-bag" title={strings.noMatches} />}
          renderItem={({ item }) => (
            <View style={styles.row}>
              <UIImage source={{ uri: item.avatar }} standIn="picture" style={styles.picture} />
              <View style={styles.texts}>
                <Checkbox
                  label={item.name}
                  checked={chosen.includes(item.id)}
                  onChange={() => (chosen.includes(item.id) || mayAdvertise(item)) && onToggle(item.id)}
                />
                {item.description ? (
                  <Typography variant="caption" numberOfLines={3}>
                    {item.description}
                  </Typography>
                ) : null}
              </View>
            </View>
          )}
        />
      )}
    </Loaded>
  );
}

/**
 * `texts` takes the width left beside the picture, so a long description wraps there instead of
 * pushing past the edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 10 },
  picture: { width: 56, height: 56, borderRadius: 14 },
  texts: { flex: 1 },
});
