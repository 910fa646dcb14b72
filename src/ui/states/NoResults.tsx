import { useStrings } from '@/i18n/useStrings';

import { EmptyState } from './EmptyState';

/** For a search that nothing fits. What says that there is nothing at all would be wrong there. */
export function NoResults() {
  const { noResults } = useStrings();
  return <EmptyState icon="search" title={noResults} />;
}
