/*
 * Fills the place of the cart's lines when there are none to show, either with an error or with an
 * invitation to the marketplace.
 */
import { openMarketplace } from '@/market/openMarketplace';
import { usePackWithoutArabic } from '@/market/usePackWithoutArabic';
import { BigButton } from '@/ui/buttons/BigButton';
import { View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';

import { cartStrings } from './cartStrings';
import { cartTexts } from './cartTexts';

export function EmptyCart({ hasFailed }: { hasFailed: boolean }) {
  const strings = usePackWithoutArabic(cartStrings);
  // Comes first because a cart that could not be loaded is not known to be empty, and must not be
  // called so.
  if (hasFailed) return <ErrorState title={cartTexts.loadFailed} message={cartTexts.loadFailedHint} />;
  return (
    <View>
      <EmptyState icon="shopping-bag" title={cartTexts.empty} subtitle={cartTexts.emptyHint} />
      <BigButton title={strings.shopNow} icon="shopping-bag" onPress={openMarketplace} />
    </View>
  );
}
