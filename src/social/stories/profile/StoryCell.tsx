/*
 * Draws one story as a square picture that opens on a tap, with an optional star button over it
 * for the highlight. The cell holds no state: the picture and the look of the star follow from the
 * story it is given, and both taps go straight to the caller's callbacks. The star is a sibling of
 * the picture's Touchable, not a child, so each has its own press target.
 */
import { normalizeMediaUrl } from '@/core/media/normalizeMediaUrl';
import { usePack } from '@/i18n/usePack';
import { isVideoStory, storyPoster, type StoryItem } from '@/social/stories/StoryItem';
import { storyStrings } from '@/social/stories/storyStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { MediaBadge } from '@/ui/marks/MediaBadge';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props {
  story: StoryItem;
  size: number;
  label: string;
  onPress: () => void;
  /**
   * Without it no star is drawn at all, whatever `isHighlight` says.
   */
  onStar?: () => void;
}

export function StoryCell({ story, size, label, onPress, onStar }: Props) {
  const strings = usePack(storyStrings);
  const isVideo = isVideoStory(story);
  // A video shows its poster and a photo its first file. With an empty `files` the optional chain
  // gives undefined instead of throwing.
  const uri = normalizeMediaUrl(isVideo ? storyPoster(story) : story.files[0]?.url);

  return (
    <View>
      <Touchable
        accessibilityLabel={label}
        onPress={onPress}
        style={[styles.cell, { width: size, height: size }]}
      >
        <UIImage source={{ uri }} hideImageDefault style={StyleSheet.absoluteFill} />
        {isVideo && <MediaBadge icon="play" style={styles.play} />}
      </Touchable>
      {onStar && (
        <Touchable
          accessibilityLabel={strings.highlight}
          selected={story.isHighlight}
          hitSlop={8}
          onPress={onStar}
          style={[styles.star, story.isHighlight && styles.starred]}
        >
          <Icon name="star" size={15} color={story.isHighlight ? P.onYellow : P.white} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { backgroundColor: P.surfaceAlt },
  play: { top: 6, end: 6 },
  star: {
    position: 'absolute',
    start: 6,
    bottom: 6,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
  starred: { backgroundColor: P.yellow },
});
