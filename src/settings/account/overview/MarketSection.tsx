/*
 * Renders a settings section with a server-backed toggle for store offers and a row that opens the
 * invoices sheet. The toggle's state lives in the control that useServerSwitch keeps by name,
 * while the sheet's visibility belongs to this component.
 */
import { ZibboPush } from '@/ads/push/ZibboPush';
import { usePack } from '@/i18n/usePack';
import { settingsStrings } from '@/settings/account/settingsStrings';
import { useSheet } from '@/ui/overlays/useSheet';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';

import { InvoicesSheet } from './InvoicesSheet';
import { useServerSwitch } from './useServerSwitch';

export function MarketSection() {
  const strings = usePack(settingsStrings);
  const invoices = useSheet();
  // No onSaveFailed is passed, so after a failed save the control only returns to the last known
  // saved value.
  const storeOffers = useServerSwitch('store offers', {
    initial: false,
    load: ZibboPush.consent,
    save: ZibboPush.setConsent,
  });

  return (
    <BrandSection title={strings.duravSection}>
      <BrandRow icon="bell" label={strings.duravConsent} sub={strings.duravConsentSub} toggle={storeOffers} />
      <BrandRow icon="file-text" label={strings.invMenu} sub={strings.invMenuSub} onPress={invoices.open} />
      <InvoicesSheet visible={invoices.visible} onClose={invoices.close} />
    </BrandSection>
  );
}
