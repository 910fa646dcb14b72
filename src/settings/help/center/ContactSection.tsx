/*
 * Shows the way to support at the end of the help center and of each topic found, with its labels
 * in the current language.
 */
import { useLanguage } from '@/i18n/appLanguage';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';

import { helpUi } from './helpTexts';

export function ContactSection() {
  const labels = helpUi(useLanguage());

  return (
    <BrandSection title={labels.contactTitle}>
      <BrandRow icon="headphones" label={labels.contact} onPress={() => navigate(screens.Getintouch)} />
    </BrandSection>
  );
}
