import { type PayToken, fmtToken } from '@/market/checkout/client/payTokens';
import { Touchable } from '@/ui/buttons/Touchable';
import { cs } from '@/ui/checkout/cs';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { TokenDisc } from './TokenDisc';
import type { Order } from './useOrder';

const LOOKS = {
  rAVUD: { disc: '#2775CA', ink: P.white, glyph: '$', sub: 'Your dollar balance' },
  vCVQ: { disc: P.red, ink: P.onRed, glyph: 'V', sub: 'Your Corvanta tokens' },
  GIFT: { disc: P.yellow, ink: P.onYellow, glyph: undefined, sub: 'Your gift cards' },
};

/** One balance to pay from. English in every language. */
export function PayOption({ token, order }: { token: PayToken; order: Order }) {
  const { sub, ...look } = LOOKS[token];
  const isChosen = token === order.token;
  const balance = order.balances[token];
  const needed = order.neededIn(token);

  return (
    <Touchable
      role="radio"
      aria-checked={isChosen}
      onPress={() => order.setToken(token)}
      style={[styles.row, isChosen && styles.chosen]}
    >
      <TokenDisc {...look} />
      <View style={styles.texts}>
        <Text style={[cs.anton, styles.title]}>{token}</Text>
        <Text style={cs.mute}>{sub}</Text>
        {balance !== undefined && (
          <Text
            style={[cs.mute, order.isShort(token) && styles.short]}
          >{`Balance ${fmtToken(balance, token)}`}</Text>
        )}
      </View>
      <View style={styles.end}>
        {needed !== undefined && <Text style={cs.mono}>{fmtToken(needed, token)}</Text>}
        <Icon name={isChosen ? 'check-circle' : 'circle'} color={isChosen ? P.redText : P.mute} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 10,
    borderWidth: 2,
    borderColor: P.edge,
    borderRadius: 16,
    backgroundColor: P.surface,
  },
  texts: { flex: 1 },
  title: { fontSize: 17, lineHeight: 23 },
  chosen: { borderColor: P.red },
  short: { color: P.redText },
  end: { alignItems: 'flex-end', gap: 6 },
});
