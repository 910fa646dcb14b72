/*
 * Draws a small pill with the cover, title and play icon of a linked song, and opens the link at a
 * press.
 */
import type { LinkPreview } from '@/social/post/LinkPreview';
import { openPreviewLink } from '@/social/post/links/openPreviewLink';
import { isMusicPreview } from '@/social/post/links/previewRules';
import { PROVIDER_ACCENTS } from '@/social/post/links/providerAccent';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { cardStyles, GUTTER } from './cardStyles';

/** A linked song, shown on the media in place of its card. */
export function MusicPill({ preview }: { preview: LinkPreview | undefined }) {
  // Other kinds of link draw nothing, so a caller can render the pill for a post without checking
  // its link first.
  if (!preview || !isMusicPreview(preview)) return null;
  // A preview marked sensitive loses its cover but keeps its title. The fallback covers a null or
  // undefined title only; an empty one is drawn as it is.
  return (
    <Touchable role="link" hitSlop={6} onPress={() => openPreviewLink(preview)} style={styles.pill}>
      {preview.image && !preview.sensitive ? <Avatar uri={preview.image} size={24} /> : null}
      <Typography variant="caption" color="white" numberOfLines={1} style={cardStyles.shrinks}>
        {preview.title ?? 'Spotify'}
      </Typography>
      <Icon type="Ionicons" name="play-circle" size={22} color={PROVIDER_ACCENTS.spotify} />
    </Touchable>
  );
}

/**
 * The absolute position is taken from the parent, which has to be the view that holds the media.
 */
const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    start: GUTTER + 4,
    bottom: 28,
    maxWidth: '70%',
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 6,
    borderRadius: 999,
    backgroundColor: 'rgba(0,0,0,0.62)',
  },
});
