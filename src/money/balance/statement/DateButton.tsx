/*
 * A card that shows a labelled date and opens the date picker when pressed; the date itself stays
 * with the parent.
 */
import { pickDateTime } from '@/platform/dateTimePicker';
import { Card } from '@/ui/Card';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { dayText } from './period';

interface Props {
  label: string;
  date: Date | undefined;
  /** Shown while there is no date. */
  placeholder?: string;
  onChange: (date: Date) => void;
}

export function DateButton({ label, date, placeholder, onChange }: Props) {
  async function pick() {
    // With no date yet the picker opens on today, which is also the latest day it is asked to
    // offer.
    const picked = await pickDateTime({ mode: 'date', value: date ?? new Date(), max: new Date() });
    // A picker closed without a choice leaves the parent's date as it was.
    if (picked) onChange(picked);
  }

  return (
    <Card onPress={() => void pick()} style={styles.button}>
      <Typography variant="caption">{label}</Typography>
      <Typography variant="strong">{date ? dayText(date) : placeholder}</Typography>
    </Card>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1, paddingVertical: 10 },
});
