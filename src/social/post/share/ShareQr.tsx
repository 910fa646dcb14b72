/*
 * Shows the link as a QR code, with a hint and a way back to the other choices. The code is made
 * from the link alone, and a screen reader meets it as one labelled image.
 */
import QRCode from 'react-native-qrcode-svg';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { shareStrings } from './shareStrings';

export function ShareQr({ link, onBack }: { link: string; onBack: () => void }) {
  const common = useStrings();
  const strings = usePack(shareStrings);
  return (
    <View style={styles.page}>
      <View role="img" aria-label={strings.qrCode} style={styles.box}>
        <QRCode value={link} size={190} />
      </View>
      <Typography color="mute" center>
        {strings.qrHint}
      </Typography>
      <TextButton title={common.back} onPress={onBack} />
    </View>
  );
}

/**
 * The white box leaves a light margin of 16 around the code, which scanners need to find its
 * edges.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  box: { padding: 16, borderRadius: 16, backgroundColor: P.white },
});
