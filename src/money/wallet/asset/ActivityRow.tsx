/*
 * Draws one movement of an asset: icon, title, optional counterparty and date, and the amount. A
 * row with a transaction hash becomes a link that opens the transaction on the web.
 */
import { openWebUrl } from '@/core/openWebUrl';
import { transactionUrl } from '@/money/keys/chain/transactionUrl';
import { formatActivityDate } from '@/money/wallet/history/activityFormat';
import { Touchable } from '@/ui/buttons/Touchable';
import { TokenIcon } from '@/ui/marks/TokenIcon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import type { AssetActivityRow } from './activityRows';

export function ActivityRow({ row }: { row: AssetActivityRow }) {
  // Held in a constant, so that the check below still counts for the type inside the press
  // handler.
  const { txHash } = row;
  const content = (
    <View style={styles.row}>
      <TokenIcon symbol={row.tokenSymbol} size={36} />
      <View style={styles.texts}>
        <Typography variant="strong">{row.title}</Typography>
        {row.counterpartyLabel ? <Typography variant="caption">{row.counterpartyLabel}</Typography> : null}
        {row.time ? <Typography variant="caption">{formatActivityDate(row.time)}</Typography> : null}
      </View>
      <Typography variant="mono" color={row.direction === 'in' ? 'success' : 'ink'} style={styles.amount}>
        {row.amountLabel}
      </Typography>
    </View>
  );
  // Without a hash there is nothing to open, so the row is not pressable.
  if (!txHash) return content;

  return (
    <Touchable role="link" onPress={() => void openWebUrl(transactionUrl(txHash))}>
      {content}
    </Touchable>
  );
}

/**
 * The amount keeps its sign and digits left to right in every language, and takes at most 40% of
 * the width so that the texts have room.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  texts: { flex: 1 },
  amount: { maxWidth: '40%', writingDirection: 'ltr' },
});
