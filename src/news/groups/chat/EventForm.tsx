/*
 * Lets a member describe an event and sends it into the group chat as a message of kind "event".
 * The fields edit one draft object; on submit the date and time become a single start, the texts
 * are trimmed and cut, and the result goes to the chat's send. The draft is cleared only once that
 * send has succeeded.
 */
import { usePack } from '@/i18n/usePack';
import { cutText } from '@/lib/cutText';
import { HOUR_MS } from '@/lib/durations';
import { useSubmit } from '@/lib/useSubmit';
import { useKeepTyped, useTyped } from '@/lib/useTyped';
import { groupStrings } from '@/news/groups/groupStrings';
import { showAlert } from '@/platform/alert';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';
import { outcomeText } from '@/ui/screen/outcomeText';

import { eventStart } from './eventStart';
import { groupChatText } from './groupChatStrings';
import type { GroupChat } from './useGroupChat';

/**
 * The starting draft, and what the form returns to after sending. Its keys are the names used in
 * FIELDS.
 */
const EMPTY = { title: '', date: '', time: '', place: '', desc: '' };

const MAX_LENGTHS = { title: 120, place: 160, desc: 1500 };

/**
 * Each name must be a key of the draft and each label a key of the chat strings. The remaining
 * properties are spread onto the field as they stand. Date and time have no length limit, as
 * eventStart has to make sense of them anyway.
 */
const FIELDS = [
  { name: 'title', label: 'evTitle', maxLength: MAX_LENGTHS.title },
  { name: 'date', label: 'evDate', keyboardType: 'numbers-and-punctuation' },
  { name: 'time', label: 'evTime', keyboardType: 'numbers-and-punctuation' },
  { name: 'place', label: 'evPlace', maxLength: MAX_LENGTHS.place },
  { name: 'desc', label: 'evDesc', maxLength: MAX_LENGTHS.desc, multiline: true },
] as const;

interface Props {
  visible: boolean;
  groupPublicId: string;
  onClose: () => void;
  send: GroupChat['send'];
}

/** What was typed stays until it has been sent. */
export function EventForm({ visible, groupPublicId, onClose, send }: Props) {
  const strings = usePack(groupChatText);
  const { errSendMessage } = usePack(groupStrings);
  // Identifies the draft by its group, so that text typed for one group does not turn up in
  // another. The submission goes by the same key.
  const what = ['hidden event', groupPublicId];
  const [typed, setTyped] = useTyped(what, EMPTY);
  useKeepTyped(what, HOUR_MS);

  const sending = useSubmit(
    async () => {
      const { title, date, time, place, desc } = typed;
      const start = eventStart(date, time);
      // A title of spaces alone counts as missing, and eventStart gives a falsy value for a date
      // or time it cannot use. Both cases share one message, and the draft stays for correcting.
      if (!title.trim() || !start) {
        showAlert({ title: 'CorvNews', message: strings.evBadDate });
        return false;
      }
      // Trimming comes before cutting, so spaces at the start do not use up the limit. An empty
      // place or description is sent as null, which EventView takes as a sign to leave that line
      // out.
      await send({
        k: 'event',
        ev: {
          title: cutText(title.trim(), MAX_LENGTHS.title),
          start,
          end: null,
          place: cutText(place.trim(), MAX_LENGTHS.place) || null,
          desc: cutText(desc.trim(), MAX_LENGTHS.desc) || null,
        },
      });
      // Must stay after the awaited send: if that throws, this line is skipped and the member can
      // try again with the same text.
      setTyped(EMPTY);
      return true;
    },
    {
      what,
      onError: (error) => showAlert({ title: 'CorvNews', message: outcomeText(error, errSendMessage) }),
      onDone: onClose,
    },
  );

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      sending={sending}
      title={strings.event}
      contentStyle={styles.form}
      footer={
        <BrandButton
          title={strings.evCreate}
          variant="secondary"
          loading={sending.busy}
          onPress={sending.submit}
        />
      }
    >
      {FIELDS.map(({ name, label, ...look }) => (
        <BrandField
          key={name}
          label={strings[label]}
          {...look}
          value={typed[name]}
          onChangeText={(text) => setTyped((now) => ({ ...now, [name]: text }))}
        />
      ))}
    </Sheet>
  );
}

const styles = StyleSheet.create({ form: { gap: 10 } });
