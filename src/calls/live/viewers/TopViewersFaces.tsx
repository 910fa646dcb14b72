import { StyleSheet, View } from '@/ui/primitives';

import type { LiveViewerInfo } from './LiveViewerInfo';
import { ViewerAvatar } from './ViewerAvatar';

const SHOWN = 3;

/** The first faces, each half under the one before. */
export function TopViewersFaces({ viewers }: { viewers: readonly LiveViewerInfo[] }) {
  return (
    <View aria-hidden style={styles.faces}>
      {viewers.slice(0, SHOWN).map((viewer, index) => (
        <View key={viewer.id} style={[{ zIndex: -index }, index > 0 && styles.next]}>
          <ViewerAvatar viewer={viewer} size={22} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // A ground of its own, or the lower faces would slip behind what is around them.
  faces: { flexDirection: 'row', zIndex: 0 },
  next: { marginStart: -8 },
});
