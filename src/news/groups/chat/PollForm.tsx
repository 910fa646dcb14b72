/*
 * Lets a member write a poll and sends it to the chat as one payload. Question and options live in
 * a draft keyed by group, not in plain component state, so each group has its own. Submitting
 * tidies the texts, sends them, empties the draft and has closing the sheet as its last step.
 */
import { usePack } from '@/i18n/usePack';
import { cutText } from '@/lib/cutText';
import { HOUR_MS } from '@/lib/durations';
import { useSubmit } from '@/lib/useSubmit';
import { useKeepTyped, useTyped } from '@/lib/useTyped';
import { groupStrings } from '@/news/groups/groupStrings';
import { showAlert } from '@/platform/alert';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';
import { outcomeText } from '@/ui/screen/outcomeText';

import { groupChatText } from './groupChatStrings';
import type { GroupChat } from './useGroupChat';

const MIN_OPTIONS = 2;
const MAX_OPTIONS = 10;
const MAX_QUESTION_LENGTH = 200;
const MAX_OPTION_LENGTH = 80;
/**
 * Shared by all uses of the form, so it must not be mutated; edits build new objects and arrays
 * instead. Its two blank options match MIN_OPTIONS.
 */
const EMPTY = { question: '', options: ['', ''] };

interface Props {
  visible: boolean;
  groupPublicId: string;
  onClose: () => void;
  send: GroupChat['send'];
}

/** What was typed stays until it has been sent. */
export function PollForm({ visible, groupPublicId, onClose, send }: Props) {
  const strings = usePack(groupChatText);
  const { errSendMessage } = usePack(groupStrings);
  const what = ['hidden poll', groupPublicId];
  const [{ question, options }, setTyped] = useTyped(what, EMPTY);
  useKeepTyped(what, HOUR_MS);
  // Replaces the options and keeps the question as it stands at that moment.
  const setOptions = (next: string[]) => setTyped((now) => ({ ...now, options: next }));

  const sending = useSubmit(
    async () => {
      const q = cutText(question.trim(), MAX_QUESTION_LENGTH);
      // Blank options vanish, because flatMap flattens an empty array to nothing: 'Mon', ' ' and
      // 'Tue ' become 'Mon' and 'Tue'.
      const o = options
        .flatMap((option) => cutText(option.trim(), MAX_OPTION_LENGTH) || [])
        .slice(0, MAX_OPTIONS);
      // The count is taken after blanks are dropped, so they cannot make up the two that are
      // needed. The draft stays untouched.
      if (!q || o.length < MIN_OPTIONS) return false;
      await send({ k: 'poll', poll: { q, o } });
      // Comes after the await, so a send that rejects leaves the draft for another try.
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
      title={strings.poll}
      contentStyle={styles.form}
      footer={
        <BrandButton
          title={strings.pollCreate}
          variant="secondary"
          loading={sending.busy}
          onPress={sending.submit}
        />
      }
    >
      <BrandField
        label={strings.pollQ}
        maxLength={MAX_QUESTION_LENGTH}
        value={question}
        onChangeText={(text) => setTyped((now) => ({ ...now, question: text }))}
      />
      {options.map((option, index) => (
        <BrandField
          key={index}
          label={`${strings.pollOpt} ${index + 1}`}
          maxLength={MAX_OPTION_LENGTH}
          value={option}
          onChangeText={(text) => setOptions(options.with(index, text))}
        />
      ))}
      {options.length < MAX_OPTIONS && (
        <TextButton title={strings.pollAdd} onPress={() => setOptions([...options, ''])} />
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({ form: { gap: 10 } });
