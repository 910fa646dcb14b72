/*
 * Shows two rows, one leading to the screen that edits relations and one to the screen that edits
 * services. It loads nothing and keeps no state: the labels come from a strings pack, and a press
 * goes straight to navigate.
 */
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';

import { extrasStrings } from './extrasStrings';

/** The ways to the editors of one's relations and services. */
export function ProfileExtrasEditLinks() {
  const strings = usePack(extrasStrings);

  return (
    <BrandSection>
      <BrandRow icon="users" label={strings.familyTitle} onPress={() => navigate(screens.editRelations)} />
      <BrandRow
        icon="briefcase"
        label={strings.servicesTitle}
        onPress={() => navigate(screens.editServices)}
      />
    </BrandSection>
  );
}
