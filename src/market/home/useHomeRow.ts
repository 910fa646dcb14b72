import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useTurn } from '@/lib/useTurn';
import { useIsWatched } from '@/navigation/useIsWatched';

/**
 * Loads at every focus of the home, and takes an answer that comes after the home was left too.
 * A row only adds to the page, so a first load that fails or comes too late hides it until the next focus.
 */
export function useHomeRow<Data>(fetcher: () => Promise<Data>): Data | undefined {
  const { data, status, reload } = useLoad([], fetcher);
  useOnReturn(useIsWatched(), reload);
  return useTurn(status === 'loading', status === 'failed') ? undefined : data;
}
