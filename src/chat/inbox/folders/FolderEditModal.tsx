/*
 * Edits a folder, or fills in a new one, in local state that reaches the store only on saving.
 * `opened` keeps the form as it was at the start and `typed` follows the inputs, so the two
 * together tell what the member changed. Saving puts those changes into the newest copy of the
 * folder. The rooms to pick from come from the parent, page by page.
 */
import { useState } from 'react';

import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { ownChanges } from '@/lib/ownChanges';
import type { PagedSource } from '@/lib/usePagedList';
import { useSubmit } from '@/lib/useSubmit';
import { confirmAlert } from '@/platform/confirmAlert';
import { FlashList } from '@/platform/FlashList';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { pair } from '@/ui/buttons/pair';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandSwitch } from '@/ui/inputs/BrandSwitch';
import { ChipRow } from '@/ui/list/ChipRow';
import { ListFooter } from '@/ui/list/ListFooter';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { type ChatFolder, folderLabel, including, UNREAD_RULE } from './ChatFolder';
import { FolderChip } from './FolderChip';
import { createFolder, deleteFolder, updateFolder } from './folderEdits';
import { FolderRoomRow } from './FolderRoomRow';
import { getFolders } from './folderStore';
import { folderStrings } from './folderStrings';

/**
 * The first one is preselected for a folder without an emoji.
 */
const EMOJI = ['📁', '⭐️', '💼', '👥', '❤️', '🔥', '📌', '🛒', '🎓', '✈️', '🎮', '💰'] as const;
const MAX_NAME_LENGTH = 32;

/**
 * Reduces a folder to what the form can show. Of the rules only the unread one has a switch, so
 * the others are not in here and must be carried over when saving.
 */
const formOf = ({ name, emoji = EMOJI[0], conversationIds, includeTypes = [] }: Omit<ChatFolder, 'id'>) => ({
  name,
  emoji,
  conversationIds,
  takesUnread: includeTypes.includes(UNREAD_RULE),
});

export type FurtherRooms = Pick<PagedSource<ChatRoomSummary>, 'loadMore' | 'loadingMore' | 'moreFailed'>;

interface Props {
  /** Absent for a new folder. */
  folder?: ChatFolder;
  rooms: readonly ChatRoomSummary[];
  further?: FurtherRooms;
  onClose: () => void;
  onDeleted: () => void;
}

/** The content of the folder editor's sheet. */
export function FolderEditModal({ folder, rooms, further, onClose, onDeleted }: Props) {
  const common = useStrings();
  const strings = usePack(folderStrings);
  // Worked out once, so news about the folder neither overwrites what the member types nor shifts
  // the base of the comparison.
  const [opened] = useState(() => formOf(folder ?? { name: '', conversationIds: [] }));
  const [typed, setTyped] = useState(opened);
  const { name, emoji, conversationIds, takesUnread } = typed;
  // Builds on the latest state, so two changes before a redraw both count.
  const change = (fields: Partial<typeof typed>) => setTyped((now) => ({ ...now, ...fields }));

  // A new folder is created first with its name and emoji, and the update then adds its rooms and
  // rule. At the limit of folders createFolder returns nothing, and the editor stays open with
  // what was typed.
  const saving = useSubmit(async () => {
    const target = folder ?? (await createFolder(name, emoji));
    if (!target) return;
    // Another phone may have deleted the folder. The update then matches no id and changes
    // nothing, and the editor closes after the notice.
    const isThere = (await getFolders()).some(({ id }) => id === target.id);
    if (!isThere) toast.show(common.noLongerAvailable);
    // The function gets the folder as the store holds it at that moment, not as the editor was
    // given it. A folder just created has no earlier state to compare with, so all of the form
    // applies.
    await updateFolder(target.id, (newest) => {
      // Another phone may have changed the rest since the editor was opened.
      const own = folder ? ownChanges({ opened, typed, newest: formOf(newest) }) : typed;
      // takesUnread exists only in the form, so it is split off here and turned back into a rule.
      const { takesUnread, ...fields } = { ...own, name: own.name.trim() };
      // Starts from the newest rules to keep those without a switch: UNREAD and another rule, with
      // the switch off, leave just the other one.
      return { ...fields, includeTypes: including(newest.includeTypes ?? [], UNREAD_RULE, takesUnread) };
    });
    onClose();
  });

  const deletion = useSubmit(async (deleted: ChatFolder) => {
    const isAgreed = await confirmAlert({
      title: folderLabel(deleted),
      message: strings.deletesNoChat,
      confirmText: common.delete,
      cancelText: common.cancel,
      destructive: true,
    });
    // After a refusal the editor stays open with its unsaved changes.
    if (!isAgreed) return;
    await deleteFolder(deleted.id);
    // Not onClose, because the parent must also let go of a selection that points to the deleted
    // folder.
    onDeleted();
  });

  // A row adds or removes only its own id, so picked chats that are not among the loaded rooms
  // stay in the folder. Saving is off while the name is blank, spaces included.
  return (
    <>
      <ChipRow align="start">
        {EMOJI.map((choice) => (
          <FolderChip
            key={choice}
            label={choice}
            selected={choice === emoji}
            onPress={() => change({ emoji: choice })}
          />
        ))}
      </ChipRow>
      <View style={styles.form}>
        <BrandField
          placeholder={strings.name}
          maxLength={MAX_NAME_LENGTH}
          value={name}
          onChangeText={(text) => change({ name: text })}
        />
        <ListRow
          title={strings.onlyUnread}
          action={<BrandSwitch value={takesUnread} onValueChange={(isOn) => change({ takesUnread: isOn })} />}
        />
        <Typography variant="eyebrow">{strings.rooms}</Typography>
        <View style={styles.rooms}>
          <FlashList
            data={rooms}
            keyExtractor={({ id }) => id}
            keyboardShouldPersistTaps="handled"
            onEndReached={() => {
              // The footer comes and goes with each try, and would reach the end anew.
              if (further && !further.moreFailed) void further.loadMore();
            }}
            ListFooterComponent={
              further && (
                <ListFooter
                  loading={further.loadingMore}
                  failed={further.moreFailed}
                  onRetry={() => void further.loadMore()}
                />
              )
            }
            renderItem={({ item }) => (
              <FolderRoomRow
                room={item}
                isPicked={conversationIds.includes(item.id)}
                onChange={(isPicked) =>
                  setTyped((now) => ({
                    ...now,
                    conversationIds: including(now.conversationIds, item.id, isPicked),
                  }))
                }
              />
            )}
          />
        </View>
        <View style={[pair.row, styles.buttons]}>
          {folder && (
            <BrandButton
              variant="danger"
              icon="trash-2"
              title={common.delete}
              onPress={() => deletion.submit(folder)}
              style={pair.half}
            />
          )}
          <BrandButton
            title={common.save}
            disabled={name.trim() === ''}
            onPress={() => saving.submit()}
            style={pair.half}
          />
        </View>
      </View>
    </>
  );
}

/**
 * The list scrolls within at most 260 points, and the automatic margin pushes the buttons to the
 * bottom of the sheet.
 */
const styles = StyleSheet.create({
  form: { flex: 1, paddingHorizontal: 16, paddingTop: 6 },
  rooms: { flex: 1, maxHeight: 260, marginTop: 6 },
  buttons: { marginTop: 'auto', paddingTop: 12 },
});
