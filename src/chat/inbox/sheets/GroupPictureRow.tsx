import { inboxStrings } from '@/chat/inbox/inboxStrings';
import { usePack } from '@/i18n/usePack';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

interface Props {
  picture: string;
  isUploading: boolean;
  onPress: () => void;
}

export function GroupPictureRow({ picture, isUploading, onPress }: Props) {
  const texts = usePack(inboxStrings);
  const slot = (
    <View style={styles.slot}>
      {picture ? (
        <UIImage source={{ uri: picture }} style={StyleSheet.absoluteFill} />
      ) : (
        <Icon name="camera" size={24} color={P.mute} />
      )}
      {isUploading && (
        <ActivityIndicator color={P.white} style={[StyleSheet.absoluteFill, styles.uploading]} />
      )}
    </View>
  );
  return (
    <ListRow
      title={texts.profile_picture}
      subtitle={texts.content_profile}
      leading={slot}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  slot: {
    width: 64,
    height: 64,
    borderRadius: 18,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.surfaceAlt,
  },
  uploading: { backgroundColor: P.backdrop },
});
