/*
 * Fills the screen with the feed of one scope and lays the header over it. It holds the state that
 * a single feed can't keep: the chosen scope, the hidden posts and whether the controls are
 * cleared away. ScopeFeed reports back through onClear and onHidden, and while cleared a single
 * button stands in for the header and brings it back.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { CastControls } from '@/media/video/player/CastControls';
import { videoStrings } from '@/media/video/videoStrings';
import type { Post } from '@/social/post/Post';
import { IconButton } from '@/ui/buttons/IconButton';
import { Gradient } from '@/ui/Gradient';
import { StatusBar, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { FeedScope } from './fetchVideoPage';
import { ScopeFeed } from './ScopeFeed';
import { ScopeTabs } from './ScopeTabs';

interface Props {
  /** The posts that the feed starts with. */
  leading: readonly Post[];
  tappedUrl?: string;
  bottomInset: number;
  onBack?: () => void;
}

export function VideoFeedPage({ leading, tappedUrl, bottomInset, onBack }: Props) {
  const common = useStrings();
  const strings = usePack(videoStrings);
  const { top } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const [scope, setScope] = useState<FeedScope>('for-you');
  // Kept here because the key on ScopeFeed mounts a new feed at each change of scope: a post
  // hidden under one tab stays hidden under the other. Each addition copies the Set, since React
  // skips an update to the same object.
  const [hiddenPostIds, setHiddenPostIds] = useState<ReadonlySet<string>>(new Set());
  const [isCleared, setCleared] = useState(false);

  // The leading posts go to for-you alone. The status bar is tied to focus, or it would stay light
  // under another screen.
  return (
    <View style={styles.page}>
      {isFocused && <StatusBar barStyle="light-content" />}
      <ScopeFeed
        key={scope}
        scope={scope}
        leading={scope === 'for-you' ? leading : []}
        tappedUrl={tappedUrl}
        hiddenPostIds={hiddenPostIds}
        isCleared={isCleared}
        bottomInset={bottomInset}
        onClear={() => setCleared(true)}
        onHidden={(postId) => setHiddenPostIds((ids) => new Set(ids).add(postId))}
      />
      {isCleared ? (
        <IconButton
          icon="minimize"
          label={strings.vfxClearHint}
          variant="overMedia"
          onPress={() => setCleared(false)}
          style={[styles.restore, { top: top + 8 }]}
        />
      ) : (
        <>
          <Gradient
            colors={['rgba(0,0,0,0.5)', 'transparent']}
            style={[styles.shade, { height: top + 96 }]}
          />
          <View style={[styles.header, { top: top + 8 }]}>
            <View style={styles.corner}>
              {onBack && (
                <IconButton
                  icon="chevron-left"
                  label={common.back}
                  size={28}
                  color={P.white}
                  onPress={onBack}
                />
              )}
            </View>
            <ScopeTabs value={scope} onChange={setScope} />
            <CastControls style={styles.corner} />
          </View>
        </>
      )}
    </View>
  );
}

/**
 * Both corners are 44 wide, and the first is drawn without a back button too, which keeps the tabs
 * centred. With a top inset of 47 the header starts at 55, its tabs of 44 end at 99 and the shade
 * ends at 143. Below the inset that makes 8 + 44 = 52, the TABS_HEIGHT of ScopeFeed.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: P.black },
  shade: { position: 'absolute', top: 0, width: '100%', pointerEvents: 'none' },
  header: {
    position: 'absolute',
    start: 8,
    end: 8,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  corner: { width: 44 },
  restore: { position: 'absolute', end: 8 },
});
