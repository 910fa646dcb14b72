/*
 * Shows the stores handed over in the route parameters as a two-column grid of cards, after
 * `useStillFollowed` has gone over them.
 */
import { useStrings } from '@/i18n/useStrings';
import { Grid } from '@/market/catalogue/rows/Grid';
import { ShopCard } from '@/market/home/shops/ShopCard';
import { useStillFollowed } from '@/market/store/followedStores';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';

export function StoresYouFollow() {
  const strings = useStrings();
  const { stores = [] } = useRouteParams(screens.AllStores);
  // A store record carries its id as `storeId`, so each is wrapped with a plain `id` beside it;
  // the card gets the record itself back as `item`.
  const followed = useStillFollowed(stores.map((item) => ({ id: item.storeId, item })));
  return (
    <BrandScreen title={strings.storesYouFollow} scroll={false}>
      <Grid
        columns={2}
        data={followed}
        renderItem={({ item }) => <ShopCard item={item} style={styles.card} />}
      />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ card: { width: '100%' } });
