/*
 * Draws the part of a security flow that has no PIN pad: the offer to enable the selected method,
 * or a failure notice in its place. It only reads the state, and the buttons that act on it are in
 * the footer.
 */
import { lockStrings } from '@/accounts/lock/lockStrings';
import { LockMethodGlyph } from '@/accounts/lock/pad/LockMethodGlyph';
import { usePack } from '@/i18n/usePack';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { PinSecurityStates, type SecurityFlowState } from './SecurityFlowState';

/**
 * Inside the 150 wide tile with its border of 3, this leaves (150 - 6 - 90) / 2 = 27 on each side.
 */
const GLYPH_SIZE = 90;

/**
 * The keys equal the values of `SecurityOptionValue` except 'main', which has nothing to offer.
 * `as const` keeps each title a literal, so that it can index the strings.
 */
const METHODS = {
  FaceID: { glyph: 'faceID', title: 'enableFaceID' },
  TouchID: { glyph: 'touchID', title: 'enableTouchID' },
  PIN: { glyph: 'pinID', title: 'enablePIN' },
} as const;

/** The offer to enable a method, or the news that the biometric check failed. */
export function SecurityFlowMainContentComponent({
  state: { pinSecurityState, securityOptionSelected },
}: {
  state: SecurityFlowState;
}) {
  const strings = usePack(lockStrings);
  // Must come before the lookup in `METHODS`, which has no entry for 'main'. The return also
  // narrows the type to the three keys that exist.
  if (securityOptionSelected === 'main') return null;

  // Checked before the method, so a failed FaceID and a failed TouchID show the same notice and
  // not the offer to enable them.
  if (pinSecurityState === PinSecurityStates.FAIL) {
    return (
      <View style={styles.column}>
        <View style={[styles.tile, styles.failed]}>
          <LockMethodGlyph name="ValidateFail" size={GLYPH_SIZE} color={P.red} />
        </View>
        <Typography role="alert" variant="heading" color="redText" center>
          {strings.validate_security_fail}
        </Typography>
      </View>
    );
  }

  const { glyph, title } = METHODS[securityOptionSelected];
  return (
    <View style={styles.column}>
      <Typography role="heading" variant="display" center>
        {strings[title]}
      </Typography>
      <View style={styles.tile}>
        <LockMethodGlyph name={glyph} size={GLYPH_SIZE} color={P.onYellow} />
      </View>
      <Typography color="mute" center>
        {strings.lockPitch}
      </Typography>
    </View>
  );
}

/**
 * `failed` is listed after `tile` where both apply, so it replaces the colours and keeps the size
 * and the shadow.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 28 },
  tile: {
    width: 150,
    height: 150,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderColor: P.edge,
    borderRadius: 32,
    backgroundColor: P.yellow,
    boxShadow: [{ offsetX: 5, offsetY: 5, color: P.edge }],
  },
  failed: { borderColor: P.red, backgroundColor: P.surface },
});
