/*
 * Renders the writing end of a room: the field with its buttons, and around it the mention
 * suggestions, the answered or edited message, the media tray and the emoji panel. What is typed
 * lives in the room's draft store: changeText writes it there and useStore brings it back, so the
 * text outlasts the field, which goes away during a recording. The recorder's recState chooses
 * between field and recording row, and together with the content between Send and the microphone.
 * A voice note goes to the room's queue, and other input leaves through send, schedule or attach.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { BRAND } from '@/chat/core/BRAND';
import { chatPermError } from '@/chat/core/chatErrors';
import { chatTheme } from '@/chat/core/chatTheme';
import { useTypingEmitter } from '@/chat/core/typing/useTypingEmitter';
import { edit } from '@/chat/room/actions/messageActions';
import { type AttachAction, attachActions } from '@/chat/room/attachments/attachActions';
import type { Room } from '@/chat/room/createRoom';
import type { Refusals } from '@/chat/room/frame/refusalsOf';
import { outgoing } from '@/chat/room/queue/outgoing';
import { sendComposed } from '@/chat/room/queue/sendComposed';
import { roomStrings } from '@/chat/room/roomStrings';
import { scheduleText } from '@/chat/room/scheduled/scheduling';
import { EmojiPanel } from '@/components/emoji/EmojiPanel';
import { MentionInput } from '@/components/mentions/MentionInput';
import { useMentionField } from '@/components/mentions/useMentionField';
import { mentionIdsOf } from '@/core/format/mentions';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useOnChange } from '@/lib/useOnChange';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { writtenSince } from '@/lib/writtenSince';
import { growsWithText } from '@/platform/inputContent';
import { focusField, focusInNewWindow } from '@/platform/keyboard';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { AttachButton } from './AttachButton';
import { MediaTray } from './MediaTray';
import { MentionSuggestions } from './MentionSuggestions';
import { SubjectBar } from './SubjectBar';
import { MicButton } from './voice/MicButton';
import { RecordingRow } from './voice/RecordingRow';
import { useVoiceRecorder } from './voice/useVoiceRecorder';

export function Composer({ room, refusals }: { room: Room; refusals: Refusals }) {
  const common = useStrings();
  const strings = usePack(roomStrings);
  const { draft } = room;
  const subject = useStore(draft.subject);
  const written = useStore(draft.text);
  const hasMedia = useStore(room.tray.state, ({ items }) => items.length > 0);
  const editing = subject?.mode === 'edit' ? subject.message : undefined;
  // An edit has its own text in the subject, apart from the draft's. It is ?? and not ||, so that
  // an edit of "At two" that has been emptied stays empty instead of jumping back to "At two".
  const text = editing ? (subject?.text ?? editing.content) : written;
  const [isEmojiOpen, setEmojiOpen] = useState(false);
  const typing = useTypingEmitter(room.roomId, !editing);
  const recorder = useVoiceRecorder((note) => room.queue.enqueue(outgoing.voice(note)));
  const recState = useStore(recorder.recState);
  const content = text.trim();

  function changeText(next: string) {
    // The spread keeps mode and message, so the message id is the same after each key press and
    // the focus below is not asked for again.
    if (subject?.mode === 'edit') draft.subject.set({ ...subject, text: next });
    else draft.text.set(next);
    typing.onText(next);
  }

  const field = useMentionField(text, changeText);
  const { input } = field;
  // Text and subject are those of the render in which the submit began, while the draft store is
  // read again after the wait. The difference between the two shows what the member did meanwhile.
  const schedule = useSubmit(
    async () => {
      // A refusal leaves text, subject and count as they are.
      if (!(await scheduleText(room.roomId, content))) return;
      room.extras.patch({ scheduledCount: room.extras.state.get().scheduledCount + 1 });
      // One that was refused may have come back behind it.
      changeText(writtenSince(text, draft.text.get()));
      // Compared by identity: an answer chosen during the wait is another object and stays.
      if (draft.subject.get() === subject) draft.subject.set(null);
    },
    { what: ['scheduled text', room.roomId] },
  );
  // One that seemed to fail may be waiting, too, and one that was moved is no new one.
  useOnChange(schedule.busy, () => !schedule.busy && room.extras.reloadScheduled());

  // It is chosen in a menu, whose window is still closing.
  useOnChange(subject?.message.id, () => subject && focusInNewWindow(input));

  // The order matters. A locked recording shows Send whatever else is in the composer, so it is
  // looked at first, and a text written before it stays in the draft. An edit comes before a new
  // message, because content is then the edit's text. The field is emptied here only when
  // sendComposed answers with something truthy.
  function send() {
    if (recState === 'locked') void recorder.finishRecording(true);
    else if (editing) void edit(room, editing, content);
    else if (sendComposed(room, content, mentionIdsOf(content))) changeText('');
  }

  function refuse(code: string) {
    toast.show(chatPermError(code, common));
    // No event tells that an admin has allowed it since.
    void room.extras.reloadPermissions();
  }

  // A refusal of media stops every action but the poll, so a location is refused by it as well.
  function attach(action: AttachAction) {
    if (refusals.media && action !== 'poll') refuse(refusals.media);
    else void attachActions[action](room);
  }

  // MicButton calls this as a hold begins, or for its accessibility action. The emoji panel closes
  // even if voice is refused, but then the recorder is never told to start.
  function startHold() {
    setEmojiOpen(false);
    if (refusals.voice) refuse(refusals.voice);
    else recorder.onHoldStart();
  }

  // isEmojiOpen is still the old value here: an open panel gives way to the keyboard, and a closed
  // one sends the keyboard off first. The field's onFocus closes the panel too, so a tap into the
  // field has the same result as this button.
  function toggleEmoji() {
    if (isEmojiOpen) focusField(input);
    else Keyboard.dismiss();
    setEmojiOpen(!isEmojiOpen);
  }

  // With the recorder idle, text, media or an edit brings Send, and an empty composer the
  // microphone. An emptied edit keeps the button but disables it, while media without text can be
  // sent. The clock needs text and shows neither beside media nor during an edit, as scheduleText
  // is given text alone.
  return (
    <View>
      <MentionSuggestions room={room} keyword={field.mentionKeyword} onSelect={field.pick} />
      {subject && <SubjectBar subject={subject} room={room} />}
      {hasMedia && !editing && <MediaTray room={room} />}
      <View style={styles.row}>
        {recState === 'idle' ? (
          <View style={styles.box}>
            <IconButton
              icon={isEmojiOpen ? 'type' : 'smile'}
              label={strings.emoji}
              color={chatTheme.mute}
              onPress={toggleEmoji}
            />
            <MentionInput
              isKept
              field={field}
              editable={!schedule.busy}
              aria-label={strings.message}
              placeholder={strings.message}
              placeholderTextColor={chatTheme.mute}
              onFocus={() => setEmojiOpen(false)}
              style={[styles.input, growsWithText]}
            />
            {content !== '' && !editing && !hasMedia && (
              <IconButton
                icon="clock"
                label={strings.schedule}
                size={20}
                color={chatTheme.mute}
                loading={schedule.busy}
                onPress={() => schedule.submit()}
              />
            )}
            {!editing && <AttachButton onPick={attach} />}
          </View>
        ) : (
          <RecordingRow recorder={recorder} style={styles.box} />
        )}
        {/* A text that comes back while the finger is on the microphone must not take it away. */}
        {recState === 'locked' || (recState === 'idle' && (content || hasMedia || editing)) ? (
          <IconButton
            // Another button, so that the second tap on the one that saves an edit sends no half-written message.
            key={editing?.id}
            icon={editing ? 'check' : 'send'}
            label={common.send}
            size={20}
            color={P.onYellow}
            disabled={schedule.busy || (editing && !content)}
            onPress={send}
            style={styles.send}
          />
        ) : (
          <MicButton recorder={recorder} onHoldStart={startHold} />
        )}
      </View>
      {isEmojiOpen && (
        <View style={styles.emojis}>
          <EmojiPanel onPick={field.insert} />
        </View>
      )}
    </View>
  );
}

/**
 * One line of 22 with 11 above and below makes 44, the box's least height, and 22 is half of that
 * for round ends. At 120 the field stops growing, after four full lines (4 × 22 + 22 = 110) and
 * part of a fifth. The row aligns to its end, so the buttons stay at the bottom as the field
 * grows.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8, padding: 8 },
  box: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'flex-end',
    borderRadius: 22,
    backgroundColor: chatTheme.input,
  },
  input: {
    flex: 1,
    maxHeight: 120,
    paddingHorizontal: 0,
    paddingVertical: 11,
    fontSize: 15,
    lineHeight: 22,
    color: chatTheme.inputText,
  },
  send: { backgroundColor: BRAND.yellow },
  emojis: { height: 300 },
});
