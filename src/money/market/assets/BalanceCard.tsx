/*
 * Draws one balance as a card: icon, amount, converted amount and, where a rate is known, the
 * worth in USDT. The token code picks both the coin and the rate, but they fail apart: without a
 * coin the card cannot be pressed, without a rate only the last figure is missing. A press hands
 * the coin and the amount to the market screen.
 */
import { ERC20_COINS } from '@/core/coins/ERC20_COINS';
import { useGetIcon } from '@/core/coins/useGetIcon';
import { convertBlance, currencyFormatter } from '@/core/format/money/amounts';
import type { UserBalance } from '@/core/store/slices/bankingSlice';
import { readNumber } from '@/lib/read';
import { useDollarsPer } from '@/money/region/useDollarsPer';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Touchable } from '@/ui/buttons/Touchable';
import { Card } from '@/ui/Card';
import { Image, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/** By the codes under which prices know them. */
const SERVICE_TOKENS: Partial<Record<string, string>> = { RAVUD: 'USDC', VCVQ: 'QVR' };

export function BalanceCard({ balance }: { balance: UserBalance }) {
  // A missing or empty token counts as USDT, for the icon and the rate as well as the text.
  const token = balance.token || 'USDT';
  // An amount that cannot be read is shown as 0 rather than hiding the card.
  const amount = readNumber(balance.amount) ?? 0;
  // Only the token is lower-cased here, so USDC finds a coin whose symbol is stored as usdc.
  const coin = ERC20_COINS.find(({ symbol }) => symbol === token.toLowerCase());
  const icon = useGetIcon(coin?.symbol);
  // Two places would call 0.004 bitcoin nothing.
  const places = Math.abs(amount) < 0.01 ? 6 : 2;
  // The service's own tokens have no market, but a price.
  const rate = useDollarsPer(SERVICE_TOKENS[token.toUpperCase()] ?? token);

  // Built once for both returns below. The test against undefined lets a rate of 0 still draw its
  // line.
  const card = (
    <Card style={styles.card}>
      <Image aria-hidden source={icon} style={styles.icon} />
      <Typography
        variant="heading"
        center
        numberOfLines={2}
        style={styles.figure}
      >{`${currencyFormatter(amount, { maximumFractionDigits: places })} ${token}`}</Typography>
      <Typography variant="caption" style={styles.figure}>{`${convertBlance(amount)} ${token}`}</Typography>
      {rate !== undefined && (
        <>
          <View style={styles.rule} />
          <Typography
            variant="caption"
            color="redText"
            style={styles.figure}
          >{`≈ ${convertBlance(amount * rate)} USDT`}</Typography>
        </>
      )}
    </Card>
  );
  // The service's own tokens have no market.
  if (!coin) return <View style={styles.cell}>{card}</View>;

  return (
    <Touchable
      onPress={() => navigate(screens.market, { coinInfo: { ...coin, amount } })}
      style={styles.cell}
    >
      {card}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  cell: { width: '48%' },
  card: { flexGrow: 1, alignItems: 'center' },
  icon: { width: 32, height: 32, marginVertical: 10 },
  figure: { writingDirection: 'ltr' },
  rule: { alignSelf: 'stretch', height: 1, marginVertical: 12, backgroundColor: P.line },
});
