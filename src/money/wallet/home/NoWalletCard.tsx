import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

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
      <BrandButton title={strings.createWallet} onPress={() => navigate(screens.walletOnboardingWelcome)} />
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 10 } });
