/*
 * Draws the top of a card for an unpublished post: a thumbnail of its first media item, up to two
 * lines of text, and whatever lines the caller puts below. It takes three fields of a draft, so
 * that a stored draft and the form fields made from a scheduled post both fit.
 */
import type { ReactNode } from 'react';

import { plainText } from '@/core/format/mentions';
import type { PickedMedia } from '@/core/media/PickedMedia';
import { usePack } from '@/i18n/usePack';
import { files } from '@/platform/files';
import { composeStrings } from '@/social/compose/composeStrings';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { MediaBadge } from '@/ui/marks/MediaBadge';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { PostDraft } from './PostDraft';

interface Props {
  post: Pick<PostDraft, 'content' | 'media' | 'spotifyTrack'>;
  /** The lines under the text. */
  children: ReactNode;
}

export function PostSummary({ post: { content, media = [], spotifyTrack }, children }: Props) {
  const strings = usePack(composeStrings);
  // Text of nothing but spaces counts as none. A post with a photo then says that it has no text,
  // even if it has a track too; the track's name appears where there is no media.
  const text = plainText(content).trim() || (media.length > 0 ? strings.pdNoText : spotifyTrack?.name);
  return (
    <View style={styles.summary}>
      <Thumb item={media[0]} />
      <View style={styles.lines}>
        <Typography variant="strong" numberOfLines={2}>
          {text}
        </Typography>
        {children}
      </View>
    </View>
  );
}

function Thumb({ item }: { item?: PickedMedia }) {
  const isVideo = item?.mediaType === 'video';
  // A video's own file is no picture, so without a thumbnail it gets the play icon in the middle,
  // and no badge. Without any item the text icon is drawn.
  const picture = isVideo ? item.thumbnailUrl : (item?.path ?? item?.url);
  return (
    <View style={styles.thumb}>
      {picture ? (
        <UIImage source={{ uri: files.toUri(picture) }} style={StyleSheet.absoluteFill} />
      ) : (
        <Icon name={isVideo ? 'play' : 'type'} color={P.mute} />
      )}
      {picture && isVideo ? <MediaBadge icon="play" style={styles.badge} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  lines: { flex: 1, gap: 2 },
  thumb: {
    width: 64,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: P.surfaceAlt,
  },
  badge: { end: 4, bottom: 4 },
});
