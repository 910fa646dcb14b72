/*
 * Loads the catalogue in the current language and shows its shelves in a vertical list. The
 * language is part of the load's key, so each language has a load of its own.
 */
import { useLoad } from '@/lib/useLoad';
import { FlashList } from '@/platform/FlashList';

import { Movaro } from './Movaro';
import { MovaroFrame } from './MovaroFrame';
import { MovaroNotice } from './MovaroNotice';
import { Shelf } from './Shelf';
import { useMovaroStrings } from './useMovaroStrings';

export function MovaroHomeScreen() {
  const { strings, lang } = useMovaroStrings();
  const { data: catalog, status, reload } = useLoad(['movaro-catalog', lang], () => Movaro.catalog(lang));

  function body() {
    // This comes first, because a failed load without a catalogue would otherwise look like one
    // that is still running.
    if (status === 'failed') return <MovaroNotice text={strings.loadError} onRetry={reload} />;
    // Null makes the frame show its spinner.
    if (!catalog) return null;
    if (catalog.rows.length === 0) return <MovaroNotice text={strings.empty} />;
    return (
      <FlashList
        data={catalog.rows}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <Shelf shelf={item} />}
      />
    );
  }

  return <MovaroFrame title={catalog?.brand}>{body()}</MovaroFrame>;
}
