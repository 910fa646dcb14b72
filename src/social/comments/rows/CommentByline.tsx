/*
 * The line above a comment's text: the author's name with badges, linked to the profile, and the
 * comment's age. An author without a username is left out entirely, link and badges included, so
 * only the age remains.
 */
import { useTimeAgo } from '@/i18n/useTimeAgo';
import type { PostComment } from '@/social/comments/PostComment';
import { openProfile } from '@/social/post/postNavigation';
import { Touchable } from '@/ui/buttons/Touchable';
import { MemberBadges } from '@/ui/marks/MemberBadges';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  comment: PostComment;
  /**
   * For a caller that has to close something before the profile opens: it receives the opening as
   * a function and must call it. Without it, the profile opens directly.
   */
  closeThen?: (open: () => void) => void;
}

export function CommentByline({
  comment: { createByUser: author, createdAt },
  closeThen = (open) => open(),
}: Props) {
  const age = useTimeAgo(createdAt);

  return (
    <View style={styles.line}>
      {author?.username ? (
        <Touchable
          role="link"
          hitSlop={10}
          onPress={() => closeThen(() => openProfile(author?.id))}
          style={styles.author}
        >
          <Text numberOfLines={1} style={styles.name}>
            {author.username}
          </Text>
          <MemberBadges member={author} />
        </Touchable>
      ) : null}
      {age && <Text style={styles.time}>{age}</Text>}
    </View>
  );
}

/**
 * Both the link and the name inside it may shrink, so a long name is cut off instead of pushing
 * the badges and the age out of the line.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingEnd: 32 },
  author: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 4 },
  name: { flexShrink: 1, fontFamily: fonts.PoppinsMedium, fontSize: 13.5 },
  time: { fontFamily: fonts.Mono, fontSize: 11, color: P.mute },
});
