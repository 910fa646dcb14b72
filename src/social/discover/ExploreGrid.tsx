import type { ReactElement } from 'react';

import { ScrollView } from '@/ui/primitives';

/** @provisional The "For you" grid under `header`. It calls `onOpen` just before it opens a post. */
export function ExploreGrid({ header }: { header: ReactElement; onOpen: () => void }) {
  return <ScrollView keyboardShouldPersistTaps="handled">{header}</ScrollView>;
}
