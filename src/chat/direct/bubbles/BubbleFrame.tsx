/*
 * Draws one chat bubble around the content its caller passes as children, and turns the message's
 * state into what can be done with it. One list of actions is built on each render and serves both
 * the swipe and the accessibility actions, so the two cannot differ. Delete goes by way of a
 * sheet: the action opens it, and the choice made there comes back through remove to the caller.
 * The frame changes no message itself; its look follows the props.
 */
import type { ReactNode } from 'react';

import { bubbleStrings } from '@/chat/bubbles/bubbleStrings';
import { directStrings } from '@/chat/direct/directStrings';
import { PIN_ICON } from '@/chat/inbox/rooms/PIN_ICON';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useToday } from '@/lib/useToday';
import { type SwipeAction, SwipeableRow } from '@/ui/list/SwipeableRow';
import { useSheet } from '@/ui/overlays/useSheet';
import { Pressable, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { bubbleTime, type Deletion } from './bubbleRules';
import { DeleteChatModal } from './DeleteChatModal';

/**
 * ChatBubble accepts these fields as its own props and passes them on in one spread, so a field
 * added here reaches the frame without a change there.
 */
export interface BubbleState extends Deletion {
  isMe: boolean;
  createdAt?: Date | string;
  isEdited?: boolean;
  alreadyPined?: boolean;
}

interface Props extends BubbleState {
  id: string;
  /** Stands over the content. */
  author?: string;
  /** Without a text the content fills the bubble. */
  hasText: boolean;
  /**
   * Left out, the bubble has no pin action.
   */
  onTogglePin?: () => void;
  onDelete: (forEveryone: boolean) => void;
  /**
   * Called on a long press, and just for the member's own message that is not deleted.
   */
  onEdit?: () => void;
  onOpen?: () => void;
  children: ReactNode;
}

/** What every bubble here shares: its side, its time, the deleted look, and pin and delete behind a swipe. */
export function BubbleFrame({
  id,
  isMe,
  createdAt,
  isEdited,
  alreadyPined,
  isDeleted,
  isUserDelete,
  author,
  hasText,
  onTogglePin,
  onDelete,
  onEdit,
  onOpen,
  children,
}: Props) {
  const common = useStrings();
  const strings = usePack(directStrings);
  const { edited } = usePack(bubbleStrings);
  const deleteSheet = useSheet();
  const today = useToday();

  const actions: SwipeAction[] = [];
  if (onTogglePin) {
    // A copy with another name, because PIN_ICON is shared and must stay as it is.
    const icon = alreadyPined ? ({ ...PIN_ICON, name: 'pin' } as const) : PIN_ICON;
    actions.push({ label: alreadyPined ? common.unpin : common.pin, icon, onPress: onTogglePin });
  }
  if (!isDeleted)
    actions.push({ label: common.delete, icon: 'trash-2', tone: 'danger', onPress: deleteSheet.open });
  // The actions lie on the side where the bubble sits. A deleted message without a pin handler has
  // none, and spreading null then adds no props to the row.
  const swipe = actions.length === 0 ? null : isMe ? { endActions: actions } : { startActions: actions };

  // Closes the sheet first, so it is gone however long the caller's deletion takes.
  function remove(forEveryone: boolean) {
    deleteSheet.close();
    onDelete(forEveryone);
  }

  // A label doubles as the name of its accessibility action, and the handler finds the action by
  // it, so two actions must not share a label.
  return (
    <>
      <SwipeableRow id={id} {...swipe}>
        <View testID="bubble" style={[styles.row, isMe && styles.ownRow]}>
          <Pressable
            role="none"
            onPress={isDeleted ? undefined : onOpen}
            onLongPress={isMe && !isDeleted ? onEdit : undefined}
            accessibilityActions={actions.map(({ label }) => ({ name: label, label }))}
            onAccessibilityAction={({ nativeEvent }) =>
              actions.find(({ label }) => label === nativeEvent.actionName)?.onPress()
            }
            style={[
              styles.bubble,
              isMe ? styles.own : styles.theirs,
              (hasText || isDeleted || author !== undefined) && styles.padded,
            ]}
          >
            {isDeleted ? (
              <Text style={styles.deleted}>
                {isUserDelete ? strings.user_delete_message : strings.deleted}
              </Text>
            ) : (
              <>
                {author ? <Text style={styles.author}>{author}</Text> : null}
                {children}
              </>
            )}
          </Pressable>
          <View style={[styles.footer, isMe && styles.ownFooter]}>
            <Text style={styles.note}>{bubbleTime(createdAt, today)}</Text>
            {isEdited && <Text style={styles.note}>{edited}</Text>}
          </View>
        </View>
      </SwipeableRow>
      <DeleteChatModal
        isVisible={deleteSheet.visible}
        isMe={isMe}
        onClose={deleteSheet.close}
        onDeleteForMe={() => remove(false)}
        onDeleteForEveryone={() => remove(true)}
      />
    </>
  );
}

/**
 * A photo without text or author goes unpadded to the border, where the hidden overflow cuts it to
 * the round corners.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'flex-start', gap: 2, paddingHorizontal: 16, paddingVertical: 4 },
  ownRow: { alignItems: 'flex-end' },
  bubble: {
    maxWidth: '80%',
    gap: 6,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: P.line,
    overflow: 'hidden',
  },
  own: { borderBottomEndRadius: 0, backgroundColor: P.surfaceAlt },
  theirs: { borderBottomStartRadius: 0, backgroundColor: P.surface },
  padded: { paddingHorizontal: 12, paddingVertical: 8 },
  author: { fontFamily: fonts.PoppinsSemiBold, fontSize: 12, color: P.accent },
  deleted: { fontSize: 14, color: P.mute },
  footer: { flexDirection: 'row', gap: 6 },
  ownFooter: { flexDirection: 'row-reverse' },
  note: { fontSize: 11, color: P.mute },
});
