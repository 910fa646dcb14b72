/*
 * Draws the buttons along the bottom of the full-screen viewer, over a gradient that darkens
 * downwards so white icons stay readable. State and counts come in as props, and presses go out
 * through the handlers; the row keeps nothing itself. Repost, like and save act with the viewer
 * still open, while comment and share close it first and run after a delay.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { postStrings } from '@/social/post/postStrings';
import { ActionButton } from '@/social/post/reactions/ActionButton';
import { shortCount } from '@/social/post/shortCount';
import { Gradient } from '@/ui/Gradient';
import { StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** A sheet that opens while the viewer still fades would be lost behind it. */
const HAND_OFF_MS = 250;
/**
 * Used while the matching flag is set; otherwise the button is white. Comment and share have no
 * such state and stay white.
 */
const ACTIVE = { repost: '#00BA7C', like: '#FF2D55', save: '#FABE00' };

/** A button is drawn for each handler that is given. */
export interface ViewerActions {
  /**
   * Flags and counts only affect how a button looks. Passing likes without onLike draws no like
   * button.
   */
  liked?: boolean;
  likes?: number;
  comments?: number;
  reposts?: number;
  reposted?: boolean;
  saved?: boolean;
  onComment?: () => void;
  onRepost?: () => void;
  onLike?: () => void;
  onSave?: () => void;
  onShare?: () => void;
}

export function ViewerActionRow({
  liked,
  likes,
  comments,
  reposts,
  reposted,
  saved,
  onComment,
  onRepost,
  onLike,
  onSave,
  onShare,
  onClose,
}: ViewerActions & { onClose: () => void }) {
  const common = useStrings();
  const strings = usePack(postStrings);
  // Adds to the row's own 14 of bottom padding: an inset of 34 gives 48, and an inset of 0 leaves
  // 14.
  const { bottom } = useSafeAreaInsets();
  // With no handler at all, not even the gradient is drawn. The check comes after the hooks, which
  // have to run in the same order on each render.
  if (!(onComment ?? onRepost ?? onLike ?? onSave ?? onShare)) return null;

  function closeThen(action: () => void) {
    // Closing starts first and the action follows 250 ms later. The timer is not cleared on
    // unmount, so the action still runs when closing has removed this row.
    onClose();
    setTimeout(action, HAND_OFF_MS);
  }

  return (
    <Gradient
      colors={['rgba(0,0,0,0)', 'rgba(0,0,0,0.6)']}
      style={[styles.row, { paddingBottom: bottom + 14 }]}
    >
      {onComment && (
        <ActionButton
          icon="message-circle"
          label={common.comments}
          count={shortCount(comments)}
          color={P.white}
          onPress={() => closeThen(onComment)}
        />
      )}
      {onRepost && (
        <ActionButton
          icon="repeat"
          label={strings.repost}
          count={shortCount(reposts)}
          selected={reposted}
          color={reposted ? ACTIVE.repost : P.white}
          onPress={onRepost}
        />
      )}
      {onLike && (
        <ActionButton
          icon={{ type: 'Ionicons', name: liked ? 'heart' : 'heart-outline' }}
          label={strings.like}
          count={shortCount(likes)}
          selected={liked}
          color={liked ? ACTIVE.like : P.white}
          onPress={onLike}
        />
      )}
      {onSave && (
        <ActionButton
          icon={{ type: 'Ionicons', name: saved ? 'bookmark' : 'bookmark-outline' }}
          label={common.save}
          selected={saved}
          color={saved ? ACTIVE.save : P.white}
          onPress={onSave}
        />
      )}
      {onShare && (
        <ActionButton icon="send" label={common.share} color={P.white} onPress={() => closeThen(onShare)} />
      )}
    </Gradient>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly', paddingTop: 20 },
});
