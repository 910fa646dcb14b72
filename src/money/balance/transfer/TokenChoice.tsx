/*
 * Lets the member choose which of two tokens to send and shows beside each how much of it can be
 * sent. It keeps no state: the parent passes the chosen token in, and a tap hands the new one back
 * through onChange.
 */
import { decimalsOf, money } from '@/core/format/money/money';
import { usePack } from '@/i18n/usePack';
import { balanceStrings } from '@/money/balance/balanceStrings';
import type { BalanceToken, WalletOfflineBalances } from '@/money/balance/client/WalletOffline';
import { Touchable } from '@/ui/buttons/Touchable';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { CvqLogo } from '@/ui/marks/CvqLogo';
import { UsdcLogo } from '@/ui/marks/UsdcLogo';
import { StyleSheet, View } from '@/ui/primitives';
import { labelFit } from '@/ui/text/labelFit';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  value: BalanceToken;
  /**
   * Undefined as long as the balances are not known. Both options then show a dash, so that an
   * unread balance is not taken for zero.
   */
  sendable: WalletOfflineBalances | undefined;
  /**
   * A tap on the token that is chosen already is not filtered out, so this can be called with the
   * current value.
   */
  onChange: (token: BalanceToken) => void;
}

export function TokenChoice({ value, sendable, onChange }: Props) {
  const s = usePack(balanceStrings);
  // Without "as const" the tokens would widen to string, and could then neither index sendable nor
  // be passed to onChange as a BalanceToken.
  const options = [
    { token: 'vCVQ', label: s.walletVcvqFree, Logo: CvqLogo },
    { token: 'rAVUD', label: 'rAVUD', Logo: UsdcLogo },
  ] as const;

  return (
    <FieldFrame label={s.walletToken} style={styles.frame}>
      <View style={styles.options}>
        {options.map(({ token, label, Logo }) => {
          // Background, label and amount all switch on this one flag; a new colour for one of them
          // has to suit the other two.
          const isChosen = token === value;
          return (
            <Touchable
              key={token}
              selected={isChosen}
              onPress={() => onChange(token)}
              style={[styles.option, isChosen && styles.chosen]}
            >
              <Logo size={26} />
              <View style={styles.texts}>
                <Typography
                  variant="strong"
                  color={isChosen ? 'yellow' : 'ink'}
                  {...labelFit(label)}
                  style={styles.label}
                >
                  {label}
                </Typography>
                <Typography variant="mono" color={isChosen ? 'onInkBg' : 'mute'}>
                  {sendable ? money(sendable[token], decimalsOf(token)) : '—'}
                </Typography>
              </View>
            </Touchable>
          );
        })}
      </View>
    </FieldFrame>
  );
}

/**
 * In the style array chosen comes after option, so its background replaces P.surface while the
 * border and the padding of option remain.
 */
const styles = StyleSheet.create({
  frame: { marginVertical: 16 },
  options: { flexDirection: 'row', gap: 8 },
  option: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 10,
    borderWidth: 2,
    borderColor: P.edge,
    borderRadius: 14,
    backgroundColor: P.surface,
  },
  chosen: { backgroundColor: P.inkBg },
  texts: { flex: 1 },
  label: { fontSize: 13 },
});
