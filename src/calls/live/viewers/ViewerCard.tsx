/*
 * Shows one picked viewer with the actions open to the member: the profile for everybody,
 * following for anyone but themselves, and muting and removing for a host. The actions come from
 * the sheet's hook through the props, and each is wrapped in its own submit state, so a running
 * mute does not block the removal.
 */
import { liveStrings } from '@/calls/live/liveStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { showAlert } from '@/platform/alert';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { FollowViewerButton } from './FollowViewerButton';
import type { LiveViewerInfo } from './LiveViewerInfo';
import type { ViewerActions } from './useViewers';
import { ViewerIdentity } from './ViewerIdentity';

interface Props extends ViewerActions {
  viewer: LiveViewerInfo;
  isHost: boolean;
  onProfile: () => void;
  onClose: () => void;
}

/** One viewer, and what the member can do about them. */
export function ViewerCard({ viewer, isHost, onProfile, onClose, ...actions }: Props) {
  const strings = usePack(liveStrings);
  const { close } = useStrings();
  // Shared by muting and removing, so both failures show the same alert.
  const report = () => showAlert({ title: strings.liveViewerError });
  const muting = useSubmit(() => actions.mute(viewer), report);
  // The card closes only when the kick resolves to something truthy. If it resolves falsy or
  // rejects, the viewer stays on screen and the host can try again.
  const removing = useSubmit(async () => (await actions.kick(viewer)) && onClose(), report);
  // Read from the viewer on each render, so the mute button changes its wording once the list
  // brings a new record.
  const { isMe, muted } = viewer;
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <ViewerIdentity viewer={viewer} isHost={isHost} large />
        <IconButton icon="x" label={close} color={P.mute} onPress={onClose} />
      </View>
      <View style={styles.actions}>
        <BrandButton small variant="ghost" title={strings.liveProfile} onPress={onProfile} />
        {!isMe && <FollowViewerButton viewer={viewer} follow={actions.follow} />}
        {isHost && !isMe && (
          <>
            <BrandButton
              small
              variant="ghost"
              title={muted ? strings.liveUnmute : strings.liveMute}
              loading={muting.busy}
              onPress={() => muting.submit()}
            />
            <BrandButton
              small
              variant="danger"
              title={strings.liveKick}
              disabled={removing.busy}
              onPress={() => removing.submit()}
            />
          </>
        )}
      </View>
    </View>
  );
}

/**
 * The actions wrap onto a second line, as a host can have four buttons side by side.
 */
const styles = StyleSheet.create({
  card: { gap: 12, padding: 12, borderRadius: 16, backgroundColor: P.surfaceAlt },
  head: { flexDirection: 'row', alignItems: 'flex-start' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
