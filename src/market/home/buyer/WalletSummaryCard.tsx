/*
 * Draws the wallet panel of the home from a summary that its parent supplies: without a wallet it
 * invites the member to activate one, with a wallet it shows the value, or a zero in fiat when
 * there is none. Token and point balances follow where the build has crypto rewards on. The card
 * holds no state of its own, so the eye button calls back into the summary, and the total returns
 * already masked or plain. A tap on the card leads to the pay home or to the onboarding, by the
 * same wallet test.
 */
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { formatPoints, formatTokenAmount } from '@/core/format/money/tokenAmounts';
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { displayAssetSymbol } from '@/money/keys/portfolio/displayAssetSymbol';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { IconButton } from '@/ui/buttons/IconButton';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { TokenIcon } from '@/ui/marks/TokenIcon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { fiatLabel } from '@/ui/theme/brandTokens';
import { P } from '@/ui/theme/P';

import { buyerStrings } from './buyerStrings';
import type { WalletSummary } from './useWalletSummary';

/**
 * Keeps an amount on one line by shrinking its text, down to half size at the least, since a total
 * in full can grow long.
 */
const FITTED = { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.5 };

/**
 * The symbol picks the icon alone; the visible name comes from the label, which is held to one
 * line while the amount may wrap.
 */
function TokenRow({ symbol, label, amount }: { symbol: string; label: string; amount: string }) {
  return (
    <View style={styles.token}>
      <TokenIcon symbol={symbol} size={32} />
      <View style={styles.fill}>
        <Typography variant="eyebrow" numberOfLines={1}>
          {label}
        </Typography>
        <Typography variant="strong">{amount}</Typography>
      </View>
    </View>
  );
}

export function WalletSummaryCard({ summary }: { summary: WalletSummary }) {
  const strings = usePack(buyerStrings);
  const language = useLanguage();
  const { hasWallet, hasValue, isShowingAmount, qvrToken, cvqToken } = summary;
  // Balances arrive as strings, so they are turned into numbers before the test. '0' hides the
  // row, and so does unreadable text, since NaN > 0 is false. With the build switch off both stay
  // false whatever the balance.
  const hasPoints = isCryptoRewardsEnabled() && Number(qvrToken) > 0;
  const hasTokens = isCryptoRewardsEnabled() && Number(cvqToken) > 0;

  return (
    <View style={styles.fill}>
      <Card onPress={() => navigate(hasWallet ? screens.corvantaPayHome : screens.walletOnboardingWelcome)}>
        <View style={styles.top}>
          <Typography variant="eyebrow">
            {hasWallet ? strings.currentValue : strings.activateEyebrow}
          </Typography>
          <Icon name="chevron-right" size={18} color={P.mute} />
        </View>
        {!hasWallet && (
          <>
            <Typography variant="heading">{strings.activateTitle}</Typography>
            <Typography variant="caption">{strings.activateHint}</Typography>
          </>
        )}
        {hasWallet && hasValue && (
          <>
            <Typography variant="display" {...FITTED}>{`$${summary.mainAmount}`}</Typography>
            <Typography variant="caption" {...FITTED}>{`$${summary.secondAmount}`}</Typography>
          </>
        )}
        {hasWallet && !hasValue && <Typography variant="title">{fiatLabel(0)}</Typography>}
        {hasWallet && hasPoints && (
          <Typography variant="strong" color="accent">{`vCVQ: ${formatPoints(qvrToken)}`}</Typography>
        )}
        {hasTokens && (
          <TokenRow
            symbol="cvq"
            label={displayAssetSymbol('CVQ', language)}
            amount={formatTokenAmount(cvqToken)}
          />
        )}
        {hasPoints && <TokenRow symbol="vcvq" label="VCVQ" amount={formatPoints(qvrToken)} />}
      </Card>
      {hasWallet && (
        <IconButton
          icon={isShowingAmount ? 'eye-off' : 'eye'}
          label={isShowingAmount ? strings.hideAmounts : strings.showAmounts}
          size={18}
          onPress={summary.toggleAmounts}
          style={styles.eye}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 8 },
  // Over the card and not in it, since buttons must not nest.
  eye: { position: 'absolute', top: 3, end: 34 },
  token: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 10 },
});
