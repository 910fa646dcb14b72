/*
 * Shows the bar for answering the owner of a story, with a text field, quick reactions and, where
 * given, a forward button. Drafts and the ids of replies on their way live in stores outside the
 * component, by story id, so they outlast it and change with the story shown. A submit marks the
 * story as sending, sends the trimmed text, clears the mark and then keeps what was typed
 * meanwhile as the next draft. Reactions go their own way and leave the draft alone.
 */
import { without } from 'es-toolkit';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sendStoryReply } from '@/chat/embed/sendStoryReply';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useStrings } from '@/i18n/useStrings';
import { createAccountStore } from '@/lib/createAccountStore';
import { createTypedStore } from '@/lib/createTypedStore';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useNewest } from '@/lib/useNewest';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { writtenSince } from '@/lib/writtenSince';
import { KeyboardStickyView } from '@/platform/keyboard';
import { PAINT } from '@/social/stories/layers/canvas';
import { reportReaction } from '@/social/stories/storyActions';
import type { StoryItem } from '@/social/stories/StoryItem';
import { usePlayerStrings } from '@/social/stories/usePlayerStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { useBlurWithKeyboard } from '@/ui/inputs/useBlurWithKeyboard';
import { StyleSheet, Text, TextInput, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { pk } from '@/ui/theme/pinkColors';
import { toast } from '@/ui/toast';

const QUICK_REACTIONS = ['😂', '😮', '😍', '😢', '👏', '🔥'];
const HEART = '❤️';
/** A tap on a quick reaction can take the focus from the field, so the row stays until the tap is over. */
const LINGER_MS = 250;

/** What was written under each story and not sent yet, for when the member turns back to it. */
const unsent = createTypedStore<Record<string, string>>('story replies', {});

/** The stories whose reply is on its way, also from a viewer that has been closed meanwhile. */
const sending = createAccountStore<readonly string[]>(() => []);

interface Props {
  ownerId: string;
  ownerName?: string;
  story: StoryItem;
  onFocus: () => void;
  onBlur: () => void;
  onReact?: (emoji: string) => void;
  /**
   * Without it there is no forward button.
   */
  onForward?: () => void;
}

export function StoryReplyBar({
  ownerId,
  ownerName = '',
  story,
  onFocus,
  onBlur,
  onReact,
  onForward,
}: Props) {
  const common = useStrings();
  const strings = usePlayerStrings();
  const insets = useSafeAreaInsets();
  const myId = useCurrentUser()?.id;
  const field = useBlurWithKeyboard();
  // A story without a draft reads as an empty string, so the field stays controlled.
  const text = useStore(unsent, (replies) => replies[story.id] ?? '');
  // Read from the store and not from local state, so a reply begun in a bar that is gone still
  // blocks a second one for the same story.
  const isSending = useStore(sending, (ids) => ids.includes(story.id));
  const [isFocused, setIsFocused] = useState(false);
  // Follows `isFocused` with a delay. On a blur `isFocused` is false at once but this stays true
  // for LINGER_MS, and the row is drawn while either holds.
  const wasFocused = useDebouncedValue(isFocused, LINGER_MS);
  // Text of spaces alone counts as empty, so the heart stays in place of the send button.
  const content = text.trim();
  // Replaces one entry in a copy of the record, so the drafts under other stories are kept.
  const setText = (next: string) => unsent.update((replies) => ({ ...replies, [story.id]: next }));
  // Calling it gives the story of the latest render, while `story.id` inside a running submit
  // stays the one that was answered.
  const watched = useNewest(story.id);

  const reply = useSubmit(
    async () => {
      // The keyboard's send key calls submit too and isn't held back by the button's `disabled`,
      // so an empty or running reply must be stopped here.
      if (!content || isSending) return;
      // The id is taken out again in `finally`, after a failure too; otherwise the story could not
      // be answered again. A failed send also skips the lines after the await, so the draft is
      // still there for another try.
      sending.update((ids) => [...ids, story.id]);
      await sendStoryReply(ownerId, story, content).finally(() =>
        sending.update((ids) => without(ids, story.id)),
      );
      toast.show(strings.chatStoryReplySent);
      // What has been written on meanwhile is another reply.
      const now = unsent.get()[story.id] ?? '';
      // `text` is the draft as it was at the submit and `now` the draft at this moment. `setText`
      // still belongs to the answered story, so the draft of a story shown since isn't touched.
      setText(writtenSince(text, now));
      // By then they may be answering the next one.
      if (now === text && watched() === story.id) field.current?.blur();
    },
    () => toast.show(strings.chatStoryReplyFailed),
  );

  // The report isn't awaited, so what the caller does in `onReact` doesn't wait for the server.
  function react(emoji: string) {
    Keyboard.dismiss();
    onReact?.(emoji);
    void reportReaction(story.id);
  }

  // Local state drives the row of reactions, and the callback tells the caller of the same change.
  function changeFocus(hasFocus: boolean) {
    setIsFocused(hasFocus);
    (hasFocus ? onFocus : onBlur)();
  }

  // This comes after all the hooks, so their order is the same for each story. The bar is left out
  // for the member's own stories and while the owner is unknown.
  if (!ownerId || ownerId === myId) return null;
  const placeholder = `${strings.chatReplyTo} @${ownerName}…`;
  return (
    <KeyboardStickyView
      offset={{ opened: insets.bottom }}
      style={[styles.bar, { bottom: insets.bottom + 20 }]}
    >
      {(isFocused || wasFocused) && (
        <View style={styles.reactions}>
          {QUICK_REACTIONS.map((emoji) => (
            <Reaction key={emoji} emoji={emoji} size={32} onPress={react} />
          ))}
        </View>
      )}
      <View style={styles.row}>
        <TextInput
          ref={field}
          value={text}
          onChangeText={setText}
          accessibilityLabel={placeholder}
          placeholder={placeholder}
          placeholderTextColor="rgba(245,240,232,0.75)"
          returnKeyType="send"
          onSubmitEditing={reply.submit}
          onFocus={() => changeFocus(true)}
          onBlur={() => changeFocus(false)}
          style={styles.field}
        />
        {content ? (
          <IconButton
            icon="send"
            size={18}
            label={common.send}
            color={pk('#0B0B0B')}
            disabled={reply.busy || isSending}
            onPress={reply.submit}
            style={[styles.round, styles.send]}
          />
        ) : (
          <Reaction emoji={HEART} size={24} onPress={react} />
        )}
        {!content && onForward && (
          <IconButton
            icon="send"
            size={20}
            variant="overMedia"
            label={strings.forward}
            onPress={onForward}
            style={styles.round}
          />
        )}
      </View>
    </KeyboardStickyView>
  );
}

/**
 * Hands its own emoji back on a tap, so the single `react` serves both the row and the heart. The
 * minimum of 46 in its style gives the heart of size 24 the same height as the field beside it.
 */
function Reaction({
  emoji,
  size,
  onPress,
}: {
  emoji: string;
  size: number;
  onPress: (emoji: string) => void;
}) {
  return (
    <Touchable onPress={() => onPress(emoji)} style={styles.reaction}>
      <Text style={{ fontSize: size, color: P.white }}>{emoji}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', start: 12, end: 12, gap: 10 },
  reactions: { flexDirection: 'row', justifyContent: 'space-evenly' },
  reaction: { minWidth: 46, minHeight: 46, alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  field: {
    flex: 1,
    minWidth: 0,
    height: 46,
    paddingHorizontal: 18,
    borderWidth: 2,
    borderRadius: 23,
    borderColor: PAINT.cream,
    backgroundColor: 'rgba(0,0,0,0.35)',
    fontFamily: fonts.PoppinsRegular,
    fontSize: 15,
    color: P.white,
  },
  round: { width: 46, height: 46, borderWidth: 2, borderRadius: 23, borderColor: PAINT.cream },
  send: { borderColor: P.edge, backgroundColor: pk('#FABE00') },
});
