/*
 * Shows an event inside a chat message: its title, time, place and description, then chips for
 * answering and for exporting it to a calendar. It holds no state. An answer goes out through
 * onAnswer, and the counts and the selected chip change when new answers come in as props. The map
 * and the calendar file are made only when tapped.
 */
import { writeDate } from '@/core/format/intl';
import { openWebUrl } from '@/core/openWebUrl';
import { useLanguage } from '@/i18n/appLanguage';
import { toServerLang } from '@/i18n/languages';
import { usePack } from '@/i18n/usePack';
import { buildIcs, mapLink } from '@/news/groups/store/calendar';
import type { EventAnswers } from '@/news/groups/store/foldMessages';
import { writeIcs } from '@/news/groups/store/groupFiles';
import type { EventAnswer, HiddenGroupEvent } from '@/news/groups/store/HiddenGroup';
import { share } from '@/platform/share';
import { Chip } from '@/ui/buttons/Chip';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { groupChatText } from './groupChatStrings';

/**
 * The answer is the value passed to onAnswer and the key of its count; the label is only the key
 * of its text. The chips appear in this order.
 */
const ANSWERS = [
  { answer: 'yes', label: 'going' },
  { answer: 'maybe', label: 'maybe' },
  { answer: 'no', label: 'notGoing' },
] as const;

/**
 * Arabic gets a locale of its own with the Unicode extension "nu-latn", which asks for the digits
 * 0 to 9 instead of Arabic-Indic ones. The other languages use their server locale.
 */
const whenText = (start: string, language: string) =>
  writeDate(start, language === 'ar' ? 'ar-u-nu-latn' : toServerLang(language), {
    weekday: 'short',
    day: 'numeric',
    month: 'short',
    hour: '2-digit',
    minute: '2-digit',
  });

interface Props {
  event: HiddenGroupEvent;
  /** Of its message. */
  id: string;
  /**
   * Undefined shows a count of 0 on each answer chip and selects none.
   */
  answers: EventAnswers | undefined;
  onAnswer: (answer: EventAnswer) => void;
}

export function EventView({ event, id, answers, onAnswer }: Props) {
  const strings = usePack(groupChatText);
  const when = whenText(event.start, useLanguage());

  // The file has to be written before it can be shared, since the share sheet takes its address.
  // The message's id goes into building it, along with the event. A failure in either step
  // rejects, and the chip that calls this swallows it, so nothing is shown then.
  async function addToCalendar() {
    await share.file({
      uri: await writeIcs(buildIcs(event, id)),
      mimeType: 'text/calendar',
      title: event.title,
    });
  }

  // Place and description are left out when null or empty. Tapping the answer already selected
  // calls onAnswer with it again; whether that changes anything is up to the owner.
  return (
    <View style={styles.event}>
      <Typography variant="strong" color="info">
        📅 {strings.event}
      </Typography>
      <Typography variant="heading">{event.title}</Typography>
      <Typography variant="strong">{when}</Typography>
      {event.place ? (
        <View style={styles.place}>
          <Typography style={styles.name}>📍 {event.place} · </Typography>
          <TextButton
            title={strings.map}
            color={P.info}
            onPress={() => void openWebUrl(mapLink(event.place ?? ''))}
          />
        </View>
      ) : null}
      {event.desc ? <Typography>{event.desc}</Typography> : null}
      <View style={styles.chips}>
        {ANSWERS.map(({ answer, label }) => (
          <Chip
            key={answer}
            label={`${strings[label]} · ${answers?.[answer] ?? 0}`}
            selected={answers?.mine === answer}
            onPress={() => onAnswer(answer)}
          />
        ))}
        <Chip label={`📆 ${strings.addCal}`} onPress={() => void addToCalendar().catch(() => undefined)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  event: { gap: 6, paddingStart: 10, borderStartWidth: 3, borderStartColor: P.info },
  place: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  name: { flexShrink: 1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingTop: 4 },
});
