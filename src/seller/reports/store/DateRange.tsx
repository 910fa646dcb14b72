/*
 * Shows the period of the report as a line of text and, once unfolded, two buttons that change its
 * ends. The period itself belongs to the parent: a picked day goes out through onChange as a
 * partial with one end, and comes back in the period prop. Only the unfolded state is kept here.
 */
import { useState } from 'react';

import { useLocale } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import { pickDateTime } from '@/platform/dateTimePicker';
import { reportsStrings } from '@/seller/reports/reportsStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { dayCountOf, type Period, sameTimeOn } from './reportPeriod';

interface Props {
  period: Period;
  onChange: (chosen: Partial<Period>) => void;
}

export function DateRange({ period, onChange }: Props) {
  const strings = usePack(reportsStrings);
  const locale = useLocale();
  const [isOpen, setOpen] = useState(false);
  // Equal ends give 0, and the bar then shows the end date in place of a number of days.
  const dayCount = dayCountOf(period);

  async function pick(end: keyof Period) {
    const day = await pickDateTime({ mode: 'date', value: period[end] });
    if (!day) return;
    // Keeping the old time of day keeps the count whole. From 1 March 10:15 to 31 March 10:15 is
    // 30 days, and moving the start to 11 March gives 20; a start at midnight would give 21.
    onChange({ [end]: sameTimeOn(day, period[end]) });
    // The start leaves the buttons unfolded, so that the end can be picked next.
    if (end === 'end') setOpen(false);
  }

  const buttonFor = (end: keyof Period, label: string) => {
    const day = localDate(period[end], locale).format('ll');
    return (
      <BrandButton
        small
        variant="ghost"
        title={day}
        accessibilityLabel={`${label}: ${day}`}
        onPress={() => void pick(end)}
        style={styles.date}
      />
    );
  };

  return (
    <View>
      <View style={styles.bar}>
        <IconButton
          icon={isOpen ? 'x' : 'calendar'}
          label={strings.period}
          aria-expanded={isOpen}
          onPress={() => setOpen(!isOpen)}
        />
        <Typography>
          {dayCount > 0
            ? fill(strings.lastDays, { n: dayCount })
            : localDate(period.end, locale).format('LL')}
        </Typography>
      </View>
      {isOpen && (
        <View style={styles.dates}>
          {buttonFor('start', strings.selectStart)}
          {buttonFor('end', strings.selectEnd)}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dates: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  date: { flexGrow: 1 },
});
