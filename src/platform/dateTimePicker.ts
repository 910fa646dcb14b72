import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { clamp } from 'es-toolkit';

export interface DateTimeRequest {
  mode: 'date' | 'time' | 'datetime';
  /** Preselected, and the source of whatever the mode does not ask for. Now unless given. */
  value?: Date;
  min?: Date;
  max?: Date;
}

/** Asks with the system's dialogs. Answers a time within the limits, or null when dismissed. */
export type PickDateTime = (request: DateTimeRequest) => Promise<Date | null>;

function ask(mode: 'date' | 'time', value: Date, { min, max }: DateTimeRequest): Promise<Date | null> {
  return new Promise((resolve, reject) => {
    DateTimePickerAndroid.open({
      mode,
      value,
      minimumDate: min,
      maximumDate: max,
      onValueChange: (_, date) => resolve(date),
      onDismiss: () => resolve(null),
      onError: reject,
    });
  });
}

export const pickDateTime: PickDateTime = async (request) => {
  const { mode, value = new Date(), min, max } = request;
  const day = mode === 'time' ? value : await ask('date', value, request);
  const picked = day && mode !== 'date' ? await ask('time', day, request) : day;
  // Android's clock dialog knows no limits.
  return picked && new Date(clamp(picked.getTime(), min?.getTime() ?? -Infinity, max?.getTime() ?? Infinity));
};
