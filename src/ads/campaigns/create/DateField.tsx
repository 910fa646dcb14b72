/*
 * Shows a date, or a placeholder while there is none, in a field that opens the platform's date
 * picker when pressed. The parent owns the value and also decides how it reads, through
 * `dateText`.
 */
import { pickDateTime } from '@/platform/dateTimePicker';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { brand } from '@/ui/theme/brand';

interface Props {
  label: string;
  placeholder: string;
  value: Date | undefined;
  dateText: (date: Date) => string;
  error?: string;
  onChange: (date: Date) => void;
}

/** A day from today on. */
export function DateField({ label, placeholder, value, dateText, error, onChange }: Props) {
  const text = value ? dateText(value) : placeholder;

  async function pick() {
    // The earliest day is worked out at each press, so a form left open overnight starts from the
    // new day. A picker that returns nothing leaves the old date standing.
    const picked = await pickDateTime({ mode: 'date', value, min: new Date() });
    if (picked) onChange(picked);
  }

  return (
    <FieldFrame label={label} error={error}>
      <Touchable
        accessibilityLabel={`${label}: ${text}`}
        onPress={() => void pick()}
        style={[brand.input, styles.field]}
      >
        <Typography color={value ? 'ink' : 'placeholder'}>{text}</Typography>
        <Icon name="calendar" size={18} />
      </Touchable>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
