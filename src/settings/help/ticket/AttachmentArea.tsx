/*
 * Draws the chosen files as chips above a hint and a paperclip button. It holds no list of its
 * own: files, busy flag and callbacks come in as props, and a press on a chip hands that file's
 * position back to the owner.
 */
import { usePack } from '@/i18n/usePack';
import { Chip } from '@/ui/buttons/Chip';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import type { SupportAttachment } from './attachments';
import { ticketStrings } from './ticketStrings';

interface Props {
  files: readonly SupportAttachment[];
  picking: { busy: boolean };
  onChooseFile: () => void;
  /**
   * `place` is an index into `files` as last rendered, so it means nothing for another list.
   */
  onDelete: (place: number) => void;
}

/**
 * Goes by the start of the MIME type: video/mp4 gets the film camera, image/png the photo camera,
 * and application/pdf falls through to the page.
 */
function emojiOf(type: string) {
  if (type.startsWith('video')) return '🎥';
  return type.startsWith('image') ? '📷' : '📄';
}

export function AttachmentArea({ files, picking, onChooseFile, onDelete }: Props) {
  const strings = usePack(ticketStrings);

  // The position is part of each chip's key, so a file picked twice, with the same uri, still
  // gives two distinct keys.
  return (
    <View style={styles.area}>
      {files.map(({ uri, type, name }, place) => (
        <Chip
          key={`${uri} ${place}`}
          label={`${emojiOf(type)} ${name}`}
          trailingIcon="x"
          onPress={() => onDelete(place)}
          style={styles.chip}
        />
      ))}
      <View style={styles.row}>
        <Typography variant="caption" color="mute" style={styles.hint}>
          {strings.supportFileHint}
        </Typography>
        <IconButton
          icon="paperclip"
          variant="soft"
          label={strings.supportAttach}
          loading={picking.busy}
          onPress={onChooseFile}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { gap: 8, marginTop: 10 },
  chip: { alignSelf: 'flex-start', maxWidth: '100%' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  hint: { flex: 1 },
});
