/*
 * Draws one asset of the portfolio as a row that opens its detail page. The name and symbol stand
 * on the left, the balance and its fiat line on the right. The texts and colour on the right come
 * from `assetTexts`; the row itself reads `fiatState` only to decide whether the off-chain pill
 * shows.
 */
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { displayAssetSymbol } from '@/money/keys/portfolio/displayAssetSymbol';
import type { PortfolioAsset } from '@/money/keys/portfolio/PortfolioAsset';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Touchable } from '@/ui/buttons/Touchable';
import { EyebrowPill } from '@/ui/marks/EyebrowPill';
import { TokenIcon } from '@/ui/marks/TokenIcon';
import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';

import { balanceText, fiatSlotColor, fiatSlotText } from './assetTexts';
import { portfolioStrings } from './portfolioStrings';

/**
 * An asset whose balance could not be read still gets its row, with a dash for the figure, and can
 * still be pressed. Only the id is handed on, so the detail page gets none of the figures from
 * here.
 */
export function AssetRow({ asset }: { asset: PortfolioAsset }) {
  const strings = usePack(portfolioStrings);
  const language = useLanguage();

  return (
    <Touchable
      accessibilityLabel={fill(strings.assetLabel, { name: asset.name })}
      pressedOpacity={0.75}
      onPress={() => navigate(screens.walletAssetDetail, { assetId: asset.id })}
      style={styles.row}
    >
      <TokenIcon symbol={asset.symbol} size={40} />
      <View style={styles.names}>
        <AntonText size={16} numberOfLines={1} style={styles.name}>
          {asset.name}
        </AntonText>
        <View style={styles.symbol}>
          <Typography variant="caption">{displayAssetSymbol(asset.symbol, language)}</Typography>
          {asset.fiatState === 'offchain' && <EyebrowPill label={strings.offChainPill} />}
        </View>
      </View>
      <View style={styles.figures}>
        <Typography variant="strong">{balanceText(asset)}</Typography>
        <Typography variant="caption" color={fiatSlotColor(asset)} numberOfLines={1}>
          {fiatSlotText(asset, strings)}
        </Typography>
      </View>
    </Touchable>
  );
}

/**
 * `names` takes the width that the figures leave, so a long name is cut at one line instead of
 * pushing them out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  names: { flex: 1, gap: 2 },
  name: { textTransform: 'uppercase' },
  symbol: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  figures: { alignItems: 'flex-end' },
});
