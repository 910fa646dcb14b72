/*
 * Draws the top row of the older card: an optional back button, the avatar, a byline that opens
 * the author's profile, and the header buttons. The byline holds the name, the countries and the
 * time, so a press on any of these leads to the profile. The three dots only call onPressMore; the
 * sheet belongs to the card.
 */
import { cleanProfileUrl } from '@/core/format/urls';
import { useStrings } from '@/i18n/useStrings';
import { goBack } from '@/navigation/navigate';
import { AVATAR_SIZE, cardStyles } from '@/social/post/card/cardStyles';
import { CountriesLine } from '@/social/post/card/CountriesLine';
import { HeaderButtons } from '@/social/post/card/HeaderButtons';
import { TimeAgo } from '@/social/post/card/TimeAgo';
import type { Post } from '@/social/post/Post';
import { openProfile } from '@/social/post/postNavigation';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { UserAvatar } from '@/ui/images/UserAvatar';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

interface Props {
  post: Post;
  showBackIcon?: boolean;
  avatarSize?: number;
  onPressMore: () => void;
}

/** The author row of the older card. */
export function UserProfile({ post, showBackIcon, avatarSize = AVATAR_SIZE, onPressMore }: Props) {
  const strings = useStrings();
  // May be missing. The name is then blank and the byline is disabled, so no profile is opened
  // without an id.
  const author = post.createByUser;

  // The avatar falls back to the thumbnail with ||, so an empty cleaned address counts as missing
  // too. The time shown is the scheduled one when there is one, else that of creation.
  return (
    <View style={cardStyles.header}>
      {showBackIcon && (
        <IconButton icon="chevron-left" label={strings.back} size={26} onPress={goBack} style={styles.back} />
      )}
      <UserAvatar
        image={cleanProfileUrl(author?.avatarUrl) || author?.avatarThumbnailUrl}
        size={avatarSize}
      />
      <Touchable
        role="link"
        disabled={!author}
        onPress={() => openProfile(author?.id)}
        style={cardStyles.byline}
      >
        <Typography variant="strong" numberOfLines={1}>
          {author?.username}
        </Typography>
        <CountriesLine countries={post.countries} />
        <TimeAgo time={post.scheduledTime ?? post.createdAt} />
      </Touchable>
      <HeaderButtons onPressMore={onPressMore} />
    </View>
  );
}

/**
 * Takes back 10 on each side of the back button, so the chevron sits nearer to the edge and to the
 * avatar than its touch area would allow.
 */
const styles = StyleSheet.create({
  back: { marginHorizontal: -10 },
});
