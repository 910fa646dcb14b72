/*
 * Renders one option of a radio group, with an optional icon, a title, a detail and a value at the
 * end. The row keeps no choice of its own: `checked` comes from the parent, and onChoose tells it
 * of a press. What is seen and what is spoken are put together separately, because the detail may
 * be a view.
 */
import { compact } from 'es-toolkit';
import type { ReactNode } from 'react';

import { readText } from '@/lib/read';
import { cs } from '@/ui/checkout/cs';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props {
  icon?: IconName;
  title: string;
  /** A second line, or a view in its place. */
  detail?: ReactNode;
  /** What such a view says. */
  spokenDetail?: string;
  /**
   * Short text at the end of the row, also spoken last.
   */
  value?: string;
  checked: boolean;
  disabled?: boolean;
  onChoose: () => void;
}

/** One of several addresses or delivery services. */
export function ChoiceRow({ icon, title, detail, spokenDetail, value, checked, disabled, onChoose }: Props) {
  // Missing parts are dropped before joining: the title "Courier", the detail "2 days" and the
  // value "5 EUR" give "Courier, 2 days, 5 EUR", and without a detail "Courier, 5 EUR". A
  // spokenDetail wins over a text detail too, and a detail that is a view needs one to be heard.
  const label = compact([title, spokenDetail ?? readText(detail), value]).join(', ');
  return (
    <Checkbox
      radio
      label={label}
      checked={checked}
      disabled={disabled}
      onChange={onChoose}
      style={[styles.row, checked && styles.checked]}
    >
      {icon && <Icon name={icon} size={17} color={P.mute} />}
      <View style={styles.texts}>
        <Text style={cs.body}>{title}</Text>
        {typeof detail === 'string' ? <Text style={cs.mute}>{detail}</Text> : detail}
      </View>
      {value ? <Text style={cs.body}>{value}</Text> : null}
    </Checkbox>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 10, paddingVertical: 8, borderRadius: 12 },
  checked: { backgroundColor: P.surfaceAlt },
  texts: { flex: 1 },
});
