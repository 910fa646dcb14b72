import { displayTokenLabel } from '@/core/format/displayTokenLabel';
import { convertBlance, money2 } from '@/core/format/money/amounts';
import { getColorByToken } from '@/market/catalogue/getColorByToken';
import { converQVR } from '@/money/region/converQVR';
import { useDollarsPer } from '@/money/region/useDollarsPer';
import { sb } from '@/seller/kit/sb';
import { TokenIcon } from '@/ui/marks/TokenIcon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  dollars: number;
  /** The token's code; vCVQ's when empty. */
  currency: string;
  /** Writes vCVQ like money, with two decimals. */
  asMoney?: boolean;
}

/** What dollars are in the token that was paid with. Nothing while its rate is not known. */
export function TokenAmount({ dollars, currency, asMoney }: Props) {
  const { isDark } = useTheme();
  const token = currency || 'QVR';
  const usd = useDollarsPer(token);
  if (!usd) return null;
  const amount = converQVR({ usd }, dollars);
  return (
    <View style={styles.row}>
      <TokenIcon symbol={token} size={20} />
      <Text style={[sb.title, { color: getColorByToken(token, isDark) }]}>
        {asMoney && token === 'QVR' ? money2(amount) : convertBlance(amount)} {displayTokenLabel(currency)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 6 } });
