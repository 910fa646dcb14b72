/*
 * Draws a payload as a QR code on a white card, with four red corner marks laid over the
 * surrounding frame. The frame is one accessible image, and its label is filled with the same
 * payload that the code encodes, so a screen reader tells what a scanner would read.
 */
import QRCode from 'react-native-qrcode-svg';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { receiveStrings } from './receiveStrings';

const SIDE = 232;
const MARK_WIDTH = 3;

/**
 * Each entry pins one mark to a corner and borders only the two sides that meet there. `start` and
 * `end` follow the writing direction, and as the set is symmetric, a right-to-left layout looks
 * the same.
 */
const CORNERS = [
  { top: 0, start: 0, borderTopWidth: MARK_WIDTH, borderStartWidth: MARK_WIDTH },
  { top: 0, end: 0, borderTopWidth: MARK_WIDTH, borderEndWidth: MARK_WIDTH },
  { bottom: 0, start: 0, borderBottomWidth: MARK_WIDTH, borderStartWidth: MARK_WIDTH },
  { bottom: 0, end: 0, borderBottomWidth: MARK_WIDTH, borderEndWidth: MARK_WIDTH },
];

/** Dark on white in every theme, or scanners would not read it. */
export function FramedQrCode({ payload }: { payload: string }) {
  const strings = usePack(receiveStrings);
  return (
    <View
      accessible
      role="img"
      aria-label={fill(strings.walletReceiveQrCode, { payload })}
      style={styles.frame}
    >
      <View style={styles.paper}>
        <QRCode value={payload} size={SIDE} />
      </View>
      {CORNERS.map((corner, index) => (
        <View key={index} style={[styles.mark, corner]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignSelf: 'center', padding: 10 },
  paper: { padding: 16, borderRadius: 12, backgroundColor: P.white },
  mark: { position: 'absolute', width: 22, height: 22, borderColor: P.red },
});
