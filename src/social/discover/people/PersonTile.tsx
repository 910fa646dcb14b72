/*
 * Makes photo and caption one button, which screen readers announce by the caption. A member
 * without a photo address, or with an empty one, gets the default picture for their id, so the
 * same person looks the same wherever that picture is used.
 */
import { cleanProfileUrl } from '@/core/format/urls';
import type { User } from '@/core/user/User';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { DefaultAvatar } from './DefaultAvatar';

interface Props {
  person: Pick<User, 'id' | 'avatarUrl'>;
  caption: string;
  size: number;
  onPress: () => void;
}

/** A member's square photo over a line of text. */
export function PersonTile({ person: { id, avatarUrl }, caption, size, onPress }: Props) {
  // The box around the picture sets the height and clips the corners. That is why the photo can
  // simply fill it and the default picture is asked for in its square form.
  return (
    <Touchable accessibilityLabel={caption} pressedOpacity={0.85} onPress={onPress} style={{ width: size }}>
      <View style={[styles.photo, { height: size }]}>
        {avatarUrl ? (
          <UIImage source={{ uri: cleanProfileUrl(avatarUrl) }} style={StyleSheet.absoluteFill} />
        ) : (
          <DefaultAvatar seed={id} size={size} square />
        )}
      </View>
      <Typography variant="caption" color="ink" center numberOfLines={1} style={styles.caption}>
        {caption}
      </Typography>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  photo: { overflow: 'hidden', borderRadius: 12 },
  caption: { paddingVertical: 5 },
});
