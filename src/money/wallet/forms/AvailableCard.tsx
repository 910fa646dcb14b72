/*
 * Shows how much of a token can be moved, with one button at most beside it. A known balance
 * brings MAX, which only calls `onMax`; the caller fills in the amount. An unknown one brings the
 * retry button, and only when `onRetry` is given, so a balance that is still being read has no
 * button at all.
 */
import { formatTokenAmount } from '@/core/format/money/tokenAmounts';
import { useStrings } from '@/i18n/useStrings';
import { Chip } from '@/ui/buttons/Chip';
import { Card } from '@/ui/Card';
import { TokenIcon } from '@/ui/marks/TokenIcon';
import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';

interface Props {
  label: string;
  token: string;
  /** Undefined until it has been read. */
  balance: number | undefined;
  onMax: () => void;
  /** Given once reading the balance has failed. */
  onRetry?: () => unknown;
}

export function AvailableCard({ label, token, balance, onMax, onRetry }: Props) {
  const { retry } = useStrings();
  // Stands in for the figure while `balance` is undefined: a dash after a failure, an ellipsis
  // during the read. A balance of 0 is known, so it is shown as a figure and keeps MAX.
  const unknown = onRetry ? '–' : '…';
  return (
    <Card style={styles.card}>
      <View style={styles.balance}>
        <TokenIcon symbol={token} size={40} />
        <View style={styles.texts}>
          <Typography variant="eyebrow">{label}</Typography>
          <AntonText size={24} maxFontSizeMultiplier={1.3} style={styles.figure}>
            {balance === undefined ? unknown : `${formatTokenAmount(balance)} ${token}`}
          </AntonText>
        </View>
      </View>
      {balance !== undefined && <Chip label="MAX" onPress={onMax} />}
      {balance === undefined && onRetry && <Chip label={retry} onPress={() => void onRetry()} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  // The button goes below a balance that needs the whole width: a figure cut in two is another figure.
  card: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  balance: { flexDirection: 'row', flexGrow: 1, flexShrink: 1, alignItems: 'center', gap: 12 },
  texts: { flexShrink: 1, alignItems: 'flex-start' },
  figure: { textTransform: 'none' },
});
