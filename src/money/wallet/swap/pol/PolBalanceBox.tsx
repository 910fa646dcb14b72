/*
 * Shows the POL that the swap can draw on, or what stands in the way. Without an address there is
 * only a notice; without a balance, or with one below the typed amount, a button opens the help on
 * getting POL for that address.
 */
import { formatNumber } from '@/core/format/formatNumber';
import { usePack } from '@/i18n/usePack';
import { deviceInfo } from '@/platform/deviceInfo';
import { TextButton } from '@/ui/buttons/TextButton';
import { Card } from '@/ui/Card';
import { StyleSheet, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';

import { typedWei } from './checkDeposit';
import type { PolSwapState } from './createPolSwap';
import { polSwapStrings } from './polSwapStrings';
import { showGetPolHelp } from './showGetPolHelp';

export function PolBalanceBox({ swap: { balance, address }, typed }: { swap: PolSwapState; typed: string }) {
  const strings = usePack(polSwapStrings);
  if (!address) return <Notice message={strings.swapNoWallet} />;

  const showHelp = () => showGetPolHelp(address);
  // This tests for a missing balance, not an empty one: a balance of 0n wei is still an object and
  // goes on to the card.
  if (!balance) return <TextButton title={strings.swapNoPol} onPress={showHelp} />;
  // A text that gives no amount counts as 0n and so never looks like a shortfall. With 5 POL held,
  // "10" brings up the button and "5" does not.
  return (
    <Card>
      <View style={styles.line}>
        <Typography color="mute">{strings.swapYourPolBalance}</Typography>
        <Typography variant="strong">{`${formatNumber(balance.formatted, deviceInfo.locale(), 2, 4)} POL`}</Typography>
      </View>
      {balance.wei < (typedWei(typed) ?? 0n) && (
        <TextButton title={strings.swapInsufficientPol} onPress={showHelp} />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
});
