/*
 * Lays the author's avatar, name, post time and places over the media, with the header buttons
 * beside them. A dark gradient behind keeps the white text readable. The author's area and the
 * name both lead to the profile, while the two place links inside open their own targets.
 */
import { PlaceLink } from '@/social/post/attachments/PlaceLink';
import { VenueLine } from '@/social/post/attachments/VenueLine';
import type { Post } from '@/social/post/Post';
import { openProfile } from '@/social/post/postNavigation';
import { Touchable } from '@/ui/buttons/Touchable';
import { Gradient } from '@/ui/Gradient';
import { Avatar } from '@/ui/images/Avatar';
import { VerifiedTick } from '@/ui/marks/VerifiedTick';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { AVATAR_SIZE, cardStyles } from './cardStyles';
import { HeaderButtons, type HeaderActions } from './HeaderButtons';
import { TimeAgo } from './TimeAgo';

/**
 * Runs from dark at the top to fully clear, so the shade ends without an edge.
 */
const SHADE = ['rgba(0,0,0,0.66)', 'rgba(0,0,0,0.44)', 'rgba(0,0,0,0.14)', 'rgba(0,0,0,0)'] as const;

/** The header of the edge-to-edge layout, which lies on the media. */
export function AuthorOverlay({ post, ...actions }: HeaderActions & { post: Post }) {
  const author = post.createByUser;
  // Shared by the area and the name. Without an author the area is disabled.
  const openAuthor = () => openProfile(author?.id);
  // The area is kept from screen readers and the keyboard, since an accessible parent would
  // swallow the links inside it; the name carries the link role instead.
  return (
    <View style={[cardStyles.header, styles.overlay]}>
      <Gradient colors={SHADE} style={styles.shade} />
      <Touchable
        role="none"
        accessible={false}
        tabIndex={-1}
        disabled={!author}
        onPress={openAuthor}
        style={[cardStyles.byline, styles.author]}
      >
        <Avatar uri={author?.avatarUrl} size={AVATAR_SIZE} style={styles.avatar} />
        <View style={cardStyles.byline}>
          <View style={cardStyles.line}>
            <Typography
              role="link"
              variant="strong"
              color="white"
              numberOfLines={1}
              onPress={openAuthor}
              style={cardStyles.shrinks}
            >
              {author?.username}
            </Typography>
            {author?.verified && <VerifiedTick size={14} />}
          </View>
          <TimeAgo time={post.createdAt} color="white" />
          <PlaceLink post={post} color="white" />
          <VenueLine venue={post.venue} color="white" />
        </View>
      </Touchable>
      <HeaderButtons {...actions} color={P.white} />
    </View>
  );
}

/**
 * `box-none` lets touches beside the header's children reach the media, and the shade takes none
 * at all.
 */
const styles = StyleSheet.create({
  overlay: { position: 'absolute', top: 0, start: 0, end: 0, pointerEvents: 'box-none' },
  shade: { position: 'absolute', top: 0, start: 0, end: 0, height: 128, pointerEvents: 'none' },
  author: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  avatar: { borderWidth: 1.5, borderColor: P.white },
});
