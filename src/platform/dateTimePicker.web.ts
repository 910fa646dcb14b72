/*
 * Asks for a date, a time or both with a native input inside a dialog. The input's text is
 * formatted from the preset in the pattern of its type, and `readField` turns the answer back into
 * a `Date`, which is then held within the limits.
 */
import dayjs from 'dayjs';

import { element } from '@/platform/browser/element';
import { showDialog } from '@/platform/browser/showDialog';
import type { DateTimeRequest, PickDateTime } from '@/platform/dateTimePicker';

const FIELDS = {
  date: { type: 'date', label: 'Date', pattern: 'YYYY-MM-DD' },
  time: { type: 'time', label: 'Time', pattern: 'HH:mm' },
  datetime: { type: 'datetime-local', label: 'Date and time', pattern: 'YYYY-MM-DDTHH:mm' },
};

/**
 * Fills in the half that the mode does not ask for: "14:30" with a preset on 3 May 2024 becomes
 * "2024-05-03T14:30". With a time part and no offset the text is read as local time, whereas a
 * bare date would be read as UTC.
 */
function readField(text: string, mode: DateTimeRequest['mode'], preset: Date): Date {
  const day = mode === 'time' ? `${dayjs(preset).format(FIELDS.date.pattern)}T` : '';
  const time = mode === 'date' ? `T${dayjs(preset).format(FIELDS.time.pattern)}` : '';
  return new Date(day + text + time);
}

export const pickDateTime: PickDateTime = async ({ mode, value = new Date(), min, max }) => {
  const { type, label, pattern } = FIELDS[mode];
  const limit = (date?: Date) => (date && mode !== 'time' ? dayjs(date).format(pattern) : '');
  const input = element('input', {
    type,
    ariaLabel: label,
    value: dayjs(value).format(pattern),
    min: limit(min),
    max: limit(max),
  });
  input.style.cssText = 'box-sizing: border-box; width: 100%; margin-top: 12px; padding: 12px; font: inherit';

  const isConfirmed = await showDialog({
    title: label,
    content: () => input,
    actions: [
      { text: 'Cancel', style: 'cancel', value: false },
      { text: 'OK', value: true },
    ],
    dismissal: { value: false },
  });
  // An emptied field counts as a dismissal, even with OK.
  if (!isConfirmed || !input.value) return null;

  const picked = readField(input.value, mode, value);
  if (min && picked < min) return min;
  return max && picked > max ? max : picked;
};
