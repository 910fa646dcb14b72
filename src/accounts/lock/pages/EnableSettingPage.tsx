/*
 * Offers to turn on a lock method or to unlock with it, on one page. The route decides the
 * wording, and `useEnableSetting` supplies what happened since: a failed check or a stored PIN.
 * The main button starts the biometric check until either of these is true, then becomes the way
 * to the PIN page. Its title and its handler both hang on `showPinInstead`, so they change
 * together.
 */
import { lockStrings } from '@/accounts/lock/lockStrings';
import { LockMethodGlyph } from '@/accounts/lock/pad/LockMethodGlyph';
import { sectionTag } from '@/config/buildSwitches';
import { usePack } from '@/i18n/usePack';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { AuthScaffold } from '@/ui/screen/AuthScaffold';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { useEnableSetting } from './useEnableSetting';

/**
 * Shared by the glyphs and the PIN tile, so the picture area keeps its size when one replaces
 * another.
 */
const PICTURE_SIZE = 132;

/**
 * Each method needs both an `unlock` and an `enable` entry, because the page indexes by the two
 * without a fallback.
 */
const HEADINGS = {
  FaceID: {
    unlock: { headline: 'UNLOCK WITH FACE ID', subhead: 'Look at the camera to unlock the wallet.' },
    enable: { headline: 'ENABLE FACE ID', subhead: 'Lock the wallet behind Face ID. Faster than typing.' },
  },
  Pin: {
    unlock: { headline: 'UNLOCK WITH PIN', subhead: 'Type your 4-digit PIN to continue.' },
    enable: { headline: 'ENABLE PIN', subhead: "Pick a 4-digit PIN. You'll use it to open the wallet." },
  },
  TouchID: {
    unlock: { headline: 'UNLOCK WITH TOUCH ID', subhead: 'Touch the sensor to unlock the wallet.' },
    enable: { headline: 'ENABLE TOUCH ID', subhead: 'Lock the wallet behind Touch ID. Faster than typing.' },
  },
};

const glyph = (name: 'faceID' | 'touchID' | 'ValidateFail') => (
  <LockMethodGlyph name={name} size={PICTURE_SIZE} color={P.ink} />
);

/**
 * The PIN has a red tile with a padlock instead of a glyph.
 */
function pictureOf(method: keyof typeof HEADINGS) {
  if (method !== 'Pin') return glyph(method === 'FaceID' ? 'faceID' : 'touchID');
  return (
    <View style={styles.lockTile}>
      <Icon name="lock" size={62} color={P.white} />
    </View>
  );
}

export function EnableSettingPage() {
  const strings = usePack(lockStrings);
  const { biometryType, type } = useRouteParams(screens.EnableSetting);
  // `hasFailed` swaps the picture for a warning shield and adds an alert, but leaves the heading
  // alone. `hasStoredPin` removes the skip link, so whoever has a PIN cannot pass over the check.
  const { hasFailed, hasStoredPin, showPinInstead, onValidateSecurity, onSkip } = useEnableSetting();
  // The route's value is a free string. Whatever is not 'FaceID' or 'Pin', including a missing
  // value, becomes 'TouchID', so the lookup in `HEADINGS` finds an entry.
  const method = biometryType === 'FaceID' || biometryType === 'Pin' ? biometryType : 'TouchID';
  // Follows the route alone, not `hasStoredPin`, which is learned later.
  const isUnlock = type === 'validate';
  const promptLabel = isUnlock ? 'UNLOCK' : 'ENABLE';

  return (
    <AuthScaffold
      tag={sectionTag('UNLOCK')}
      {...HEADINGS[method][isUnlock ? 'unlock' : 'enable']}
      showBack={false}
      showMark={false}
    >
      <View style={styles.picture}>
        {hasFailed ? glyph('ValidateFail') : pictureOf(method)}
        {hasFailed && (
          <Typography role="alert" color="danger" center>
            {strings.validate_security_fail}
          </Typography>
        )}
      </View>
      <BrandPrimaryButton
        title={showPinInstead ? 'USE PIN INSTEAD' : promptLabel}
        onPress={onValidateSecurity}
      />
      {!hasStoredPin && (
        <Touchable onPress={onSkip} style={styles.skip}>
          <Typography variant="eyebrow" center>
            NOT NOW?{' '}
            <Typography variant="eyebrow" color="redText">
              SKIP
            </Typography>
          </Typography>
        </Touchable>
      )}
    </AuthScaffold>
  );
}

const styles = StyleSheet.create({
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, paddingBottom: 28 },
  lockTile: {
    width: PICTURE_SIZE,
    height: PICTURE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: P.red,
  },
  skip: { minHeight: 44, justifyContent: 'center' },
});
