import { useState } from 'react';

import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { FlashList } from '@/platform/FlashList';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandSwitch } from '@/ui/inputs/BrandSwitch';
import { ChipRow } from '@/ui/list/ChipRow';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';

import { type ChatFolder, including, UNREAD_RULE } from './ChatFolder';
import { FolderChip } from './FolderChip';
import { createFolder, deleteFolder, updateFolder } from './folderEdits';
import { FolderRoomRow } from './FolderRoomRow';
import { folderStrings } from './folderStrings';

const EMOJI = ['📁', '⭐️', '💼', '👥', '❤️', '🔥', '📌', '🛒', '🎓', '✈️', '🎮', '💰'] as const;
const MAX_NAME_LENGTH = 32;

interface Props {
  /** Absent for a new folder. */
  folder?: ChatFolder;
  rooms: readonly ChatRoomSummary[];
  onClose: () => void;
  onDeleted: () => void;
}

/** The content of the folder editor's sheet. */
export function FolderEditModal({ folder, rooms, onClose, onDeleted }: Props) {
  const common = useStrings();
  const strings = usePack(folderStrings);
  const [name, setName] = useState(folder?.name ?? '');
  const [emoji, setEmoji] = useState(folder?.emoji ?? EMOJI[0]);
  const [takesUnread, setTakesUnread] = useState(folder?.includeTypes?.includes(UNREAD_RULE) ?? false);
  const [conversationIds, setConversationIds] = useState(folder?.conversationIds ?? []);

  const saving = useSubmit(async () => {
    const target = folder ?? (await createFolder(name, emoji));
    if (!target) return;
    await updateFolder(target.id, ({ includeTypes = [] }) => ({
      name: name.trim(),
      emoji,
      conversationIds,
      includeTypes: including(includeTypes, UNREAD_RULE, takesUnread),
    }));
    onClose();
  });

  return (
    <>
      <ChipRow align="start">
        {EMOJI.map((choice) => (
          <FolderChip
            key={choice}
            label={choice}
            selected={choice === emoji}
            onPress={() => setEmoji(choice)}
          />
        ))}
      </ChipRow>
      <View style={styles.form}>
        <BrandField
          placeholder={strings.name}
          maxLength={MAX_NAME_LENGTH}
          value={name}
          onChangeText={setName}
        />
        <ListRow
          title={strings.onlyUnread}
          action={<BrandSwitch value={takesUnread} onValueChange={setTakesUnread} />}
        />
        <Typography variant="eyebrow">{strings.rooms}</Typography>
        <View style={styles.rooms}>
          <FlashList
            data={rooms}
            keyExtractor={({ id }) => id}
            keyboardShouldPersistTaps="handled"
            renderItem={({ item }) => (
              <FolderRoomRow
                room={item}
                isPicked={conversationIds.includes(item.id)}
                onChange={(isPicked) => setConversationIds((ids) => including(ids, item.id, isPicked))}
              />
            )}
          />
        </View>
        <View style={styles.buttons}>
          {folder && (
            <BrandButton
              variant="danger"
              icon="trash-2"
              title={common.delete}
              onPress={() => void deleteFolder(folder.id).then(onDeleted)}
              style={styles.button}
            />
          )}
          <BrandButton
            title={common.save}
            disabled={name.trim() === ''}
            onPress={() => saving.submit()}
            style={styles.button}
          />
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  form: { flex: 1, paddingHorizontal: 16, paddingTop: 6 },
  rooms: { flex: 1, maxHeight: 260, marginTop: 6 },
  buttons: { flexDirection: 'row', gap: 10, marginTop: 'auto', paddingTop: 12 },
  button: { flex: 1 },
});
