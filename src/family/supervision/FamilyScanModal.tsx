/*
 * Asks for the camera once mounted, then shows its picture and turns what it reads into a link
 * code. `camera` goes from asking to open or none, and a later camera error also ends in none,
 * where a text takes the place of the picture. Cancel is there in all three states. Nothing here
 * closes the modal: a code and a cancel are both handed to the component that mounted it, which
 * has to take it away.
 */
import { useEffect, useRef, useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { CameraView } from '@/platform/camera/CameraView';
import { ensurePermission } from '@/platform/ensurePermission';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Modal, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { codeFromScan, MIN_CODE_LENGTH } from './codeFromScan';
import { familyStrings } from './familyStrings';

interface Props {
  onClose: () => void;
  /** Called once, with the first code that could be one. */
  onCode: (code: string) => void;
}

/** The back camera, looking for a parent's QR. Mount it to open it; unmounting it frees the camera. */
export function FamilyScanModal({ onClose, onCode }: Props) {
  const strings = usePack(familyStrings);
  // A ref and not state: the same QR may be read again before the next render, and a ref changes
  // at once.
  const isHandedOver = useRef(false);
  const [camera, setCamera] = useState<'asking' | 'open' | 'none'>('asking');

  useEffect(() => {
    // A request that fails counts as a refusal, or the screen would stay at asking.
    ensurePermission('camera').then(
      (status) => setCamera(status === 'granted' ? 'open' : 'none'),
      () => setCamera('none'),
    );
  }, []);

  function onScan(text: string) {
    const code = codeFromScan(text);
    // A text too short to be a code is passed over and the scan goes on, so a foreign QR does not
    // use up the one call.
    if (isHandedOver.current || code.length < MIN_CODE_LENGTH) return;
    isHandedOver.current = true;
    onCode(code);
  }

  return (
    <Modal animationType="slide" aria-label={strings.scan} onRequestClose={onClose}>
      <View style={styles.screen}>
        {camera === 'open' && (
          <CameraView
            style={StyleSheet.absoluteFill}
            muted
            onScan={onScan}
            onError={() => setCamera('none')}
          />
        )}
        {camera === 'none' && (
          <Typography center style={styles.denied}>
            {strings.cameraDenied}
          </Typography>
        )}
        <View pointerEvents="none" style={styles.frame} />
        <BrandButton variant="ghost" title={strings.cancel} onPress={onClose} style={styles.cancel} />
      </View>
    </Modal>
  );
}

/**
 * The text shown without a camera is kept 40 narrower, at 200, to fit inside the frame.
 */
const SIDE = 240;

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: P.black },
  denied: { position: 'absolute', maxWidth: SIDE - 40, color: P.white },
  frame: { width: SIDE, height: SIDE, borderWidth: 3, borderColor: P.yellow, borderRadius: 24 },
  cancel: { position: 'absolute', bottom: 48, minWidth: 160 },
});
