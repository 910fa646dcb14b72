/*
 * Asks for confirmation before a member is blocked, with three points on what blocking means. The
 * danger button hands over to the flow, which closes the sheet on success and leaves this step
 * open on failure.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { safetyStrings } from '@/social/safety/safetyStrings';
import type { SafetyFlow } from '@/social/safety/useSafetyFlow';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * Cancelling leads to the menu even when the member came here from the thank-you step. The info
 * texts serve as React keys, so the three have to differ.
 */
export function BlockStep({ flow }: { flow: SafetyFlow }) {
  const common = useStrings();
  const strings = usePack(safetyStrings);
  return (
    <View style={styles.step}>
      {[strings.safetyBlockInfo1, strings.safetyBlockInfo2, strings.safetyBlockInfo3].map((text) => (
        <View key={text} style={styles.point}>
          <Icon name="check" size={20} color={P.redText} />
          <Typography style={styles.text}>{text}</Typography>
        </View>
      ))}
      <BrandButton
        variant="danger"
        title={strings.safetyBlock}
        loading={flow.busy}
        onPress={() => flow.setBlocked(true)}
      />
      <BrandButton variant="ghost" title={common.cancel} onPress={() => flow.setMode('menu')} />
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: 12 },
  point: { flexDirection: 'row', gap: 12, marginBottom: 4 },
  text: { flex: 1 },
});
