/*
 * Tells the member which coin and which network to use when topping up. The two pills carry the
 * essential rule and appear in both forms; the compact form leaves out the exchange advice, the
 * list of what not to send and the warning about lost funds.
 */
import { usePack } from '@/i18n/usePack';
import { Icon } from '@/ui/icons/Icon';
import { UsdcLogo } from '@/ui/marks/UsdcLogo';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { cardStrings } from './cardStrings';

/**
 * A fixed colour of the network's brand, so it does not come from the theme palette.
 */
const POLYGON_PURPLE = '#8247E5';

/** Which coin and which network a top-up must use. */
export function NetworkRules({ compact = false }: { compact?: boolean }) {
  const s = usePack(cardStrings);
  // The warnings are keyed by their own text, so the three must differ from one another in each
  // language. The network pill lists its own style after the shared one, so that the purple
  // replaces the surface colour.
  return (
    <View style={styles.box}>
      <Typography variant="eyebrow" color="ink">
        {s.walletRulesTitle}
      </Typography>
      <View style={[styles.line, styles.pills]}>
        <View style={styles.pill}>
          <UsdcLogo size={22} />
          <Typography variant="strong">USDC</Typography>
        </View>
        <Typography variant="strong">+</Typography>
        <View style={[styles.pill, styles.polygon]}>
          <Icon name="hexagon" size={16} color={P.white} />
          <Typography variant="strong" color="white" style={styles.network}>
            {s.walletRuleNetwork}
          </Typography>
        </View>
      </View>
      {!compact && (
        <>
          <Typography>{s.walletRuleExchange}</Typography>
          {[s.walletRuleNoUsdt, s.walletRuleNoPol, s.walletRuleNoChain].map((rule) => (
            <View key={rule} style={styles.line}>
              <Icon name="x-circle" size={16} color={P.danger} />
              <Typography style={styles.rule}>{rule}</Typography>
            </View>
          ))}
          <Typography variant="caption">{s.walletRuleLost}</Typography>
        </>
      )}
    </View>
  );
}

/**
 * The pills may wrap, and the network pill may also shrink, so a long translated name still fits a
 * narrow screen. The radius of 999 is far more than half the height and gives fully round ends.
 * The flex on rule lets a long warning wrap beside its icon instead of running past the box.
 */
const styles = StyleSheet.create({
  box: {
    gap: 8,
    padding: 12,
    borderWidth: 2,
    borderColor: P.edge,
    borderRadius: 14,
    backgroundColor: P.yellowSoft,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  pills: { flexWrap: 'wrap' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 36,
    paddingHorizontal: 10,
    borderRadius: 999,
    backgroundColor: P.surface,
  },
  polygon: { flexShrink: 1, backgroundColor: POLYGON_PURPLE },
  network: { flexShrink: 1, fontSize: 12, lineHeight: 16 },
  rule: { flex: 1 },
});
