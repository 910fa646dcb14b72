/*
 * Draws the member's picture as a button for choosing a photo, with a camera badge in the corner
 * or, during an upload, a dimming veil with a spinner. The caller owns the picked file and the
 * upload state; one hint text serves as both caption and accessibility label.
 */
import type { User } from '@/core/user/User';
import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { withAlpha } from '@/ui/theme/rgb';

import { completeProfileStrings } from './completeProfileStrings';

const SIZE = 120;

interface Props {
  user: User | null;
  name: string;
  /**
   * Takes precedence over the stored avatarUrl, so the choice is visible without waiting for the
   * member record.
   */
  pickedUri?: string;
  isUploading: boolean;
  onPress: () => void;
}

export function AvatarButton({ user, name, pickedUri, isUploading, onPress }: Props) {
  const strings = usePack(completeProfileStrings);
  // Judged by the stored file key, so a picked photo alone does not change the wording.
  const invitation = user?.avatarFileKey ? strings.entryTapToChange : strings.entryTapAddPhoto;
  const hint = isUploading ? strings.entryUploading : invitation;

  return (
    <Touchable
      accessibilityLabel={hint}
      disabled={isUploading}
      onPress={() => onPress()}
      style={styles.button}
    >
      <View>
        <InitialAvatar uri={pickedUri ?? user?.avatarUrl} name={name} size={SIZE} />
        <View style={[styles.centred, isUploading ? styles.veil : styles.badge]}>
          {isUploading ? (
            <ActivityIndicator aria-hidden color={P.white} />
          ) : (
            <Icon name="camera" size={16} color={P.onRed} />
          )}
        </View>
      </View>
      <Typography variant="eyebrow">{hint}</Typography>
    </Touchable>
  );
}

/**
 * The veil and the badge share the bottom end corner: at 120 the veil covers the whole picture,
 * and a radius of 60 makes it a circle, while the badge at 38 leaves the picture visible.
 */
const styles = StyleSheet.create({
  button: { alignSelf: 'center', alignItems: 'center', gap: 10, marginBottom: 20 },
  centred: { position: 'absolute', end: 0, bottom: 0, alignItems: 'center', justifyContent: 'center' },
  veil: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, backgroundColor: withAlpha(P.black, 0.45) },
  badge: {
    width: 38,
    height: 38,
    borderWidth: 3,
    borderColor: P.bg,
    borderRadius: 19,
    backgroundColor: P.red,
  },
});
