/*
 * Asks for a day, a time and a time zone and turns them into one instant as UTC text. Day and time
 * are two separate dates in state, of which `confirm` takes the day from one and the clock from
 * the other. The zone is kept here and also reported to the parent with each choice, so that it
 * can be offered again. Nothing leaves through `onConfirm` before it has been checked against the
 * server's clock.
 */
import dayjs from 'dayjs';
import { useState } from 'react';

import { getCurrentUtc } from '@/core/format/timezones';
import { serverNow } from '@/core/http/serverClock';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { pickDateTime } from '@/platform/dateTimePicker';
import { composeStrings } from '@/social/compose/composeStrings';
import { BrandButtonRow } from '@/ui/buttons/BrandButtonRow';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { instantOf, zoneChoices } from './scheduleTime';

/**
 * The keys serve as the picker's mode and as names of styles below, and each `label` is a key of
 * the composer's strings. A rename has to be made in all of these places.
 */
const FIELDS = {
  date: { label: 'date', icon: 'calendar', format: 'ddd D MMM YYYY' },
  time: { label: 'hour', icon: 'clock', format: 'HH:mm' },
} as const;

interface Props {
  initial?: string;
  /** None for the phone's own, whose offset changes with the season. */
  lastZone: number | undefined;
  /**
   * Gets undefined when the phone's own zone is chosen.
   */
  onZoneChange: (zone: number | undefined) => void;
  confirmTitle: string;
  onCancel: () => void;
  /**
   * Gets an instant later than the server's now, and never the one the form was opened with.
   */
  onConfirm: (instant: string) => void;
}

export function ScheduleForm({ initial, lastZone, onZoneChange, confirmTitle, onCancel, onConfirm }: Props) {
  const { cancel } = useStrings();
  const strings = usePack(composeStrings);
  // Holds the instant from the first render, so that `confirm` compares with what the member
  // started from even if the prop changes meanwhile.
  const [opened] = useState(initial);
  const [time, setTime] = useState(() =>
    (initial ? dayjs(initial) : dayjs(serverNow()).add(1, 'hour')).toDate(),
  );
  // An hour from now may be tomorrow.
  const [date, setDate] = useState(time);
  // An initial instant is shown in the device's time, so any other zone would move it.
  const [zone, setZone] = useState(initial ? undefined : lastZone);

  // Ends in one of three ways: a moment that has passed shows a toast and leaves the form open, an
  // unchanged one counts as cancelling, and any other is handed on.
  function confirm() {
    // 5 January and 10:00 in the zone +11 give 23:00 UTC on 4 January. The phone's offset is read
    // at this moment and not when the form opened, as `instantOf` compares it with the current
    // one.
    const instant = instantOf(date, time, zone ?? getCurrentUtc());
    if (Date.parse(instant) <= serverNow()) toast.show(strings.scheduleFuture);
    // Sent as it was, it would undo what another phone has set meanwhile.
    else if (opened && Date.parse(instant) === Date.parse(opened)) onCancel();
    else onConfirm(instant);
  }

  return (
    <View style={styles.form}>
      <View style={styles.row}>
        <MomentField mode="date" value={date} onChange={setDate} />
        <MomentField mode="time" value={time} onChange={setTime} />
      </View>
      <FieldFrame label={strings.scheduleTimeZone}>
        <Dropdown
          label={strings.scheduleTimeZone}
          data={zoneChoices(getCurrentUtc())}
          labelField="name"
          valueField="value"
          value={zone ?? getCurrentUtc()}
          onChange={({ value }) => {
            // The phone's own offset is stored as undefined, not as a number. A remembered 1 would
            // name a foreign zone once the phone's clocks moved to 2.
            const chosen = value === getCurrentUtc() ? undefined : value;
            setZone(chosen);
            onZoneChange(chosen);
          }}
        />
      </FieldFrame>
      <BrandButtonRow
        outlineLabel={cancel}
        primaryLabel={confirmTitle}
        onOutlinePress={onCancel}
        onPrimaryPress={confirm}
      />
    </View>
  );
}

/**
 * A framed field that shows one half of the moment and opens the system's picker on a tap. It
 * passes a whole `Date` up; the parent decides which half of it counts.
 */
function MomentField({
  mode,
  value,
  onChange,
}: {
  mode: keyof typeof FIELDS;
  value: Date;
  onChange: (value: Date) => void;
}) {
  const { icon, format, label: labelKey } = FIELDS[mode];
  const label = usePack(composeStrings)[labelKey];
  // Written in English whatever the app's language, with the 24-hour clock.
  const shown = localDate(value, 'en').format(format);
  const picker = useSubmit(async () => {
    // Counted from midnight, so that today can still be chosen. A time gets no minimum, because it
    // may belong to a later day; `confirm` catches a moment that has passed.
    const min = mode === 'date' ? dayjs().startOf('day').toDate() : undefined;
    // A picker left without a choice gives nothing, and the old value stays.
    onChange((await pickDateTime({ mode, value, min })) ?? value);
  });

  return (
    <FieldFrame label={label} style={styles[mode]}>
      <Touchable
        aria-label={`${label}: ${shown}`}
        onPress={() => picker.submit()}
        style={[styles.field, picker.busy && styles.open]}
      >
        <Icon name={icon} size={16} color={P.mute} />
        <Typography variant="strong" numberOfLines={1}>
          {shown}
        </Typography>
      </Touchable>
    </FieldFrame>
  );
}

/**
 * `date` is wider than `time`, 5 parts to 3, since it has to fit a weekday, day, month and year on
 * one line.
 */
const styles = StyleSheet.create({
  form: { gap: 12 },
  row: { flexDirection: 'row', gap: 12 },
  date: { flex: 5 },
  time: { flex: 3 },
  field: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: P.line,
    backgroundColor: P.surface,
  },
  open: { borderWidth: 2, borderColor: P.edge, backgroundColor: P.yellowSoft },
});
