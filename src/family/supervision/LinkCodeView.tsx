/*
 * Shows a link code as a QR and as text, with the minutes it has left. The end is worked out once
 * from the server's clock, the minutes again at each tick, and at zero `onExpired` tells the
 * owner, who has to drop the code.
 */
import { useState } from 'react';
import QRCode from 'react-native-qrcode-svg';

import { serverNow } from '@/core/http/serverClock';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { MINUTE_MS } from '@/lib/durations';
import { useNow } from '@/lib/useNow';
import { useOnChange } from '@/lib/useOnChange';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { familyStrings } from './familyStrings';
import type { LinkCode } from './supervisionRecords';

const SIDE = 200;
const TICK_MS = 5000;

interface Props {
  code: LinkCode;
  onExpired: () => void;
}

export function LinkCodeView({ code: { code, link, expiresInMin }, onExpired }: Props) {
  const strings = usePack(familyStrings);
  // Set on the first render alone, so another code needs a new mount to get an end of its own.
  const [endsAt] = useState(() => serverNow() + expiresInMin * MINUTE_MS);
  // Rounded up: 61 seconds left read as 2 minutes, the last second as 1, and 0 comes once the end
  // is reached.
  const minutesLeft = Math.ceil((endsAt - useNow(TICK_MS, serverNow)) / MINUTE_MS);
  // Given as a boolean, which changes when the code runs out and not with each minute.
  useOnChange(minutesLeft <= 0, onExpired);

  return (
    <View style={styles.view}>
      <Typography variant="eyebrow">{strings.codeTitle}</Typography>
      <View accessible role="img" aria-label={strings.codeTitle} style={styles.paper}>
        <QRCode value={link} size={SIDE} />
      </View>
      <Typography selectable variant="mono" center style={styles.code}>
        {code}
      </Typography>
      <Typography color="mute" center>
        {minutesLeft === 1 ? strings.codeHintOne : fill(strings.codeHint, { min: minutesLeft })}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { alignItems: 'center', gap: 12, paddingVertical: 12 },
  // Dark on white in every theme, or scanners would not read it.
  paper: { padding: 16, borderRadius: 16, backgroundColor: P.white },
  code: { fontSize: 28, lineHeight: 38, fontWeight: 'bold', letterSpacing: 4 },
});
