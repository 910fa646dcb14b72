import { openMarketplace } from '@/market/openMarketplace';
import { usePackWithoutArabic } from '@/market/usePackWithoutArabic';
import { BigButton } from '@/ui/buttons/BigButton';
import { View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';

import { cartStrings } from './cartStrings';
import { cartTexts } from './cartTexts';

export function EmptyCart({ hasFailed }: { hasFailed: boolean }) {
  const strings = usePackWithoutArabic(cartStrings);
  if (hasFailed)
    return <EmptyState icon="wifi-off" title={cartTexts.loadFailed} subtitle={cartTexts.loadFailedHint} />;
  return (
    <View>
      <EmptyState icon="shopping-bag" title={cartTexts.empty} subtitle={cartTexts.emptyHint} />
      <BigButton title={strings.shopNow} icon="shopping-bag" onPress={openMarketplace} />
    </View>
  );
}
