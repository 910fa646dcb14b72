/*
 * Offers two press targets: the ring opens the member's loaded stories, and the badge goes to the
 * screen for a new one. The `myStories` store decides whether the ring is coloured and can be
 * pressed. Both screens are handed `getMyStory`, through which they can have that store loaded
 * again.
 */
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { storyStrings } from '@/social/stories/storyStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { RING_SIZE, StoryRing } from './StoryRing';
import { getMyStory, myStories } from './storyRings';

/** The member's own ring, with the badge that starts a story. */
export function AddStoryItem() {
  const strings = usePack(storyStrings);
  const me = useCurrentUser();
  const data = useStore(myStories);
  // Without stories the ring is grey and disabled, but the badge lies outside its Touchable and
  // keeps working.
  const hasStories = data.length > 0;

  return (
    <View style={styles.item}>
      <Touchable
        accessibilityLabel={strings.yourStory}
        disabled={!hasStories}
        onPress={() => navigate(screens.Yourstory, { data, onRefreshMyStory: getMyStory })}
      >
        <StoryRing
          picture={me?.avatarThumbnailUrl ?? me?.avatarUrl}
          name={strings.new}
          coloured={hasStories}
        />
      </Touchable>
      <Touchable
        accessibilityLabel={strings.addStory}
        hitSlop={9}
        onPress={() => navigate(screens.createStory, { onRefreshMyStory: getMyStory })}
        style={styles.badge}
      >
        <Icon name="plus" size={18} color={P.white} />
      </Touchable>
    </View>
  );
}

/**
 * RING_SIZE is 90, so the badge starts at 64 and its 26 end level with the ring's lower edge. The
 * `hitSlop` of 9 on each side widens its touch area to 44.
 */
const styles = StyleSheet.create({
  item: { marginEnd: 10 },
  badge: {
    position: 'absolute',
    top: RING_SIZE - 26,
    end: 0,
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 13,
    borderColor: P.bg,
    backgroundColor: '#DC001E',
  },
});
