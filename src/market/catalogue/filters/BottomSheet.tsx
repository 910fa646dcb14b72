import { useState } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { BrandButtonRow } from '@/ui/buttons/BrandButtonRow';
import { TextButton } from '@/ui/buttons/TextButton';
import { Sheet } from '@/ui/overlays/Sheet';

import { EMPTY_DRAFT, toFilters } from './filterDraft';
import { FilterGroups } from './FilterGroups';
import type { ProductFilters } from './ProductFilters';
import { type DraftSources, useFilterDraft } from './useFilterDraft';

interface Props extends DraftSources {
  onPressCancle: () => void;
  /** The caller runs its query and hides the sheet. */
  onSubmit: (filters: ProductFilters) => void;
  /** That query is running. */
  busy?: boolean;
}

/** The product filter sheet. Its caller learns of a choice, and of a reset, only at Apply. */
export function BottomSheet({ onPressCancle, onSubmit, busy, ...sources }: Props) {
  const strings = useStrings();
  const { draft, change } = useFilterDraft(sources);
  // The country picker keeps its own last pick, which only a new mount forgets.
  const [resets, setResets] = useState(0);

  function reset() {
    change(EMPTY_DRAFT);
    setResets(resets + 1);
  }

  return (
    <Sheet
      visible={sources.isVisible}
      onClose={onPressCancle}
      title={strings.filtersTitle}
      height="88%"
      right={<TextButton title={strings.reset} onPress={reset} />}
      footer={
        <BrandButtonRow
          outlineLabel={strings.cancel}
          onOutlinePress={onPressCancle}
          primaryLabel={strings.apply}
          primaryLoading={busy}
          onPrimaryPress={() => onSubmit(toFilters(draft))}
        />
      }
    >
      <FilterGroups key={resets} draft={draft} onChange={change} />
    </Sheet>
  );
}
