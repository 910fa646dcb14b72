import { ERC20_COINS } from '@/core/coins/ERC20_COINS';
import { useGetIcon } from '@/core/coins/useGetIcon';
import { convertBlance, currencyFormatter } from '@/core/format/money/amounts';
import type { UserBalance } from '@/core/store/slices/bankingSlice';
import { useAppSelector } from '@/core/store/useAppSelector';
import { readNumber } from '@/lib/read';
import { Card } from '@/ui/Card';
import { Image, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

export function BalanceCard({ balance }: { balance: UserBalance }) {
  const token = balance.token || 'USDT';
  const amount = readNumber(balance.amount) ?? 0;
  const icon = useGetIcon(ERC20_COINS.find(({ symbol }) => symbol === token.toLowerCase())?.symbol);
  const rate = useAppSelector(
    (state) => state.bankingReducer.coinPrices.find(({ code }) => code === token.toUpperCase())?.rate ?? 0,
  );

  return (
    <Card style={styles.card}>
      <Image aria-hidden source={icon} style={styles.icon} />
      <Typography
        variant="heading"
        numberOfLines={1}
        style={styles.figure}
      >{`${currencyFormatter(amount, { maximumFractionDigits: 2 })} ${token}`}</Typography>
      <Typography variant="caption" style={styles.figure}>{`${convertBlance(amount)} ${token}`}</Typography>
      <View style={styles.rule} />
      <Typography
        variant="caption"
        color="redText"
        style={styles.figure}
      >{`≈ ${convertBlance(amount * rate)} USDT`}</Typography>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { width: '48%', alignItems: 'center' },
  icon: { width: 32, height: 32, marginVertical: 10 },
  figure: { writingDirection: 'ltr' },
  rule: { alignSelf: 'stretch', height: 1, marginVertical: 12, backgroundColor: P.line },
});
