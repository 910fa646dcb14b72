/*
 * Shows the sheet for writing a new poll and hands over the finished one. The half-written form
 * lives under a key of the room's own, and each input writes a changed copy of it back. checkPoll
 * runs over the form at each render: its result enables the button and is what gets created,
 * trimmed and without empty options. The form is emptied only once onCreate has taken the poll.
 */
import type { ChatPoll } from '@/chat/core/ChatPoll';
import { roomStrings } from '@/chat/room/roomStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useTyped } from '@/lib/useTyped';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandSwitch } from '@/ui/inputs/BrandSwitch';
import { Sheet } from '@/ui/overlays/Sheet';
import { useMountedSheet } from '@/ui/overlays/useMountedSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { checkPoll, POLL_LIMITS } from './checkPoll';

/**
 * Two empty options, as many as a poll needs at least. The object also serves as the sign of an
 * untouched form, which is compared by identity and not by content.
 */
const BLANK: ChatPoll = { question: '', options: ['', ''], multi: false, anonymous: false };

/** The room keeps what is half-written, for a while after it was left, too. */
export const pollOf = (roomId: string) => ['new poll', roomId];

interface Props {
  roomId: string;
  onClose: () => void;
  /** Tells whether the poll was taken. */
  onCreate: (poll: ChatPoll) => boolean;
}

/**
 * The room's id selects the kept form, so each room has a draft poll of its own.
 */
export function PollComposer({ roomId, onClose, onCreate }: Props) {
  const common = useStrings();
  const strings = usePack(roomStrings);
  const sheet = useMountedSheet(onClose);
  const [form, setForm] = useTyped(pollOf(roomId), BLANK);
  // Merges into the form as this render saw it. Fields that change together must go into one call,
  // or the second call would undo the first.
  const change = (fields: Partial<ChatPoll>) => setForm({ ...form, ...fields });
  const { options } = form;
  // poll is undefined as long as anything is invalid, while hasDuplicates is kept apart because it
  // is the one fault that gets a message.
  const { poll, hasDuplicates } = checkPoll(form);
  // The constant tuple keeps the flag names as literal types, so that they can index the form
  // below.
  const switches = [
    ['multi', strings.pollMulti],
    ['anonymous', strings.pollAnonymous],
  ] as const;

  // A tap beside the sheet closes it only while the form is BLANK itself. Typing a letter and
  // deleting it leaves an equal but different object, so the tap stays off. If onCreate answers
  // false, setForm is skipped and the text survives. Options are keyed by place, as they have no
  // ids: with A, B and C, removing B moves C's text into the second field. The remove buttons
  // vanish at 2 options and the add button at 12.
  return (
    <Sheet
      {...sheet.props}
      title={strings.pollNew}
      closeOnBackdrop={form === BLANK}
      footer={
        <BrandButton
          title={common.create}
          disabled={!poll}
          onPress={() => poll && sheet.closeThen(() => onCreate(poll) && setForm(BLANK))}
        />
      }
    >
      <BrandField
        label={strings.pollQuestion}
        placeholder={strings.pollQuestionPh}
        multiline
        maxLength={POLL_LIMITS.question}
        value={form.question}
        onChangeText={(question) => change({ question })}
      />
      <Typography variant="eyebrow" style={styles.label}>
        {strings.pollOptions}
      </Typography>
      {options.map((option, place) => (
        <View key={place} style={styles.option}>
          <BrandField
            placeholder={`${strings.pollOption} ${place + 1}`}
            maxLength={POLL_LIMITS.option}
            value={option}
            onChangeText={(text) =>
              change({ options: options.map((old, index) => (index === place ? text : old)) })
            }
            containerStyle={styles.fill}
          />
          {options.length > POLL_LIMITS.minOptions && (
            <IconButton
              // So that a double tap does not also remove the next one, which moves up.
              key={options.length}
              icon="minus-circle"
              label={common.remove}
              style={styles.remove}
              size={20}
              onPress={() => change({ options: options.filter((_, index) => index !== place) })}
            />
          )}
        </View>
      ))}
      {hasDuplicates && (
        <Typography role="alert" variant="caption" color="redText" style={styles.below}>
          {common.pollDuplicate}
        </Typography>
      )}
      {options.length < POLL_LIMITS.maxOptions && (
        <BrandButton
          small
          variant="ghost"
          icon="plus"
          style={styles.below}
          title={strings.pollAddOption}
          onPress={() => change({ options: [...options, ''] })}
        />
      )}
      {switches.map(([flag, label]) => (
        <View key={flag} style={styles.switch}>
          <Typography style={styles.fill}>{label}</Typography>
          <BrandSwitch
            label={label}
            value={form[flag] === true}
            onValueChange={(value) => change({ [flag]: value })}
          />
        </View>
      ))}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  label: { marginTop: 18, marginBottom: -8, color: P.ink },
  option: { flexDirection: 'row', alignItems: 'flex-end' },
  remove: { marginBottom: 3 },
  below: { marginTop: 12 },
  fill: { flex: 1 },
  switch: { minHeight: 48, flexDirection: 'row', alignItems: 'center' },
});
