/*
 * Shows one labelled fact of a payment, such as an IBAN, with a button that copies it when there
 * is something to copy. The shown text and the copied text come in separately, so the screen can
 * have a grouped or formatted value while the clipboard gets the bare one.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { bankStrings } from './bank/bankStrings';
import { copyToClipboard } from './copyToClipboard';

interface Props {
  label: string;
  /**
   * Undefined or an empty string shows as a dash, so the row keeps its place.
   */
  value: string | undefined;
  /** What the copy button copies. Without it there is no button. */
  copy?: string;
}

export function DetailRow({ label, value, copy }: Props) {
  const common = useStrings();
  const s = usePack(bankStrings);
  return (
    <View role="group" aria-label={label} style={styles.row}>
      <View style={styles.texts}>
        <Typography variant="caption">{label}</Typography>
        <Typography variant="mono" selectable style={styles.value}>
          {value || '—'}
        </Typography>
      </View>
      {copy ? (
        <IconButton icon="copy" size={18} label={common.copy} onPress={() => copyToClipboard(copy, s)} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 4 },
  texts: { flex: 1, alignItems: 'flex-start' },
  // The groups of an IBAN would change places in a right-to-left line.
  value: { maxWidth: '100%', writingDirection: 'ltr' },
});
