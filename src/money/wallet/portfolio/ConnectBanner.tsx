/*
 * Draws a card that leads into wallet onboarding. The whole card is one button: the red box only
 * looks like one and has no press handler of its own. Nothing here checks whether a wallet is
 * already connected, so the page that renders it has to decide that.
 */
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Touchable } from '@/ui/buttons/Touchable';
import { Card } from '@/ui/Card';
import { EyebrowPill } from '@/ui/marks/EyebrowPill';
import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { portfolioStrings } from './portfolioStrings';

export function ConnectBanner() {
  const strings = usePack(portfolioStrings);
  return (
    <Touchable
      accessibilityLabel={strings.connectLabel}
      onPress={() => navigate(screens.walletOnboardingWelcome)}
    >
      <Card style={styles.card}>
        <View style={styles.texts}>
          <EyebrowPill label={strings.connectEyebrow} />
          <Typography>{strings.connectBody}</Typography>
        </View>
        <View style={styles.box}>
          <AntonText size={14} style={styles.boxLabel}>
            {strings.connect}
          </AntonText>
        </View>
      </Card>
    </Touchable>
  );
}

/**
 * `texts` takes the width the red box leaves, so a longer translation wraps beside it.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 6 },
  box: { paddingHorizontal: 14, paddingVertical: 10, borderRadius: 12, backgroundColor: P.red },
  boxLabel: { color: P.onRed, letterSpacing: 1 },
});
