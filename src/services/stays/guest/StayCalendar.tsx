/*
 * Draws one month as a grid of weeks and lets the guest page through the months ahead. Each press
 * turns the day, the current selection and the taken nights into a new selection, which goes to
 * the caller and comes back as `value`. The calendar itself keeps only the month it began with and
 * the offset from it. Days are ISO texts throughout, and dates made for writing are in UTC.
 */
import { range } from 'es-toolkit';
import { useState } from 'react';

import { writeDate } from '@/core/format/intl';
import { useLanguage } from '@/i18n/appLanguage';
import { DATE_LOCALES } from '@/i18n/DATE_LOCALES';
import {
  isCheckOutNext,
  isNightTaken,
  monthGrid,
  pickDay,
  type StayRange,
  type StaySelection,
} from '@/services/stays/stayDays';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { useStayToday } from './useStayToday';

/**
 * Counted from the starting month as 0, so 24 months can be reached.
 */
const LAST_MONTH = 23;

/** Some week, from Monday on as the grid. */
const WEEK = range(7).map((day) => Date.UTC(2024, 0, 1 + day));

interface Props {
  taken: readonly StayRange[];
  value: StaySelection;
  onChange: (value: StaySelection) => void;
}

interface DayProps extends Props {
  day: string;
  today: string;
}

function Day({ day, today, taken, value, onChange }: DayProps) {
  const { checkIn, checkOut } = value;
  // ISO dates sort as text in the order of time: "2025-03-09" comes before "2025-03-10". Without
  // the leading zeros this would fail.
  const isPast = day < today;
  const isTaken = isNightTaken(day, taken);
  const isSelected = day === checkIn || day === checkOut;
  // Strictly between the two ends: from the 10th to the 13th, the 11th and 12th are shaded, while
  // the ends get the selected style.
  const isInside = checkIn !== null && checkOut !== null && checkIn < day && day < checkOut;
  // A taken night can still be the day to leave, since its night isn't slept there. It therefore
  // stays open when `isCheckOutNext` allows it, though it is struck through.
  const isDisabled = isPast || (isTaken && !isCheckOutNext(value, day));

  return (
    <Touchable
      accessibilityLabel={day}
      aria-selected={isSelected}
      disabled={isDisabled}
      onPress={() => onChange(pickDay(day, value, taken))}
      style={[styles.cell, isInside && styles.inside, isSelected && styles.selected]}
    >
      <Text
        style={[
          styles.date,
          isSelected && styles.selectedDate,
          isDisabled && styles.muted,
          isTaken && !isPast && styles.taken,
        ]}
      >
        {Number(day.slice(-2))}
      </Text>
    </Touchable>
  );
}

/** A month of days to arrive and to leave. The selection is its caller's. */
export function StayCalendar(props: Props) {
  const language = useLanguage();
  const [offset, setOffset] = useState(0);
  // Moves on at midnight, unlike the month below, so yesterday becomes disabled while the page
  // stands open.
  const today = useStayToday();
  // The month stays over midnight, so that no day moves under the finger.
  const [[year = 0, month = 1]] = useState(() => today.split('-').map(Number));
  // `Date.UTC` carries months over into the next year: November 2025 with an offset of 3 is month
  // index 13, which gives February 2026. Writing it must use UTC as well, or a device west of
  // Greenwich would name the month before.
  const first = new Date(Date.UTC(year, month - 1 + offset, 1));

  return (
    <FramedCard>
      <View style={styles.head}>
        <IconButton
          icon="chevron-left"
          label="-"
          disabled={offset === 0}
          onPress={() => setOffset(offset - 1)}
        />
        <Typography variant="heading" center style={styles.title}>
          {writeDate(first, DATE_LOCALES[language], {
            month: 'long',
            year: 'numeric',
            timeZone: 'UTC',
          })}
        </Typography>
        <IconButton
          icon="chevron-right"
          label="+"
          disabled={offset >= LAST_MONTH}
          onPress={() => setOffset(offset + 1)}
        />
      </View>
      <View style={styles.week}>
        {WEEK.map((day) => (
          <Text key={day} numberOfLines={1} style={styles.weekday}>
            {writeDate(new Date(day), DATE_LOCALES[language], {
              weekday: language === 'ar' ? 'narrow' : 'short',
              timeZone: 'UTC',
            })}
          </Text>
        ))}
      </View>
      {monthGrid(first.getUTCFullYear(), first.getUTCMonth()).map((week, row) => (
        <View key={row} style={styles.week}>
          {week.map((day, column) =>
            day ? (
              <Day key={day} {...props} day={day} today={today} />
            ) : (
              <View key={column} style={styles.cell} />
            ),
          )}
        </View>
      ))}
    </FramedCard>
  );
}

/**
 * Weekday names and cells share `flex: 1`, and days outside the month keep an empty cell, so the
 * columns line up.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', marginBottom: 6 },
  title: { flex: 1 },
  week: { flexDirection: 'row' },
  cell: { flex: 1, height: 38, alignItems: 'center', justifyContent: 'center' },
  weekday: { flex: 1, fontSize: 11, textAlign: 'center', color: P.mute },
  inside: { backgroundColor: P.surfaceAlt },
  selected: { borderRadius: 10, backgroundColor: P.yellow },
  date: { fontFamily: fonts.PoppinsMedium, fontSize: 14 },
  selectedDate: { color: P.onYellow },
  muted: { color: P.mute },
  taken: { textDecorationLine: 'line-through' },
});
