/*
 * Draws the balance block of an asset's page: an eyebrow label, the amount in large type, the
 * symbol and a fiat line. It keeps no state of its own; the asset supplies the figures, while the
 * language and the string pack decide the wording. The text and the colour of the fiat line come
 * from separate helpers that both read the asset.
 */
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { contractSymbolCvqLine, displayAssetSymbol } from '@/money/keys/portfolio/displayAssetSymbol';
import type { PortfolioAsset } from '@/money/keys/portfolio/PortfolioAsset';
import { balanceText, fiatSlotColor, fiatSlotText } from '@/money/wallet/portfolio/assetTexts';
import { portfolioStrings } from '@/money/wallet/portfolio/portfolioStrings';
import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

export function AssetBalance({ asset }: { asset: PortfolioAsset }) {
  const strings = usePack(portfolioStrings);
  const language = useLanguage();

  // The amount stays on one line and shrinks to fit. The extra caption is chosen by asset.id,
  // because the displayed symbol varies with the language.
  return (
    <View style={styles.block}>
      <Typography variant="eyebrow">{strings.balance}</Typography>
      <AntonText size={44} numberOfLines={1} adjustsFontSizeToFit>
        {balanceText(asset)}
      </AntonText>
      <Typography variant="heading">{displayAssetSymbol(asset.symbol, language)}</Typography>
      {asset.id === 'CVQ' && <Typography variant="caption">{contractSymbolCvqLine(language)}</Typography>}
      <Typography variant="mono" color={fiatSlotColor(asset)}>
        {fiatSlotText(asset, strings)}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    gap: 2,
    paddingBottom: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: P.line,
  },
});
