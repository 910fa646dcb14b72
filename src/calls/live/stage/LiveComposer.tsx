/*
 * Lets a member write, react or open the gifts from one row at the foot of a live. The draft lives
 * in the talk's store, and whether it has text decides which buttons stand beside the field.
 * Sending and reacting go to the talk, while gifts and the burst on the member's own screen are
 * left to the parent through onGift and onReact.
 */
import { useState } from 'react';

import { liveStrings } from '@/calls/live/liveStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { ScrollView, StyleSheet, Text, TextInput, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { LIVE_REACTIONS, type LiveTalk, MAX_TEXT_LENGTH } from './createLiveTalk';

interface Props {
  talk: LiveTalk;
  /** The emoji bursts over the member's own screen. */
  onReact: (emoji: string) => void;
  onGift: () => void;
}

/** The chat's field, and what can be thrown in besides words. */
export function LiveComposer({ talk, onReact, onGift }: Props) {
  const common = useStrings();
  const strings = usePack(liveStrings);
  // Kept in the talk and not in this component, which is why submit passes no text along.
  const draft = useStore(talk.draft);
  // Only its button changes this. A reaction leaves the bar open, so several can go out in a row.
  const [isChoosing, setChoosing] = useState(false);
  // Serves both the keyboard's send key and the send button. The key also works on a blank draft,
  // while the button is there only when trimming leaves some text. A rejected submit ends in a
  // toast.
  const submit = () => void talk.submit().catch(() => toast.show(strings.liveActionFailed));

  // A choice from the bar goes both to the talk and to the parent. The heart button calls
  // talk.react() alone, without an emoji, so onReact hears nothing of it.
  function react(emoji: string) {
    talk.react(emoji);
    onReact(emoji);
  }

  // A draft of spaces counts as empty and keeps the gift, reaction and heart buttons. The bar
  // depends on isChoosing alone, so it stays open when typing begins. The field's "submit"
  // behaviour sends without taking the focus away, which keeps the keyboard up for the next line.
  return (
    <View style={styles.composer}>
      {isChoosing && (
        <ScrollView
          horizontal
          keyboardShouldPersistTaps="handled"
          showsHorizontalScrollIndicator={false}
          style={styles.bar}
          contentContainerStyle={styles.reactions}
        >
          {LIVE_REACTIONS.map((emoji) => (
            <Touchable
              key={emoji}
              accessibilityLabel={emoji}
              onPress={() => react(emoji)}
              style={styles.reaction}
            >
              <Text style={styles.emoji}>{emoji}</Text>
            </Touchable>
          ))}
        </ScrollView>
      )}
      <View style={styles.row}>
        <TextInput
          value={draft}
          onChangeText={talk.draft.set}
          maxLength={MAX_TEXT_LENGTH}
          returnKeyType="send"
          submitBehavior="submit"
          onSubmitEditing={submit}
          accessibilityLabel={strings.liveChatPlaceholder}
          placeholder={strings.liveChatPlaceholder}
          placeholderTextColor="rgba(255,255,255,0.8)"
          style={styles.field}
        />
        {draft.trim() ? (
          <IconButton icon="send" variant="primary" label={common.send} onPress={submit} />
        ) : (
          <>
            <IconButton icon="gift" variant="overMedia" label={strings.liveGift} onPress={onGift} />
            <IconButton
              icon="smile"
              variant="overMedia"
              label={strings.liveReactions}
              selected={isChoosing}
              onPress={() => setChoosing(!isChoosing)}
            />
            <IconButton
              icon="heart"
              variant="primary"
              label={strings.liveHeart}
              onPress={() => talk.react()}
            />
          </>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  composer: { gap: 8 },
  bar: { flexGrow: 0 },
  reactions: { gap: 4, paddingHorizontal: 12 },
  reaction: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  emoji: { fontSize: 24, lineHeight: 32 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  field: {
    flex: 1,
    minWidth: 0,
    height: 44,
    paddingHorizontal: 16,
    borderRadius: 22,
    fontSize: 15,
    color: P.white,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
});
