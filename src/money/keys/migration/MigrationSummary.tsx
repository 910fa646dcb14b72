/*
 * Closes a migration by listing the transfers that were made and naming the new address. It only
 * displays what it is given and keeps no state. The symbols pass through the display helper, so
 * the stored 'CVQ' need not be what the member reads.
 */
import { shortenAddress } from '@/core/format/walletAddresses';
import { useLanguage } from '@/i18n/appLanguage';
import { useStrings } from '@/i18n/useStrings';
import { displayAssetSymbol } from '@/money/keys/portfolio/displayAssetSymbol';
import { Card } from '@/ui/Card';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import type { MigrationTransfer } from './migrationRecord';

export function MigrationSummary({
  newAddress,
  transfers,
}: {
  newAddress: string;
  /**
   * May be empty, for example when there was nothing to move. The card is then left out
   * altogether, so its heading never stands above an empty list. Each transaction hash doubles as
   * the list key and must therefore be unique.
   */
  transfers: readonly MigrationTransfer[];
}) {
  const strings = useStrings();
  const language = useLanguage();

  return (
    <>
      <Typography variant="heading">✅ Migration complete</Typography>
      {transfers.length > 0 && (
        <Card style={styles.transfers}>
          <Typography variant="eyebrow">{strings.migTokensMoved}</Typography>
          {transfers.map(({ symbol, txHash }) => (
            <Typography
              key={txHash}
              variant="mono"
            >{`• ${displayAssetSymbol(symbol, language)}: ${shortenAddress(txHash, 10, 6)}`}</Typography>
          ))}
        </Card>
      )}
      <Typography>
        Your new wallet is <Typography variant="mono">{shortenAddress(newAddress)}</Typography>. Keep the
        12-word backup phrase safe — it is the only way to recover this wallet.
      </Typography>
    </>
  );
}

const styles = StyleSheet.create({ transfers: { gap: 8 } });
