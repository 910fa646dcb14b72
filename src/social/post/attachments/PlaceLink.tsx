/*
 * Draws a post's address as a one-line link with a pin, which hands the whole post to
 * `openPostPlace`. With `color` the pin turns white like the text, without it the pin is red.
 */
import { cardStyles } from '@/social/post/card/cardStyles';
import type { Post } from '@/social/post/Post';
import { openPostPlace } from '@/social/post/postNavigation';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/** Where the author says that it was, in their own words. */
export function PlaceLink({ post, color }: { post: Post; color?: 'white' }) {
  const address = post.place?.address;
  // A missing place and an empty address both end here.
  if (!address) return null;
  return (
    <Touchable
      role="link"
      hitSlop={8}
      onPress={() => openPostPlace(post)}
      style={[cardStyles.line, cardStyles.shrinks]}
    >
      <Icon name="map-pin" size={11} color={color ? P.white : P.red} />
      <Typography variant="caption" color={color} numberOfLines={1} style={cardStyles.shrinks}>
        {address}
      </Typography>
    </Touchable>
  );
}
