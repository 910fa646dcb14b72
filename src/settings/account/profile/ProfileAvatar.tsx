/*
 * Shows a round profile picture in a frame of the background colour, optionally with a badge for
 * changing it. The caller owns the upload: this component only passes on the loading state and the
 * press.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { Avatar } from '@/ui/images/Avatar';
import { UserAvatar } from '@/ui/images/UserAvatar';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { EditBadge } from './EditBadge';
import { editProfileStrings } from './editProfileStrings';

/**
 * With the frame's padding of 3 on each side, the whole is 104 + 6 = 110 across.
 */
const PICTURE_SIZE = 104;

interface Props {
  image?: string;
  /** A larger picture for the full-screen view. */
  imageHD?: string | null;
  /** A press on the picture opens it large. */
  fullScreen?: boolean;
  isEdit?: boolean;
  isLoading?: boolean;
  onPressEdit?: () => void;
  style?: StyleProp<ViewStyle>;
}

export function ProfileAvatar({
  image,
  imageHD,
  fullScreen,
  isEdit,
  isLoading = false,
  onPressEdit,
  style,
}: Props) {
  const strings = usePack(editProfileStrings);
  // imageHD is used only together with fullScreen; the plain Avatar ignores it. The badge
  // positions itself against this frame, so it has to stay inside it.
  return (
    <View style={[styles.frame, style]}>
      {fullScreen ? (
        <UserAvatar image={image} imageHD={imageHD} size={PICTURE_SIZE} />
      ) : (
        <Avatar uri={image} size={PICTURE_SIZE} />
      )}
      {isEdit && <EditBadge label={strings.epChangePhoto} isLoading={isLoading} onPress={onPressEdit} />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignSelf: 'center', padding: 3, borderRadius: 999, backgroundColor: P.bg },
});
