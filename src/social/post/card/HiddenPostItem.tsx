/*
 * Draws the panel that takes the place of a hidden post's content, with an undo button, a button
 * to see fewer posts of the author and, for a followed author, one to leave them. It changes
 * nothing itself: each press calls a handler of the caller without arguments, so the caller must
 * already know which post is meant.
 */
import { getName } from '@/core/format/names';
import { usePack } from '@/i18n/usePack';
import type { PostAuthor } from '@/social/post/Post';
import { postStrings } from '@/social/post/postStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { GUTTER } from './cardStyles';

interface Props {
  title?: string;
  createByUser: PostAuthor | undefined;
  /**
   * Gates the unjoin button, since a member who does not follow the author has nothing to leave.
   */
  isFollowed: boolean;
  unHide: () => void;
  /**
   * The feed card answers this by calling its own `onHide`, or by dispatching `deletePost` when it
   * was given none.
   */
  onHidePost: () => void;
  onUnjoinProfile: () => void;
}

/** Stands in for a post that the member hid. */
export function HiddenPostItem({
  title,
  createByUser,
  isFollowed,
  unHide,
  onHidePost,
  onUnjoinProfile,
}: Props) {
  const strings = usePack(postStrings);
  const name = getName(createByUser);

  return (
    <View style={styles.panel}>
      <View style={styles.title}>
        <Icon name="eye-off" size={18} color={P.mute} />
        <Typography variant="strong" style={styles.grows}>
          {title ?? strings.postHidden}
        </Typography>
        <TextButton title={strings.undo} onPress={() => unHide()} />
      </View>
      <BrandButton small title={`${strings.seeFewerPost} ${name}`} onPress={() => onHidePost()} />
      {isFollowed && (
        <BrandButton small variant="ghost" title={`Unjoin ${name}`} onPress={() => onUnjoinProfile()} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    gap: 8,
    marginHorizontal: GUTTER,
    marginTop: 10,
    paddingHorizontal: 14,
    paddingTop: 4,
    paddingBottom: 14,
    borderRadius: 16,
    backgroundColor: P.surface,
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  grows: { flex: 1 },
});
