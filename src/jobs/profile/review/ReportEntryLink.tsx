/*
 * Draws a small flag with the word for reporting and passes a press to the caller, which decides
 * what opens.
 */
import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { verifyStrings } from './verifyStrings';

/** Under another member's entry. `label` names the entry for screen readers. */
export function ReportEntryLink({ label, onPress }: { label: string; onPress: () => void }) {
  // The same word is shown and starts the accessibility label, so a screen reader hears which
  // entry it belongs to while the eye sees the short text.
  const { report } = usePack(verifyStrings);
  return (
    <Touchable accessibilityLabel={`${report}: ${label}`} hitSlop={12} onPress={onPress} style={styles.link}>
      <Icon name="flag" size={12} color={P.mute} />
      <Typography variant="caption">{report}</Typography>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignSelf: 'flex-start', alignItems: 'center', gap: 6 },
});
