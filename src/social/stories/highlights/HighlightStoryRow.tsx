/*
 * Draws one story of a highlight as a row that can be edited: a picture that makes it the cover
 * when pressed, its date, and buttons to move or remove it. The row keeps no state of its own.
 * Whether it is the cover and where it stands come in as props, and a press is only reported to
 * the parent, which has to change the list.
 */
import { useLocale } from '@/i18n/appLanguage';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import { storyPoster, type StoryItem } from '@/social/stories/StoryItem';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { highlightStrings } from './highlightStrings';

interface Props {
  story: StoryItem;
  isCover: boolean;
  /**
   * Disables the button that would send onMove(-1), as nothing stands above the first row. isLast
   * does the same for onMove(1), and a single story has both disabled.
   */
  isFirst: boolean;
  isLast: boolean;
  onSetCover: () => void;
  /**
   * A step and not a target place: -1 goes towards the start, 1 towards the end.
   */
  onMove: (by: 1 | -1) => void;
  onRemove: () => void;
}

/**
 * A story without createdAt leaves the date empty, but its text element is still drawn: with flex:
 * 1 it takes up the free width and keeps the buttons at the end of the row.
 */
export function HighlightStoryRow({ story, isCover, isFirst, isLast, onSetCover, onMove, onRemove }: Props) {
  const strings = usePack(highlightStrings);
  const locale = useLocale();
  return (
    <View style={styles.row}>
      <Touchable accessibilityLabel={strings.hlSetCover} selected={isCover} onPress={onSetCover}>
        <UIImage
          source={{ uri: storyPoster(story) }}
          hideImageDefault
          style={[styles.picture, isCover && styles.cover]}
          styleEmptyImage={styles.picture}
        />
        {isCover && (
          <View style={styles.badge}>
            <Icon name="star" size={12} color={P.onYellow} />
          </View>
        )}
      </Touchable>
      <Typography style={styles.date}>
        {story.createdAt && localDate(story.createdAt, locale).format('ll')}
      </Typography>
      <IconButton icon="arrow-up" label={strings.hlMoveUp} disabled={isFirst} onPress={() => onMove(-1)} />
      <IconButton icon="arrow-down" label={strings.hlMoveDown} disabled={isLast} onPress={() => onMove(1)} />
      <IconButton icon="minus-circle" label={strings.hlRemoveStory} color={P.redText} onPress={onRemove} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: P.line,
  },
  picture: { width: 56, height: 84, borderRadius: 10, backgroundColor: P.surfaceAlt },
  cover: { borderWidth: 3, borderColor: P.yellow },
  badge: {
    position: 'absolute',
    top: -6,
    end: -6,
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: P.yellow,
  },
  date: { flex: 1, marginStart: 14 },
});
