/*
 * Invites the member to create a wallet when there is none to show. Passing null to
 * `createWalletHere` skips its question about replacing an address, so the button opens the set-up
 * directly.
 */
import { usePack } from '@/i18n/usePack';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { createWalletHere } from './createWalletHere';
import { payHomeStrings } from './payHomeStrings';

export function NoWalletCard() {
  const strings = usePack(payHomeStrings);
  return (
    <Card style={styles.card}>
      <Typography variant="title" center>
        {strings.noWalletTitle}
      </Typography>
      <Typography color="mute" center>
        {strings.noWalletBody}
      </Typography>
      <BrandButton title={strings.createWallet} onPress={() => void createWalletHere(null)} />
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 10 } });
