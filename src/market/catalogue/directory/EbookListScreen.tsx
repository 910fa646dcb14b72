/*
 * Shows ebooks in a two-column grid of covers sized from the window width. A single load drives
 * the loading, failed, empty and filled states as well as pull to refresh, and pressing a cover
 * opens the product's details by id.
 */
import { useWindowDimensions } from 'react-native';

import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { Grid } from '@/market/catalogue/rows/Grid';
import { DigitalFiles } from '@/market/product/digital/DigitalFiles';
import { EbookCard } from '@/market/product/digital/EbookCard';
import { push } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRefreshControl } from '@/ui/list/useRefreshControl';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';

/**
 * Passed to the one request made here. The screen asks for no further pages.
 */
const LIMIT = 60;
/** Two gutters and the gap between the columns. */
const FREE_WIDTH = 44;

export function EbookListScreen() {
  const strings = useStrings();
  // Follows the window, so a rotation resizes the covers. A width of 375 gives 331 / 2 = 165.5,
  // cut to 165, so that two covers and the free width never exceed the window.
  const coverWidth = Math.floor((useWindowDimensions().width - FREE_WIDTH) / 2);
  const ebooks = useLoad(['ebooks'], () => DigitalFiles.ebooks(LIMIT));
  const refreshControl = useRefreshControl(ebooks);

  // The error sits inside the grid's empty slot, so it appears only when there are no rows, and
  // the refresh control stays available beside it.
  return (
    <BrandScreen eyebrow="Zibbo" title={strings.bkShelfTitle} scroll={false}>
      {ebooks.status === 'loading' ? (
        <LoadingState />
      ) : (
        <Grid
          columns={2}
          data={ebooks.data}
          keyExtractor={({ id }) => id}
          refreshControl={refreshControl}
          ListEmptyComponent={
            ebooks.status === 'failed' ? (
              <ErrorState message={strings.bkListError} onRetry={ebooks.reload} />
            ) : (
              <EmptyState icon="book-open" title={strings.bkListEmpty} />
            )
          }
          renderItem={(item) => (
            <EbookCard
              item={item}
              width={coverWidth}
              onPress={() => push(screens.productDetails, { data: { id: item.id } })}
            />
          )}
        />
      )}
    </BrandScreen>
  );
}
