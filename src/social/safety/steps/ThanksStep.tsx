/*
 * Thanks the member for a report and offers the way out. For a user who is not yet blocked it also
 * offers a block.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { safetyStrings } from '@/social/safety/safetyStrings';
import { displayNameOf } from '@/social/safety/SafetyTarget';
import type { SafetyFlow } from '@/social/safety/useSafetyFlow';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

/**
 * The block button only opens the confirmation step, so nothing is blocked from here directly.
 * Groups and members already blocked get just the button that closes the sheet.
 */
export function ThanksStep({ flow: { target, setMode, close } }: { flow: SafetyFlow }) {
  const common = useStrings();
  const strings = usePack(safetyStrings);
  return (
    <View style={styles.step}>
      <Typography color="mute">{strings.safetyThanksInfo}</Typography>
      {target.kind === 'user' && !target.blockedByMe && (
        <BrandButton
          variant="danger"
          title={`${strings.safetyBlock} ${displayNameOf(target)}`}
          onPress={() => setMode('confirmBlock')}
        />
      )}
      <BrandButton variant="ghost" title={common.Done} onPress={close} />
    </View>
  );
}

const styles = StyleSheet.create({ step: { gap: 12 } });
