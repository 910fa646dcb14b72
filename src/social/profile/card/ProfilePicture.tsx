/*
 * Draws a member's round picture with a ring, and an overlay with a larger version above the name
 * and handle. Both versions get the same cleaned address and the same name, so they differ only in
 * size and ring. Pressing the small picture opens the overlay, and pressing the enlarged block
 * closes it again.
 */
import { useWindowDimensions } from 'react-native';

import { getName } from '@/core/format/names';
import { cleanProfileUrl } from '@/core/format/urls';
import type { Member } from '@/core/user/Member';
import { useStrings } from '@/i18n/useStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { Overlay } from '@/ui/overlays/Overlay';
import { useSheet } from '@/ui/overlays/useSheet';
import { ZOOM_TIMING, Zoom } from '@/ui/overlays/Zoom';
import { Pressable, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * Measured without the ring, which adds 3 on each side and makes the whole 98 across.
 */
const SIZE = 92;
const MAX_ZOOMED_SIZE = 360;
const RING = 3;
/**
 * The enlarged picture's ring lies on a backdrop that is a fixed dark colour too, so neither is
 * taken from `P`.
 */
const CREAM = '#F5F0E8';

/** Overlaps the cover above it, and opens large when tapped. */
export function ProfilePicture({ user }: { user: Member }) {
  const strings = useStrings();
  const zoom = useSheet();
  // Leaves 24 free on each side of a narrow window and stops growing at the maximum: a width of
  // 390 gives 342, and 800 gives 360. The ring is part of this size, so at 342 the picture inside
  // is 336.
  const zoomedSize = Math.min(useWindowDimensions().width - 48, MAX_ZOOMED_SIZE);
  const name = getName(user);
  const uri = cleanProfileUrl(user.avatarUrl);

  return (
    <>
      <Touchable
        accessibilityLabel={strings.viewPicture}
        onPress={zoom.open}
        style={[styles.ring, styles.picture]}
      >
        <InitialAvatar uri={uri} name={name} size={SIZE} />
      </Touchable>
      <Overlay
        {...zoom.props}
        timing={ZOOM_TIMING}
        align="center"
        backdropColor="rgba(8,8,8,0.92)"
        label={strings.viewPicture}
      >
        {(progress) => (
          <Zoom progress={progress}>
            <Pressable accessibilityLabel={strings.close} onPress={zoom.close} style={styles.zoomed}>
              <View style={[styles.ring, { borderColor: CREAM }]}>
                <InitialAvatar uri={uri} name={name} size={zoomedSize - 2 * RING} />
              </View>
              <Typography variant="title" color="white" center>
                {name}
              </Typography>
              <Typography variant="mono" color="yellow">
                @{user.username}
              </Typography>
            </Pressable>
          </Zoom>
        )}
      </Overlay>
    </>
  );
}

/**
 * The negative margin is half of `SIZE`, 46, and follows it when the size changes. The radius is
 * larger than half of any size used here, so the ring stays round at both sizes.
 */
const styles = StyleSheet.create({
  ring: { borderWidth: RING, borderRadius: 999 },
  picture: { marginTop: -SIZE / 2, borderColor: P.ink, backgroundColor: P.surface },
  zoomed: { gap: 8, alignItems: 'center' },
});
