/*
 * Lays out the row above a post: the avatar, a byline that opens the author's profile, and the
 * follow and more buttons. The byline stacks the name with its badges, the countries, the age with
 * the place, and the venue. It only reads the post; the button handlers come from the caller and
 * go on to `HeaderButtons`.
 */
import { CorvInBadge } from '@/jobs/embed/CorvInBadge';
import { corvinBadgeOf } from '@/jobs/embed/corvinBadgeOf';
import { SeasonBadge } from '@/rewards/season/SeasonBadge';
import { PlaceLink } from '@/social/post/attachments/PlaceLink';
import { VenueLine } from '@/social/post/attachments/VenueLine';
import type { Post } from '@/social/post/Post';
import { openProfile } from '@/social/post/postNavigation';
import { isRepost } from '@/social/post/postRules';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UserAvatar } from '@/ui/images/UserAvatar';
import { MemberBadges } from '@/ui/marks/MemberBadges';
import { View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { AudiencePill } from './AudiencePill';
import { AVATAR_SIZE, cardStyles } from './cardStyles';
import { CountriesLine } from './CountriesLine';
import { HeaderButtons, type HeaderActions } from './HeaderButtons';
import { TimeAgo } from './TimeAgo';

/**
 * `actions` gathers whatever is left of the props, here `onFollow` and `onPressMore`, so a new
 * field in `HeaderActions` reaches the buttons without a change here.
 */
export function PostHeader({ post, isMine, ...actions }: HeaderActions & { post: Post; isMine: boolean }) {
  const author = post.createByUser;
  // Shared by the byline and the username inside it, so both presses lead to the same profile.
  const openAuthor = () => openProfile(author?.id);

  // The byline is a wide touch target kept out of the accessibility tree and the tab order; the
  // username carries the link role in its place. Take that role away and assistive technology has
  // no link to the profile here. `HeaderButtons` stands beside the byline, so its presses are not
  // part of that target.
  return (
    <View style={cardStyles.header}>
      <UserAvatar image={author?.avatarUrl} size={AVATAR_SIZE} />
      <Touchable role="none" accessible={false} tabIndex={-1} onPress={openAuthor} style={cardStyles.byline}>
        <View style={cardStyles.line}>
          {author && (
            <>
              <Typography
                role="link"
                variant="strong"
                numberOfLines={1}
                onPress={openAuthor}
                style={cardStyles.shrinks}
              >
                {author.username}
              </Typography>
              <MemberBadges member={author} />
              <SeasonBadge badge={author.seasonBadge} size={15} />
              <CorvInBadge userId={author.id} badge={corvinBadgeOf(author)} size={15} />
            </>
          )}
          {isMine && <AudiencePill postType={post.postType} />}
        </View>
        <CountriesLine countries={post.countries} />
        <View style={cardStyles.line}>
          <TimeAgo time={post.createdAt} />
          <PlaceLink post={post} />
          {isRepost(post) && <Icon name="repeat" size={12} color={P.mute} />}
        </View>
        <VenueLine venue={post.venue} />
      </Touchable>
      <HeaderButtons {...actions} />
    </View>
  );
}
