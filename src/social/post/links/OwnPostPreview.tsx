/*
 * Draws a link to one of our own posts much like a post, with an author row and a badge, then the
 * text, then the picture if there is one. When no description came with the preview, a muted
 * notice about a private post stands in for the text.
 */
import { usePack } from '@/i18n/usePack';
import { postStrings } from '@/social/post/postStrings';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { PreviewLayoutProps } from './PreviewLayoutProps';
import { PreviewPicture } from './PreviewPicture';

/**
 * Used for the avatar and for the yellow circle that replaces a missing one, so the names stay in
 * line either way.
 */
const AVATAR_SIZE = 34;

/**
 * The size of the picture does not change this layout, because layoutOf settles it by kind. A
 * narrow picture therefore stays at full width even after PreviewPicture has reported it.
 */
export function OwnPostPreview(props: PreviewLayoutProps) {
  const strings = usePack(postStrings);
  const { title, author, authorAvatar, description, image } = props.preview;

  return (
    <>
      <View style={styles.words}>
        <View style={styles.author}>
          {authorAvatar ? <Avatar uri={authorAvatar} size={AVATAR_SIZE} /> : <View style={styles.noAvatar} />}
          <View style={styles.names}>
            <Typography variant="strong" numberOfLines={1}>
              {title}
            </Typography>
            {author ? (
              <Typography variant="caption" numberOfLines={1}>
                @{author}
              </Typography>
            ) : null}
          </View>
          <View style={styles.badge}>
            <Typography variant="eyebrow" color="onRed">
              Corvanta
            </Typography>
          </View>
        </View>
        <Typography color={description ? 'ink' : 'mute'} numberOfLines={4}>
          {description ?? strings.lpPrivatePost}
        </Typography>
      </View>
      {image ? <PreviewPicture {...props} /> : null}
    </>
  );
}

const styles = StyleSheet.create({
  words: { gap: 8, padding: 12 },
  author: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  noAvatar: { width: AVATAR_SIZE, height: AVATAR_SIZE, borderRadius: 999, backgroundColor: P.yellow },
  names: { flex: 1 },
  badge: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 999, backgroundColor: P.red },
});
