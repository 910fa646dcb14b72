/*
 * Takes a deadline as text, with a calendar as the second way to fill it. Both ways end in
 * `onChange` with a string, and the parent keeps the value. A day that is over gets a message
 * below the field, but the text stays as it was typed.
 */
import dayjs from 'dayjs';

import { useIsOver } from '@/jobs/kit/useIsOver';
import { useJobStrings } from '@/jobs/kit/useJobStrings';
import { pickDateTime } from '@/platform/dateTimePicker';
import { IconButton } from '@/ui/buttons/IconButton';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { StyleSheet } from '@/ui/primitives';

export const DEADLINE_FORMAT = 'YYYY-MM-DD';

interface Props {
  value: string;
  onChange: (value: string) => void;
}

/** A day that is typed, or chosen in the calendar. */
export function DeadlineField({ value, onChange }: Props) {
  const strings = useJobStrings();
  const isOver = useIsOver(value);

  async function pick() {
    // An empty text makes an invalid date, and the picker is then opened without a day to start
    // from.
    const typed = dayjs(value.trim());
    const day = await pickDateTime({ mode: 'date', value: typed.isValid() ? typed.toDate() : undefined });
    // Without a chosen day the text stays untouched. A chosen one is written in the form that the
    // placeholder asks for, such as 2027-03-31.
    if (day) onChange(dayjs(day).format(DEADLINE_FORMAT));
  }

  return (
    <BrandInput
      label={strings.fDeadline}
      placeholder={DEADLINE_FORMAT}
      keyboardType="numbers-and-punctuation"
      field="deadline"
      errorText={isOver ? strings.deadlinePassed : undefined}
      value={value}
      onChangeText={onChange}
      trailing={<IconButton icon="calendar" label={strings.deadline} onPress={() => void pick()} />}
      style={styles.field}
    />
  );
}

const styles = StyleSheet.create({ field: { marginTop: 14, marginBottom: 0 } });
