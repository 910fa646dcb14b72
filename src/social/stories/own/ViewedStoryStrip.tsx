/*
 * Shows stories as a sideways row of small tiles with their view counts, one of them marked as
 * chosen. It keeps no selection itself: the position comes in from the parent, a press sends the
 * new one out, and the mark moves when the parent passes it back.
 */
import { fill } from '@/i18n/fill';
import { isVideoStory, storyPoster, type StoryItem } from '@/social/stories/StoryItem';
import { usePlayerStrings } from '@/social/stories/usePlayerStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/**
 * A video's own file is no picture, so its first file's thumbnail is used. The result may be
 * undefined, as for a video without files.
 */
const thumbnailOf = (story: StoryItem) =>
  isVideoStory(story) ? story.files[0]?.thumbnailUrl : storyPoster(story);

interface Props {
  stories: StoryItem[];
  /**
   * Zero-based index into stories, the same kind of number that onChoose sends.
   */
  chosen: number;
  onChoose: (position: number) => void;
}

export function ViewedStoryStrip({ stories, chosen, onChoose }: Props) {
  const strings = usePlayerStrings();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.tiles}
    >
      {stories.map((story, position) => {
        // Without an address the tile shows a play icon instead of a picture.
        const uri = thumbnailOf(story);
        const isChosen = position === chosen;
        // The spoken label counts from one, so position 0 is read as story 1. The picture fills
        // the tile and comes before the pill, which keeps the count on top of it. Tiles that are
        // not chosen have their picture dimmed, but not their count.
        return (
          <Touchable
            key={story.id}
            accessibilityLabel={fill(strings.storyNumber, { n: position + 1 })}
            spoken={story.viewedUsersCount}
            selected={isChosen}
            onPress={() => onChoose(position)}
            style={[styles.tile, isChosen && styles.chosen]}
          >
            {uri ? (
              <UIImage source={{ uri }} style={[StyleSheet.absoluteFill, !isChosen && styles.dimmed]} />
            ) : (
              <Icon name="play" size={22} color={P.mute} />
            )}
            <View style={styles.pill}>
              <Icon name="eye" size={11} color={P.onYellow} />
              <Text style={styles.count}>{story.viewedUsersCount}</Text>
            </View>
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

/**
 * A ScrollView grows by default. Turning that off keeps the strip at the height of its tiles and
 * leaves the remaining room to the list below.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  tiles: { gap: 10, paddingHorizontal: 16, paddingVertical: 8 },
  tile: {
    width: 72,
    height: 110,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 14,
    backgroundColor: P.surfaceAlt,
  },
  chosen: { borderWidth: 3, borderColor: P.red },
  dimmed: { opacity: 0.6 },
  pill: {
    position: 'absolute',
    start: 5,
    bottom: 5,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingHorizontal: 6,
    borderRadius: 9,
    backgroundColor: P.yellow,
  },
  count: { fontFamily: fonts.PoppinsBold, fontSize: 11, color: P.onYellow },
});
