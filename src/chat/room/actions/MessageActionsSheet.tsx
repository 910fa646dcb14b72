/*
 * Lets a member act on one message through a bar of reactions and a menu, with further steps for
 * deleting and for the full set of emoji. The step state decides what is drawn. actionsOf chooses
 * which actions apply to the message, and the menu record holds the row for each. Rows that act
 * close the sheet by way of closeThen, while moving between steps keeps it open.
 */
import { useState } from 'react';

import { bubbleStrings } from '@/chat/bubbles/bubbleStrings';
import { BRAND } from '@/chat/core/BRAND';
import type { ChatMessage } from '@/chat/core/ChatMessage';
import { chatTheme } from '@/chat/core/chatTheme';
import type { Room } from '@/chat/room/createRoom';
import { entryOf } from '@/chat/room/history/messageList';
import { roomStrings } from '@/chat/room/roomStrings';
import { EmojiPanel } from '@/components/emoji/EmojiPanel';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { Touchable } from '@/ui/buttons/Touchable';
import { hapticSelection } from '@/ui/haptics';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { Overlay } from '@/ui/overlays/Overlay';
import { Sheet } from '@/ui/overlays/Sheet';
import { useMountedSheet } from '@/ui/overlays/useMountedSheet';
import { Zoom } from '@/ui/overlays/Zoom';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { actionsOf, type MessageAction } from './actionsOf';
import { copy, pin, react, remove, star } from './messageActions';
import { ReactionBar } from './ReactionBar';

const TIMING = { enterMs: 140, exitMs: 120 };

interface Row {
  icon: IconName;
  label: string;
  onPress: () => void;
  danger?: boolean;
}

function MenuRow({ icon, label, onPress, danger }: Row) {
  const color = danger ? BRAND.red : chatTheme.text;
  return (
    <Touchable aria-label={label} onPress={onPress} style={styles.row}>
      <Text style={[styles.label, { color }]}>{label}</Text>
      <Icon name={icon} size={19} color={color} />
    </Touchable>
  );
}

/**
 * The message held at opening is used again when the list no longer has an entry for it, so the
 * sheet keeps something to draw.
 */
export function MessageActionsSheet({ room, message: held }: { room: Room; message: ChatMessage }) {
  // A queued copy can become the saved message while the sheet is open.
  const message = useStore(room.history.state, ({ messages }) => entryOf(messages, held)) ?? held;
  const common = useStrings();
  const strings = usePack(roomStrings);
  const title = usePack(bubbleStrings).actions;
  const sheet = useMountedSheet(room.closePanel);
  // Looked up by the current entry's id, which may differ from the held one once a queued copy has
  // been saved.
  const starred = useStore(room.extras.state, ({ starredIds }) => starredIds.includes(message.id));
  const [step, setStep] = useState<'menu' | 'delete' | 'emoji'>('menu');
  // A message with a localStatus is not saved yet. It gets no reaction bar, and its delete row
  // acts without the question.
  const isSaved = !message.localStatus;

  const row = (icon: IconName, label: string, action: () => unknown): Row => ({
    icon,
    label,
    // The action is handed to closeThen and not run at once. This matters for forward, which sets
    // the room's panel: closing this sheet calls closePanel, so the new panel has to come after
    // it.
    onPress: () => sheet.closeThen(action),
  });
  // A row in red that removes the message, for everyone or just for this member. The flag is
  // passed on to remove and has no effect on the look.
  const deletion = (icon: IconName, label: string, forEveryone: boolean): Row => ({
    ...row(icon, label, () => remove(room, message, forEveryone)),
    danger: true,
  });
  // Being a full record, it stops compiling when a new MessageAction has no row. Delete has two
  // forms: for a saved message the spread replaces onPress with the step that asks, while for an
  // unsaved one it spreads false, which adds nothing, so the tap removes it directly.
  const menu: Record<MessageAction, Row> = {
    reply: row('corner-up-left', strings.chatReply, () => room.draft.subject.set({ mode: 'reply', message })),
    forward: row('corner-up-right', strings.fwAction, () => room.panel.set({ kind: 'forward', message })),
    copy: row('copy', common.copy, () => copy(message)),
    edit: row('edit-2', common.edit, () => room.draft.beginEdit(message)),
    star: row('star', starred ? strings.chatUnstar : strings.chatStar, () => star(room, message)),
    pin: row('bookmark', message.isPinned ? common.unpin : common.pin, () => pin(room, message)),
    delete: {
      ...deletion('trash-2', common.delete, false),
      ...(isSaved && { onPress: () => setStep('delete') }),
    },
  };

  // Serves both the reaction bar and the emoji panel, so a choice from either feels the same and
  // closes the sheet before reacting.
  function pick(emoji: string) {
    hapticSelection();
    sheet.closeThen(() => react(room, message, emoji));
  }

  // The panel takes the place of the whole overlay. Its onClose comes after the spread and so
  // overrides the one in sheet.props: closing the panel leads back to the menu, whereas picking an
  // emoji closes everything.
  if (step === 'emoji') {
    return (
      <Sheet
        {...sheet.props}
        onClose={() => setStep('menu')}
        title={strings.chatReactions}
        scroll={false}
        height="60%"
      >
        <EmojiPanel onPick={pick} />
      </Sheet>
    );
  }

  // The reaction bar stays above both remaining steps for a saved message. In the delete step, a
  // message of the member's own gets three rows: for everyone, for me and cancel. Someone else's
  // gets the last two. Cancel returns to the menu without closing the sheet.
  return (
    <Overlay {...sheet.props} timing={TIMING} label={title} align="center">
      {(progress) => (
        <Zoom progress={progress} style={styles.sheet}>
          {isSaved && (
            <ReactionBar
              current={message.reactions?.[room.meId]}
              onPick={pick}
              onMore={() => setStep('emoji')}
            />
          )}
          {step === 'menu' ? (
            <View style={styles.menu}>
              {actionsOf(message, room.meId).map((action) => (
                <MenuRow key={action} {...menu[action]} />
              ))}
            </View>
          ) : (
            <View style={styles.menu}>
              <Text role="heading" style={styles.question}>
                {strings.chatDeleteQuestion}
              </Text>
              {message.senderId === room.meId && (
                <MenuRow {...deletion('trash-2', strings.chatDeleteForEveryone, true)} />
              )}
              <MenuRow {...deletion('trash', strings.chatDeleteForMe, false)} />
              <MenuRow icon="x" label={common.cancel} onPress={() => setStep('menu')} />
            </View>
          )}
        </Zoom>
      )}
    </Overlay>
  );
}

const styles = StyleSheet.create({
  sheet: { width: 286, gap: 10 },
  menu: { paddingVertical: 4, borderRadius: 18, backgroundColor: chatTheme.sheet },
  question: {
    paddingHorizontal: 18,
    paddingVertical: 12,
    fontFamily: fonts.PoppinsSemiBold,
    fontSize: 15,
    color: chatTheme.text,
  },
  row: {
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 18,
  },
  label: { fontSize: 15 },
});
