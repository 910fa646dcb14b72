/*
 * Draws the files of a comment in a column, in the order that commentFiles gives them. The kind of
 * each file picks its drawing: an audio player, a labelled GIF, or a photo. A photo opens in the
 * viewer when pressed, and each one keeps its own open state.
 */
import { useState } from 'react';

import { AudioMessage } from '@/components/voice/AudioMessage';
import { usePack } from '@/i18n/usePack';
import { MediaViewer } from '@/media/viewer/MediaViewer';
import { boxOf, commentFiles, kindOf, type CommentFile } from '@/social/comments/CommentFile';
import { commentStrings } from '@/social/comments/commentStrings';
import type { PostComment } from '@/social/comments/PostComment';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

const VOICE_TINT = '#DC001E';

/** The recordings, GIFs and photos of a comment. */
export function CommentMedia({ item }: { item: PostComment }) {
  const files = commentFiles(item);
  // Leaves out the column altogether, as its margins would add space to a comment that has only
  // text.
  if (files.length === 0) return null;

  return (
    <View style={styles.column}>
      {files.map((file, place) => {
        // The place tells apart several files of one comment: the second file of comment 7 gets
        // comment-7-1. It serves as the key and as the id of the audio player.
        const id = `comment-${item.id}-${place}`;
        const kind = kindOf(file);
        if (kind === 'voice') return <Voice key={id} id={id} file={file} />;
        // Photo is the fallback: whatever is neither voice nor GIF is drawn as one.
        return kind === 'gif' ? (
          <Gif key={id} file={file} />
        ) : (
          <Photo key={id} commentId={item.id} file={file} />
        );
      })}
    </View>
  );
}

function Voice({ id, file }: { id: string; file: CommentFile }) {
  return (
    <View style={styles.voice}>
      <AudioMessage
        id={id}
        uri={file.url}
        durationMs={file.durationMs}
        waveform={file.waveform}
        tint={VOICE_TINT}
        mute={P.mute}
      />
    </View>
  );
}

/**
 * The label lies over the picture, because it is placed absolutely within this View.
 */
function Gif({ file }: { file: CommentFile }) {
  return (
    <View>
      <UIImage source={{ uri: file.url }} style={[styles.picture, boxOf(file)]} />
      <Text style={styles.gifLabel}>GIF</Text>
    </View>
  );
}

function Photo({ commentId, file }: { commentId: string; file: CommentFile }) {
  const strings = usePack(commentStrings);
  const [isOpen, setOpen] = useState(false);
  // The viewer takes a message, so the photo is passed as an image message without text.
  const message = { id: `comment-photo-${commentId}`, mediaType: 'IMAGE', file: file.url, content: '' };

  // The viewer stays mounted, and a null message stands for closed.
  return (
    <>
      <Touchable accessibilityLabel={strings.openPhoto} onPress={() => setOpen(true)}>
        <UIImage source={{ uri: file.url }} style={[styles.picture, boxOf(file)]} />
      </Touchable>
      <MediaViewer message={isOpen ? message : null} onClose={() => setOpen(false)} />
    </>
  );
}

/**
 * The label uses start and not left, so it changes sides in a right-to-left layout.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'flex-start', gap: 8, marginVertical: 4 },
  voice: { width: '100%', maxWidth: 280, padding: 8, borderRadius: 18, backgroundColor: P.surface },
  picture: { borderRadius: 12, backgroundColor: P.surfaceAlt },
  gifLabel: {
    position: 'absolute',
    start: 6,
    bottom: 6,
    paddingHorizontal: 6,
    borderRadius: 6,
    overflow: 'hidden',
    fontFamily: fonts.PoppinsBold,
    fontSize: 10,
    color: P.onYellow,
    backgroundColor: P.yellow,
  },
});
