import { useIsFocused } from '@react-navigation/native';

import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';

/**
 * Loads at every focus of the home, and takes an answer that comes after the home was left too.
 * A row only adds to the page, so a failure hides it until the next focus.
 */
export function useHomeRow<Data>(fetcher: () => Promise<Data>): Data | undefined {
  const { data, reload } = useLoad([], () => fetcher().catch(() => undefined));
  useOnReturn(useIsFocused(), reload);
  return data;
}
