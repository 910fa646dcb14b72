/*
 * Draws the banner that leads to the packages of the pay home, or nothing while the `fundJoin`
 * feature is off. Its `compact` form is the "tight" layout, which keeps eyebrow and arrow, unlike
 * the gift card banner's stacked one.
 */
import { useFeature } from '@/config/appConfigStore';
import { usePack } from '@/i18n/usePack';
import { homeStrings } from '@/market/home/homeStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { CvqLogo } from '@/ui/marks/CvqLogo';

import { StoreBanner } from './StoreBanner';

export function VcvqStoreBanner({ compact = false }: { compact?: boolean }) {
  const strings = usePack(homeStrings);
  if (!useFeature('fundJoin')) return null;

  return (
    <StoreBanner
      layout={compact ? 'tight' : 'row'}
      fill="#141210"
      badge={<CvqLogo size={28} />}
      eyebrow={strings.gcbStoreEyebrow}
      title={strings.vcvqStoreTitle}
      subtitle={strings.vcvqStoreSub}
      onPress={() => navigate(screens.corvantaPayHome, { action: 'packages' })}
    />
  );
}
