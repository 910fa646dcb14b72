/*
 * Collects a first and a last day in a sheet and hands them to the owner once they make a valid
 * period. Each DateField opens the date picker and reports the choice upwards; Period holds both
 * days, checks their order and enables the confirm button. InvisibilitySheet wraps Period and
 * gives it a key tied to the opening, and a changed key makes React mount it afresh, without the
 * earlier days.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { pickDateTime } from '@/platform/dateTimePicker';
import { sb } from '@/seller/kit/sb';
import { SellerSheet } from '@/seller/kit/SellerSheet';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { storesStrings } from './storesStrings';

const NO_DATE = 'dd/mm/yyyy';

/**
 * Shows one day and lets it be picked. The spoken label repeats the text, because a label on the
 * button takes the place of its contents for screen readers.
 */
function DateField({ label, date, onPick }: { label: string; date?: Date; onPick: (date: Date) => void }) {
  // In English everywhere: Tue Dec 17 2024.
  const text = date?.toDateString() ?? NO_DATE;

  async function ask() {
    const picked = await pickDateTime({ mode: 'date', value: date });
    // Without a result the earlier choice stands, so leaving the picker never clears a day.
    if (picked) onPick(picked);
  }

  return (
    <FieldFrame label={label} style={styles.column}>
      <Touchable accessibilityLabel={`${label}, ${text}`} onPress={ask} style={[brand.input, styles.field]}>
        <Text numberOfLines={1} style={[styles.date, !date && styles.noDate]}>
          {text}
        </Text>
        <Icon name="calendar" size={18} />
      </Touchable>
    </FieldFrame>
  );
}

interface Props {
  visible: boolean;
  onClose: () => void;
  /**
   * Gets the days as they were picked, with whatever time of day they carry; `start` is on no
   * later day than `end`.
   */
  onConfirm: (start: Date, end: Date) => void;
}

/**
 * The two days live here and not in InvisibilitySheet, because a new key resets the component that
 * bears it and what lies below, not its parent.
 */
function Period({ onClose, onConfirm }: Omit<Props, 'visible'>) {
  const { cancel, confirm } = useStrings();
  const strings = usePack(storesStrings);
  const [start, setStart] = useState<Date>();
  const [end, setEnd] = useState<Date>();
  // Compares days, not moments: a start on 17 December at 15:00 and an end on the same day at
  // 09:00 pass, though the end is the smaller value. An end on 16 December fails. While either day
  // is missing this is false, so the button checks for that separately.
  const endsFirst = Boolean(start && end && end < start && end.toDateString() !== start.toDateString());

  return (
    <>
      <Text style={sb.meta}>{strings.inivisibleNote}</Text>
      <View style={styles.row}>
        <DateField label={strings.sellerStartDate} date={start} onPick={setStart} />
        <DateField label={strings.sellerEndDate} date={end} onPick={setEnd} />
      </View>
      {endsFirst && (
        <Text role="alert" style={[brand.hint, styles.error]}>
          {strings.wrongDates}
        </Text>
      )}
      <View style={[styles.row, styles.buttons]}>
        <BrandButton variant="ghost" title={cancel} onPress={onClose} style={styles.button} />
        <BrandButton
          title={confirm}
          disabled={!start || !end || endsFirst}
          onPress={() => start && end && onConfirm(start, end)}
          style={styles.button}
        />
      </View>
    </>
  );
}

/** Hides a store from buyers between two days, which have to be chosen anew at each opening. */
export function InvisibilitySheet({ visible, onClose, onConfirm }: Props) {
  const strings = usePack(storesStrings);
  return (
    <SellerSheet visible={visible} onClose={onClose} title={strings.setAsInvisible}>
      <Period key={useOpeningKey(visible)} onClose={onClose} onConfirm={onConfirm} />
    </SellerSheet>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, marginTop: 6 },
  buttons: { flexWrap: 'wrap', marginTop: 18 },
  button: { flexGrow: 1, minWidth: '40%', paddingHorizontal: 8 },
  column: { flex: 1 },
  field: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 50, paddingHorizontal: 10 },
  date: { flex: 1, fontSize: 13 },
  noDate: { color: P.placeholder },
  error: { marginTop: 6, color: P.redText },
});
