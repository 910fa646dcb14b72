/*
 * Shows the cover and the profile photo with their edit buttons and runs an upload for each. Both
 * go through usePictureUpload, which gets a target size, an upload function and a callback for
 * success. The images themselves come from the current user, so a new picture appears once the
 * stored user changes. Only the photo reports back to the parent; a new cover just shows a toast.
 */
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useWithBust } from '@/core/upload/mediaBust';
import { usePack } from '@/i18n/usePack';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { EditBadge } from './EditBadge';
import { editProfileStrings } from './editProfileStrings';
import { ProfileAvatar } from './ProfileAvatar';
import { uploadCoverImage, uploadProfilePhoto } from './profilePictures';
import { usePictureUpload } from './usePictureUpload';

const PHOTO_SIZE = { width: 200, height: 200 };
/**
 * Also sets the shape of the cover on screen: 860 / 490 is about 1.76, so a width of 350 gives a
 * height of about 199.
 */
const COVER_SIZE = { width: 860, height: 490 };

export function PicturesEditor({ onPhotoChanged }: { onPhotoChanged: () => void }) {
  const strings = usePack(editProfileStrings);
  const user = useCurrentUser();
  const coverUrl = user?.photoCoverUrl;
  const avatarUrl = useWithBust(user?.avatarUrl);
  const cover = usePictureUpload(COVER_SIZE, uploadCoverImage, () => toast.show(strings.epCoverSaved));
  const photo = usePictureUpload(PHOTO_SIZE, uploadProfilePhoto, () => {
    onPhotoChanged();
    toast.show(strings.epPhotoSaved);
  });

  // Both cover badges share one isUploading, so picking a new cover and touching up the current
  // one cannot run at once. Touching up needs an existing picture, hence the check on coverUrl.
  return (
    <>
      <View>
        <UIImage source={{ uri: coverUrl }} standIn="picture" style={styles.cover} />
        <EditBadge
          label={strings.epChangeCover}
          isLoading={cover.isUploading}
          onPress={cover.pick}
          style={styles.coverBadge}
        />
        {coverUrl ? (
          <EditBadge
            icon="sliders"
            label={strings.epTouchUpCover}
            isLoading={cover.isUploading}
            onPress={() => cover.touchUp(coverUrl)}
            style={styles.touchUpBadge}
          />
        ) : null}
      </View>
      <ProfileAvatar
        image={avatarUrl}
        fullScreen
        isEdit
        isLoading={photo.isUploading}
        onPressEdit={photo.pick}
        style={styles.avatar}
      />
    </>
  );
}

/**
 * The upper badge sits at 54: 10 for the lower badge's offset, 34 for its height and 10 as a gap.
 * The negative margin pulls the avatar up over the cover.
 */
const styles = StyleSheet.create({
  cover: {
    width: '100%',
    aspectRatio: COVER_SIZE.width / COVER_SIZE.height,
    borderRadius: 16,
    backgroundColor: P.surfaceAlt,
  },
  coverBadge: { end: 10, bottom: 10 },
  touchUpBadge: { end: 10, bottom: 54 },
  avatar: { marginTop: -60, marginBottom: 16 },
});
