/*
 * Shows one nearby post as a card of fixed height: a picture or its text on the left, then author,
 * text, age and distance. It keeps no state of its own; selection and position come from the
 * parent, and a tap goes back through onPress. When selected, it gets another border colour and a
 * line that invites to open the post.
 */
import { useWindowDimensions } from 'react-native';

import { dotted } from '@/core/format/dotted';
import { plainMentions } from '@/core/format/mentions';
import { usePack } from '@/i18n/usePack';
import { useTimeAgo } from '@/i18n/useTimeAgo';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { UIImage } from '@/ui/images/UIImage';
import { MediaBadge } from '@/ui/marks/MediaBadge';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { distanceKm } from './distanceKm';
import type { NearbyPost } from './nearbyApi';
import { nearbyStrings } from './nearbyStrings';

interface Props {
  post: NearbyPost;
  isSelected: boolean;
  /**
   * Without it the card shows the age alone, as there is nothing to measure the distance from.
   */
  me?: { lat: number; lng: number };
  onPress: () => void;
}

// In Arabic the "<" would turn round and end up behind, without the isolate.
const farLabel = (km: number) => (km < 1 ? '\u2066<1 km\u2069' : `${Math.round(km)} km`);

export function PostCard({ post, isSelected, me, onPress }: Props) {
  const strings = usePack(nearbyStrings);
  // About three quarters of the window, up to 300. A window of 390 gives 288.6, which leaves part
  // of the next card in view; one of 430 would give 318.2 and is held at 300.
  const width = Math.min(300, useWindowDimensions().width * 0.74);
  const text = plainMentions(post.content);
  // The defaults cover a missing author as well as an author without a name. A missing avatarUrl
  // stays undefined, and no avatar is drawn.
  const { username = 'user', avatarUrl } = post.author ?? {};
  const age = useTimeAgo(post.createdAt);
  // Distances from 1 km on are rounded to whole kilometres, so 1.4 reads "1 km" and 1.6 reads "2
  // km".
  const detail = dotted(age, me && farLabel(distanceKm(me, post)));

  return (
    <Touchable
      selected={isSelected}
      onPress={onPress}
      style={[styles.card, { width }, isSelected && styles.selected]}
    >
      <View style={styles.picture}>
        {post.thumb ? (
          <UIImage source={{ uri: post.thumb }} standIn="picture" style={StyleSheet.absoluteFill} />
        ) : (
          <Typography variant="caption" color="ink" numberOfLines={4}>
            {text || strings.lmapPost}
          </Typography>
        )}
        {post.isVideo && <MediaBadge icon="play" style={styles.play} />}
      </View>
      <View style={styles.texts}>
        <View style={styles.line}>
          {avatarUrl ? <Avatar uri={avatarUrl} size={20} /> : null}
          <Typography variant="strong" numberOfLines={1} style={styles.shrinks}>
            {`@${username}`}
          </Typography>
        </View>
        {text ? (
          <Typography variant="caption" color="ink" numberOfLines={2}>
            {text}
          </Typography>
        ) : null}
        <Typography variant="caption" color="mute" numberOfLines={1}>
          {detail}
        </Typography>
        {isSelected && (
          <View style={styles.line}>
            <Typography variant="strong" color="redText">
              {strings.lmapOpen}
            </Typography>
            <Icon name="arrow-right" size={15} color={P.redText} />
          </View>
        )}
      </View>
    </Touchable>
  );
}

/**
 * The height of 124 has to match the row in PostCards. The border is 2 wide in both states and
 * only changes its colour, so selecting a card does not shift its content.
 */
const styles = StyleSheet.create({
  card: {
    height: 124,
    flexDirection: 'row',
    gap: 10,
    padding: 10,
    marginHorizontal: 5,
    borderWidth: 2,
    borderColor: P.line,
    borderRadius: 16,
    backgroundColor: P.surface,
  },
  selected: { borderColor: P.red },
  picture: {
    width: 84,
    padding: 6,
    justifyContent: 'center',
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: P.surfaceAlt,
  },
  play: { top: 6, end: 6 },
  texts: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  shrinks: { flexShrink: 1 },
});
