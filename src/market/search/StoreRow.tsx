/*
 * Draws a store as a pressable row with its logo, name and one line of detail, and opens the store
 * by its id.
 */
import { StoreLogo } from '@/market/catalogue/rows/StoreLogo';
import type { StoreSummary } from '@/market/store/StoreRecord';
import { openStore } from '@/navigation/openStore';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { searchStyles } from './searchStyles';
import { productCountText } from './searchTexts';

export function StoreRow({ store }: { store: StoreSummary }) {
  // Compared with undefined because 0 is a known count and is shown as such. Without a count the
  // description is used, and an empty one leaves the line out.
  const meta = store.productCount === undefined ? store.description : productCountText(store.productCount);
  return (
    <Touchable onPress={() => openStore(store.id)} style={[searchStyles.tile, searchStyles.row]}>
      <StoreLogo store={store} size={46} />
      <View style={searchStyles.texts}>
        <Typography variant="strong" numberOfLines={1}>
          {store.name}
        </Typography>
        {meta ? (
          <Typography variant="caption" numberOfLines={1}>
            {meta}
          </Typography>
        ) : null}
      </View>
      <Icon name="chevron-right" size={18} color={P.mute} />
    </Touchable>
  );
}
