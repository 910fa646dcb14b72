/*
 * Tells why a story stays closed, with a lock, a text that fits the refusal and a close button. A
 * private account also gets a link, which is left to the parent to act on.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { feedStrings } from '@/social/feed/feedStrings';
import type { StoryRefusal } from '@/social/stories/storiesApi';
import { IconButton } from '@/ui/buttons/IconButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * Keys into the feed's strings. A refusal added to `StoryRefusal` needs an entry here, or the
 * lookup below no longer type-checks.
 */
const TEXTS = {
  private: 'accountPrivate',
  blocked: 'youHaveBeenBlocked',
  reported: 'youReportedThisStory',
} as const;

interface Props {
  refusal: StoryRefusal;
  onClose: () => void;
  /**
   * Follows nobody by itself: `LinkedStory` closes the layer and opens the author's profile.
   */
  onFollow: () => void;
}

export function StoryNotice({ refusal, onClose, onFollow }: Props) {
  const common = useStrings();
  const strings = usePack(feedStrings);
  // The panel fills the whole screen, so the close button has to keep clear of the status bar: an
  // inset of 47 puts it at 55.
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.panel}>
      <IconButton
        icon="x"
        label={common.close}
        color={P.white}
        onPress={onClose}
        style={[styles.close, { top: top + 8 }]}
      />
      <View style={styles.lock}>
        <Icon name="lock" size={34} color={P.white} />
      </View>
      <Typography role="heading" variant="title" color="white" center>
        {strings[TEXTS[refusal]]}
      </Typography>
      {refusal === 'private' && (
        <TextButton role="link" title={strings.followThisAccount} color={P.yellow} onPress={onFollow} />
      )}
    </View>
  );
}

/**
 * The lock's radius is half its side of 80, which makes its border a circle.
 */
const styles = StyleSheet.create({
  panel: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  close: { position: 'absolute', end: 8 },
  lock: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 40,
    borderColor: P.white,
  },
});
