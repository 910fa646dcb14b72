/*
 * Loads the e-books and shows them as a horizontal row whose header leads to the full list.
 * Pressing a card opens the product's page with the id alone. Whether the screen is being watched
 * is handed to the loader.
 */
import { useStrings } from '@/i18n/useStrings';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { HorizontalProductList } from '@/market/catalogue/rows/HorizontalProductList';
import { navigate, push } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';

import { DigitalFiles } from './DigitalFiles';
import { EbookCard } from './EbookCard';

/** Draws nothing while there are no e-books to show. */
export function EbookShelf() {
  const strings = useStrings();
  const books = useLoadWhile(useIsWatched(), () => DigitalFiles.ebooks());
  // Covers a list that is missing as well as an empty one, so the header never stands over an
  // empty row.
  if (!books?.length) return null;

  return (
    <HorizontalProductList
      header={strings.bkShelfTitle}
      data={books}
      onPressViewAll={() => navigate(screens.ebookList)}
      renderItem={(book) => (
        <EbookCard item={book} onPress={() => push(screens.productDetails, { data: { id: book.id } })} />
      )}
    />
  );
}
