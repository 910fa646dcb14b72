import { pickDateTime } from '@/platform/dateTimePicker';
import { Card } from '@/ui/Card';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { dayText } from './period';

interface Props {
  label: string;
  date: Date;
  onChange: (date: Date) => void;
}

export function DateButton({ label, date, onChange }: Props) {
  async function pick() {
    const picked = await pickDateTime({ mode: 'date', value: date, max: new Date() });
    if (picked) onChange(picked);
  }

  return (
    <Card onPress={() => void pick()} style={styles.button}>
      <Typography variant="caption">{label}</Typography>
      <Typography variant="strong">{dayText(date)}</Typography>
    </Card>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1, paddingVertical: 10 },
});
