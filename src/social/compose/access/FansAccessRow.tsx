/*
 * Shows who may open a post and lets the member change it in a sheet. The choice lives with the
 * parent: `value` feeds both the row and the sheet, and a pick goes straight to `onChange`, so the
 * row changes only when a new `value` comes back. Null stands for a post without a lock.
 */
import { usePack } from '@/i18n/usePack';
import { AccessSheet } from '@/social/fans/AccessSheet';
import type { FansAccessChoice } from '@/social/fans/FansAccessChoice';
import { fansStrings } from '@/social/fans/fansStrings';
import { eur, FANS_NAME, type FansStrings } from '@/social/fans/fansTexts';
import { Icon } from '@/ui/icons/Icon';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

interface Props {
  value: FansAccessChoice | null;
  onChange: (choice: FansAccessChoice | null) => void;
}

/**
 * The null case has to come first, since `access` is read after it. Only a `ppv` choice shows its
 * price: 2.5 gives the pay text, a dot and `eur(2.5)`.
 */
function accessLabel(choice: FansAccessChoice | null, strings: FansStrings): string {
  if (!choice) return strings.faAccessAll;
  return choice.access === 'ppv' ? `${strings.faAccessPpv} · ${eur(choice.priceEur)}` : strings.faAccessSubs;
}

export function FansAccessRow({ value, onChange }: Props) {
  const strings = usePack(fansStrings);
  const sheet = useSheet();
  // Used for the subtitle and for the accessibility label, so that what is seen and what is read
  // out agree.
  const label = accessLabel(value, strings);

  return (
    <View style={[styles.frame, value && styles.locked]}>
      <ListRow
        chevron
        title={strings.faAccessTitle}
        subtitle={`${label} · ${FANS_NAME}`}
        accessibilityLabel={`${strings.faAccessTitle}: ${label}`}
        spoken={FANS_NAME}
        leading={
          <View style={styles.badge}>
            <Icon name={value ? 'lock' : 'unlock'} size={15} color={P.onYellow} />
          </View>
        }
        onPress={sheet.open}
      />
      <AccessSheet visible={sheet.visible} onClose={sheet.close} lock={value} onPick={onChange} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { paddingHorizontal: 12, borderRadius: 16, borderWidth: 1, borderColor: P.line },
  locked: { borderColor: P.accent, backgroundColor: P.surfaceAlt },
  badge: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    borderWidth: 1,
    borderColor: P.black,
    backgroundColor: P.yellow,
  },
});
