/*
 * Draws the row under one of the member's own stories, with two buttons. The first shows a few
 * viewers' faces beside the view count and hands the press to the parent. The second leaves for
 * the story creation screen and takes the refresh callback along in the route parameters. Nothing
 * here holds state, so a new count shows only when a new story record comes in.
 */
import { cleanProfileUrl } from '@/core/format/urls';
import type { User } from '@/core/user/User';
import { usePack } from '@/i18n/usePack';
import { replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import type { StoryItem } from '@/social/stories/StoryItem';
import { storyStrings } from '@/social/stories/storyStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { appGlyphs } from '@/ui/icons/appGlyphs';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/**
 * Limits the faces alone. The label takes its number from viewedUsersCount, so 40 views still read
 * as 40 beside three faces.
 */
const FACES_SHOWN = 3;

interface Props {
  story: StoryItem;
  onPressViewers: () => void;
  /**
   * Not called here: it is passed on to the creation screen.
   */
  onRefreshMyStory?: () => unknown;
}

export function StoryFooter({ story, onPressViewers, onRefreshMyStory }: Props) {
  const strings = usePack(storyStrings);
  return (
    <View style={styles.footer}>
      <Touchable onPress={onPressViewers} style={styles.button}>
        <GroupImages data={story.viewedUsers} />
        <Text style={styles.label}>{`${story.viewedUsersCount} ${strings.views}`}</Text>
      </Touchable>
      <Touchable
        onPress={() => replace(screens.createStory, { onRefreshMyStory })}
        style={[styles.button, styles.outlined]}
      >
        <Text style={styles.label}>{strings.title_new}</Text>
        <Icon {...appGlyphs.FennikIcon} size={16} color={P.white} />
      </Touchable>
    </View>
  );
}

/**
 * An empty list gives no faces and leaves the count standing alone. Faces after the first start 20
 * points early, so with a size of 32 the next one begins 12 points along.
 */
function GroupImages({ data }: { data: User[] }) {
  return data
    .slice(0, FACES_SHOWN)
    .map(({ id, avatarThumbnailUrl, avatarUrl }, position) => (
      <Avatar
        key={id}
        uri={cleanProfileUrl(avatarThumbnailUrl ?? avatarUrl)}
        size={32}
        style={[styles.face, position > 0 && styles.overlapping]}
      />
    ));
}

const styles = StyleSheet.create({
  // Where large letters leave less, the button goes below.
  footer: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  outlined: {
    marginStart: 'auto',
    paddingHorizontal: 18,
    borderWidth: 1.5,
    borderRadius: 22,
    borderColor: P.white,
  },
  label: { fontFamily: fonts.PoppinsSemiBold, fontSize: 14, color: P.white },
  face: { borderWidth: 2, borderRadius: 16, borderColor: P.black },
  overlapping: { marginStart: -20 },
});
