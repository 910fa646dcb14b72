/*
 * Draws a bar with a back button, the post's author and a button for more options. Going back and
 * opening the profile are done here, while the options are left to the parent.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { goBack } from '@/navigation/navigate';
import type { PostAuthor } from '@/social/post/Post';
import { openProfile } from '@/social/post/postNavigation';
import { postStrings } from '@/social/post/postStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * The author is optional, and every read of it allows for that, so the bar with its two buttons is
 * drawn without one too.
 */
export function FullscreenHeader({ author, onPressMore }: { author?: PostAuthor; onPressMore: () => void }) {
  const common = useStrings();
  const strings = usePack(postStrings);
  // goBack is wrapped so that the press event is not passed to it as an argument.
  return (
    <View style={styles.bar}>
      <IconButton
        icon="chevron-left"
        size={24}
        label={common.back}
        color={P.white}
        onPress={() => goBack()}
      />
      <Touchable role="link" onPress={() => openProfile(author?.id)} style={styles.author}>
        <Avatar uri={author?.avatarUrl} size={32} />
        <Typography variant="strong" color="white" numberOfLines={1}>
          @{author?.username}
        </Typography>
      </Touchable>
      <IconButton icon="more-horizontal" label={strings.moreOptions} color={P.white} onPress={onPressMore} />
    </View>
  );
}

/**
 * The author takes the width left between the two buttons, so a long name is cut instead of
 * pushing the options out. The minimum height of 44 makes the touch area taller than the avatar's
 * 32.
 */
const styles = StyleSheet.create({
  bar: { height: 50, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 4 },
  author: { flex: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
});
