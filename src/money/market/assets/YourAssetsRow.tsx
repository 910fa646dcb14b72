import { usePack } from '@/i18n/usePack';
import { coinMarketStrings } from '@/money/market/coinMarketStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandRow } from '@/ui/rows/BrandRow';

const payIn = () => navigate(screens.corvantaPayHome, { action: 'topup' });

/** The menu's way to the member's tokens, and from there to the market of each coin. */
export function YourAssetsRow() {
  const strings = usePack(coinMarketStrings);
  return (
    <BrandRow
      icon="pie-chart"
      label={strings.yourAssets}
      onPress={() => navigate(screens.yourAsset, { callback: payIn })}
    />
  );
}
