/*
 * Lets the member pick the network for a Bitcoin payment from a group of radio rows. The choice is
 * not kept here: the parent passes the current method in, a press reports the new one, and the
 * marked row moves once the parent hands that value back. A network that the config turns off gets
 * no row.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import type { BtcConfig, BtcMethod } from '@/money/payments/bitcoin/BtcConfig';
import { btcStrings } from '@/money/payments/bitcoin/btcStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

const CHOSEN_BLUE = '#1A73E8';

/**
 * The order here is the order on screen. `as const` keeps the literal types, so that `method` can
 * index `config.methods`, and `title` and `hint` the string pack, without casts.
 */
const NETWORKS = [
  { method: 'lightning', icon: 'zap', title: 'btcLightning', hint: 'btcLightningSub' },
  { method: 'onchain', icon: 'link', title: 'btcOnchain', hint: 'btcOnchainSub' },
] as const;

interface Props {
  config: BtcConfig;
  value: BtcMethod;
  onChange: (method: BtcMethod) => void;
}

export function NetworkChoice({ config, value, onChange }: Props) {
  const s = usePack(btcStrings);
  return (
    <View role="radiogroup" aria-label={s.btcNetwork} style={styles.group}>
      <Typography variant="eyebrow">{s.btcNetwork}</Typography>
      {NETWORKS.filter(({ method }) => config.methods[method]).map(({ method, icon, title, hint }) => {
        const isChosen = method === value;
        // Both icons take this colour on every row, but the border takes it on the chosen row
        // alone. The others keep the `P.line` border of `styles.row`, since `false` in a style
        // array adds nothing.
        const color = isChosen ? CHOSEN_BLUE : P.mute;
        return (
          <Touchable
            key={method}
            role="radio"
            aria-checked={isChosen}
            onPress={() => onChange(method)}
            style={[styles.row, isChosen && { borderColor: color }]}
          >
            <Icon name={icon} size={20} color={color} />
            <View style={styles.texts}>
              <Typography variant="strong">{s[title]}</Typography>
              <Typography variant="caption">{fill(s[hint], { n: config.confirmations })}</Typography>
            </View>
            <Icon
              type="Ionicons"
              name={isChosen ? 'checkmark-circle' : 'ellipse-outline'}
              size={24}
              color={color}
            />
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * A row has its 2-point border whether it is chosen or not, so a choice changes the colour and
 * moves nothing.
 */
const styles = StyleSheet.create({
  group: { gap: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 2,
    borderColor: P.line,
    borderRadius: 14,
    backgroundColor: P.surface,
  },
  texts: { flex: 1 },
});
