/*
 * Shows the wishlist and picks between loading, error, empty and filled states. useWishlist
 * supplies the entries, their status and the two actions, which share one lock; while either runs,
 * `busy` puts a loader over the screen.
 */
import { getFeature } from '@/config/appConfigStore';
import { Grid } from '@/market/catalogue/rows/Grid';
import { usePackWithoutArabic } from '@/market/usePackWithoutArabic';
import { canGoBack, goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BigButton } from '@/ui/buttons/BigButton';
import { useRefreshControl } from '@/ui/list/useRefreshControl';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { CustomLoader } from '@/ui/states/CustomLoader';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';

import { useWishlist } from './useWishlist';
import { WhishListCard } from './WhishListCard';
import { wishlistStrings } from './wishlistStrings';

/**
 * The feature's tab comes first, and going back is the second choice. With no tab and no earlier
 * screen the tap does nothing.
 */
function shopNow() {
  if (getFeature('zibboTab')) navigate(screens.zibbo);
  else if (canGoBack()) goBack();
}

export function Whishlist() {
  const strings = usePackWithoutArabic(wishlistStrings);
  const { list, status, busy, remove, moveToCart } = useWishlist();
  const refreshControl = useRefreshControl(list);

  // The grid shows this when it has no rows, and only 'ready' proves that the list is really
  // empty. Any other status here is treated as a failed load, with a pull as the way to retry.
  const whenEmpty =
    status === 'ready' ? (
      <View style={styles.empty}>
        <EmptyState icon="heart" title={strings.wishlistEmptyTitle} subtitle={strings.wishlistEmptySub} />
        <BigButton title={strings.shopNow} icon="shopping-bag" onPress={shopNow} />
      </View>
    ) : (
      <ErrorState title={strings.wishlistLoadError} message={strings.pullToRetry} />
    );

  // A pull to refresh also counts as loading, so `refreshing` is checked to keep the grid, and the
  // refresh control on it, in place. `askedAt` goes to each card so that a new load of the list
  // makes it read its own price again.
  return (
    <BrandScreen title={strings.wishlist} scroll={false}>
      {status === 'loading' && !list.refreshing ? (
        <LoadingState />
      ) : (
        <Grid
          columns={1}
          data={list.data}
          keyExtractor={({ id }) => id}
          refreshControl={refreshControl}
          ListEmptyComponent={whenEmpty}
          renderItem={(entry) => (
            <WhishListCard data={entry} askedAt={list.askedAt} handleRemove={remove} addToCart={moveToCart} />
          )}
        />
      )}
      {busy && <CustomLoader />}
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ empty: { paddingHorizontal: 6 } });
