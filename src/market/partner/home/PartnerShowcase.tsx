/*
 * Places the outside shops on the home and picks one of three states from the loaded value. While
 * it is undefined, loading frames show under the country picker; a home puts the compact banner
 * beside the picker; null leaves the picker and the full banner.
 */
import { useTurn } from '@/lib/useTurn';
import { ZibboCountryPicker } from '@/market/partner/region/ZibboCountryPicker';
import { StyleSheet, View } from '@/ui/primitives';

import { ShopifyExploreBanner } from './ShopifyExploreBanner';
import { useMarketHome } from './useMarketHome';
import { ZibboMarketHome } from './ZibboMarketHome';

/** The outside shops on the marketplace's home. The country can also be changed where there is nothing to show. */
export function PartnerShowcase() {
  const loaded = useMarketHome();
  // A true from useTurn counts as nothing to show, whatever has loaded.
  const home = useTurn(loaded === undefined) ? null : loaded;
  return (
    <View style={styles.column}>
      <View style={[styles.top, home && styles.besideBanner]}>
        <ZibboCountryPicker />
        {home && <ShopifyExploreBanner compact />}
      </View>
      <ZibboMarketHome home={home} />
      {home === null && <ShopifyExploreBanner />}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 14 },
  top: { gap: 12, paddingHorizontal: 16 },
  besideBanner: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
});
