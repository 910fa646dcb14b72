/*
 * Builds the block of text over a video from one post, top to bottom: product, author with the
 * follow button, ad mark, text and music. A part whose data the post lacks is left out, while the
 * music label is handed whatever musicOfFiles returns. Following is done from here; buying and the
 * news that the text is open go up to VideoFeedItem, which opens its sheet or holds back the next
 * video.
 */
import { useWindowDimensions } from 'react-native';

import { dotted } from '@/core/format/dotted';
import { getName } from '@/core/format/names';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { MusicLabel } from '@/media/music/MusicLabel';
import { musicOfFiles } from '@/media/music/musicOfFiles';
import { videoStrings } from '@/media/video/videoStrings';
import { changeFollow } from '@/social/post/actions/followUser';
import type { Post } from '@/social/post/Post';
import { openProfile } from '@/social/post/postNavigation';
import { ExpandableText } from '@/social/post/text/ExpandableText';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { MemberBadges } from '@/ui/marks/MemberBadges';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { overVideo } from './overVideo';

const TEXT_LIMIT = 90;
/** The most of the screen's height that a text takes. */
const TEXT_SHARE = 0.35;

interface Props {
  post: Post;
  /**
   * Hides the follow button, even where isFollowed is false.
   */
  isOwn: boolean;
  /**
   * Makes the music label active. VideoFeedItem derives it from the page being in view and
   * watched, not from the player.
   */
  isPlaying: boolean;
  onBuy: () => void;
  /** The member has opened the whole text, or is done with it. */
  onReading?: (isReading: boolean) => void;
}

/** Who posted a video, what they wrote, its music and the product that it shows. */
export function VideoCaption({ post, isOwn, isPlaying, onBuy, onReading }: Props) {
  const common = useStrings();
  const strings = usePack(videoStrings);
  // Read through the hook, so the limit follows a rotation: a window 800 high allows an opened
  // text 800 * 0.35 = 280.
  const { height } = useWindowDimensions();
  const { createByUser: author, linkedProduct: product } = post;
  // The button is disabled while this is busy, which keeps a second press from sending the request
  // again. After a failure the button is still there, since it goes only once post.isFollowed is
  // set.
  const follow = useSubmit(
    (authorId: string) => changeFollow(authorId, 'POST'),
    () => toast.show(strings.followFailed),
  );

  // The follow button sits inside the author's block, so author.id is read only where there is an
  // author.
  return (
    <View style={styles.caption}>
      {product && (
        <Touchable hitSlop={6} onPress={onBuy} style={styles.product}>
          <Icon name="shopping-bag" size={16} color={P.yellow} />
          <Text numberOfLines={1} style={[overVideo.ink, styles.small]}>
            {dotted(strings.buy, product.name)}
          </Text>
        </Touchable>
      )}
      {author && (
        <View style={styles.row}>
          <Touchable hitSlop={4} onPress={() => openProfile(author.id)} style={styles.row}>
            <Avatar uri={author.avatarThumbnailUrl ?? author.avatarUrl} size={38} style={styles.avatar} />
            <Text numberOfLines={1} style={[overVideo.ink, styles.name]}>
              {getName(author)}
            </Text>
            <MemberBadges member={author} />
          </Touchable>
          {!isOwn && !post.isFollowed && (
            <Touchable
              hitSlop={8}
              disabled={follow.busy}
              onPress={() => follow.submit(author.id)}
              style={styles.follow}
            >
              <Text style={[overVideo.ink, styles.small]}>{common.title_follow}</Text>
            </Touchable>
          )}
        </View>
      )}
      {post.isAd && <Text style={[overVideo.ink, styles.small]}>{strings.adSponsored}</Text>}
      {post.content ? (
        <ExpandableText
          text={post.content}
          limit={TEXT_LIMIT}
          linkColor={P.yellow}
          frameStyle={[styles.wholeText, { maxHeight: height * TEXT_SHARE }]}
          onWhole={onReading}
          style={[overVideo.ink, styles.text]}
        />
      ) : null}
      <MusicLabel music={musicOfFiles(post.files)} active={isPlaying} />
    </View>
  );
}

/**
 * The margin of -8 undoes the padding of 8: the dark box of an opened text sticks out on both
 * sides while its words stay in line with the rest. A radius of 17, half the product button's
 * height of 34, makes its ends round.
 */
const styles = StyleSheet.create({
  caption: { gap: 8, alignItems: 'flex-start', pointerEvents: 'box-none' },
  row: { maxWidth: '100%', flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  avatar: { borderWidth: 1.5, borderColor: P.white },
  name: { flexShrink: 1, fontFamily: fonts.PoppinsSemiBold, fontSize: 15 },
  small: { flexShrink: 1, fontFamily: fonts.PoppinsSemiBold, fontSize: 12.5 },
  text: { fontSize: 14, lineHeight: 20 },
  wholeText: {
    flexGrow: 0,
    marginHorizontal: -8,
    paddingHorizontal: 8,
    paddingVertical: 6,
    borderRadius: 12,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  follow: {
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: P.white,
  },
  product: {
    maxWidth: '100%',
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 17,
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
});
