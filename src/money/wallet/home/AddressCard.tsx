/*
 * Shows the wallet's address with a copy button and, below a divider, its balance. The address is
 * a plain prop and appears at once, while `balance` carries its own `status`, `data` and `error`.
 * Each of these switches its own piece of the card on or off, independently of the others, so an
 * error can stand below an amount that is still held.
 */
import { formatTokenAmount } from '@/core/format/money/tokenAmounts';
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { displayAssetSymbol } from '@/money/keys/portfolio/displayAssetSymbol';
import { Chip } from '@/ui/buttons/Chip';
import { Card } from '@/ui/Card';
import { copyWithToast } from '@/ui/copyWithToast';
import { StyleSheet, View } from '@/ui/primitives';
import { Skeleton } from '@/ui/states/Skeleton';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { payHomeStrings } from './payHomeStrings';
import type { WalletHome } from './useWalletHome';

export function AddressCard({ address, balance }: { address: string; balance: WalletHome['balance'] }) {
  const common = useStrings();
  const strings = usePack(payHomeStrings);
  const language = useLanguage();
  // `data` has three cases: a value draws the amount, null draws the `noBalance` text, and
  // undefined draws neither, leaving the place to the skeleton or the error.
  const { data, status, error } = balance;

  return (
    <Card style={styles.card}>
      <Typography variant="eyebrow">{strings.addressLabel}</Typography>
      <View style={styles.row}>
        <Typography variant="mono" selectable style={styles.address}>
          {address}
        </Typography>
        <Chip icon="copy" label={common.copy} onPress={() => copyWithToast(address, strings.addressCopied)} />
      </View>
      <View style={styles.divider} />
      <Typography variant="eyebrow">{strings.balanceLabel}</Typography>
      {status === 'loading' && <Skeleton style={styles.skeleton} />}
      {data && (
        <AntonText
          size={28}
          style={styles.amount}
        >{`${formatTokenAmount(data.balanceFormatted)} ${displayAssetSymbol(data.symbol, language)}`}</AntonText>
      )}
      {data === null && <Typography color="mute">{strings.noBalance}</Typography>}
      {error ? (
        <Typography role="alert" color="redText">
          {strings.balanceError}
        </Typography>
      ) : null}
    </Card>
  );
}

/**
 * `minWidth: 0` with `flex: 1` lets the long address shrink beside the chip instead of pushing it
 * out. `writingDirection` keeps the number ahead of its symbol in a right-to-left language such as
 * Arabic.
 */
const styles = StyleSheet.create({
  card: { gap: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  address: { flex: 1, minWidth: 0 },
  divider: { height: 1, marginVertical: 6, backgroundColor: P.line },
  skeleton: { width: 120, height: 36 },
  amount: { alignSelf: 'flex-start', writingDirection: 'ltr' },
});
