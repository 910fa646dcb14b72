/*
 * Shows suggested reels as a row of picture tiles, each with a like count and, when known, its
 * maker's name. The reels are first filtered by the blocked members, and the kept list feeds both
 * the carousel and the tap handler. Tapping a tile hands the video feed the posts from that tile
 * onward. Nothing is drawn, not even the heading, when no reel is left.
 */
import { compactCount } from '@/core/format/compactCount';
import { blockedMembers } from '@/core/user/blockedMembers';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useKept } from '@/lib/useChanged';
import { feedStrings } from '@/social/feed/feedStrings';
import { openInVideoFeed } from '@/social/post/postNavigation';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Gradient } from '@/ui/Gradient';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { Carousel } from './Carousel';
import type { Reel } from './Reel';

/**
 * Shared by the carousel and the tile style, so that a tile fills the row exactly; change it here
 * and both follow.
 */
const TILE_HEIGHT = 200;

/**
 * Without onPressHide the heading has no close button.
 */
export function SuggestedReels({ data: all, onPressHide }: { data: Reel[]; onPressHide?: () => void }) {
  const strings = usePack(feedStrings);
  const data = useKept(blockedMembers, all, ({ post }) => post.createByUserId);
  // The index comes from renderItem and counts the kept reels, so it has to slice data and not
  // all, or a blocked maker's reel would shift the start. With five kept reels, tapping index 2
  // passes on the third, fourth and fifth.
  const openFrom = (index: number) => openInVideoFeed(data.slice(index).map(({ post }) => post));

  if (data.length === 0) return null;
  return (
    <Carousel
      title={strings.suggestedReels}
      action={
        onPressHide && <IconButton icon="x" size={18} label={strings.hideReels} onPress={onPressHide} />
      }
      height={TILE_HEIGHT}
      data={data}
      keyExtractor={({ post }) => post.id}
      renderItem={({ item, index }) => <ReelTile reel={item} onPress={() => openFrom(index)} />}
    />
  );
}

function ReelTile({ reel: { pictureUrl, post }, onPress }: { reel: Reel; onPress: () => void }) {
  const strings = usePack(feedStrings);
  // The maker can be missing from the post. The tile then leaves out the name line, and its label
  // is filled with an empty name.
  const username = post.createByUser?.username;
  return (
    <Touchable
      accessibilityLabel={fill(strings.reelBy, { name: username ?? '' })}
      pressedOpacity={0.9}
      onPress={onPress}
      style={styles.tile}
    >
      <UIImage source={{ uri: pictureUrl }} style={StyleSheet.absoluteFill} />
      <Gradient colors={['transparent', 'rgba(0,0,0,0.65)']} direction="down" style={styles.shade}>
        {username ? (
          <Typography variant="caption" color="white" numberOfLines={1}>
            @{username}
          </Typography>
        ) : null}
        <View style={styles.likes}>
          <Icon type="Ionicons" name="heart" size={13} color={P.white} />
          <Typography variant="caption" color="white">
            {compactCount(post.numberOfLikes)}
          </Typography>
        </View>
      </Gradient>
    </Touchable>
  );
}

/**
 * The picture fills the tile absolutely and so takes no layout space, which lets flex-end set the
 * shade at the bottom, over the picture.
 */
const styles = StyleSheet.create({
  tile: {
    width: 128,
    height: TILE_HEIGHT,
    justifyContent: 'flex-end',
    marginHorizontal: 4,
    overflow: 'hidden',
    borderRadius: 14,
    backgroundColor: P.black,
  },
  shade: { height: 72, justifyContent: 'flex-end', padding: 8 },
  likes: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
