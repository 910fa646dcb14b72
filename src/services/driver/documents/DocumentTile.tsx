import { usePack } from '@/i18n/usePack';
import type { FormFile } from '@/platform/transfer';
import type { PhotoSource } from '@/services/kit/pickPhotos';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { documentTileStrings } from './documentTileStrings';

interface Props {
  icon: IconName;
  label: string;
  hint?: string;
  /** Picked in this visit. */
  photo?: FormFile;
  /** The server has one already. */
  isOnFile: boolean;
  /** Why that one was refused. */
  refusal?: string;
  /** For what must be taken now, in place of the camera and the gallery. */
  cameraOnly?: string;
  onPick: (source: PhotoSource) => void;
  /** For a document that may be left out. */
  onRemove?: () => void;
}

/** One document of an application, with the photo of it. */
export function DocumentTile({
  icon,
  label,
  hint,
  photo,
  isOnFile,
  refusal,
  cameraOnly,
  onPick,
  onRemove,
}: Props) {
  const strings = usePack(documentTileStrings);
  const isRefused = refusal !== undefined && !photo;
  const note = photo ? hint : (refusal ?? (isOnFile ? strings.alreadySent : hint));

  return (
    <View
      role="group"
      aria-label={label}
      style={[styles.tile, (photo || isOnFile) && styles.present, isRefused && styles.refused]}
    >
      {photo ? (
        <View>
          <UIImage source={{ uri: photo.uri }} style={styles.photo} />
          {onRemove && (
            <IconButton
              icon="x"
              variant="overMedia"
              label={`${strings.remove}: ${label}`}
              onPress={onRemove}
              style={styles.remove}
            />
          )}
        </View>
      ) : (
        <View style={styles.symbol}>
          <Icon name={isOnFile ? 'check-circle' : icon} size={26} color={isOnFile ? P.redText : P.mute} />
        </View>
      )}
      <Typography variant="strong">{label}</Typography>
      {note ? (
        <Typography variant="caption" color={isRefused ? 'redText' : 'mute'} numberOfLines={3}>
          {note}
        </Typography>
      ) : null}
      <View style={styles.buttons}>
        <BrandButton
          small
          variant="secondary"
          title={cameraOnly ?? strings.camera}
          accessibilityLabel={`${cameraOnly ?? strings.camera}: ${label}`}
          onPress={() => onPick('camera')}
        />
        {!cameraOnly && (
          <BrandButton
            small
            variant="ghost"
            title={strings.gallery}
            accessibilityLabel={`${strings.gallery}: ${label}`}
            onPress={() => onPick('gallery')}
          />
        )}
      </View>
    </View>
  );
}

/** With and without a photo, so that the other tiles stay under the finger when one arrives. */
const PICTURE_HEIGHT = 80;

const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    // On the narrowest phone they stand one above the other, in place of breaking the words of their buttons.
    flexBasis: 150,
    gap: 4,
    padding: 10,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: P.line,
    borderRadius: 16,
    backgroundColor: P.surface,
  },
  present: { borderStyle: 'solid', borderColor: P.edge },
  refused: { borderColor: P.red },
  photo: { width: '100%', height: PICTURE_HEIGHT, borderRadius: 10 },
  remove: { position: 'absolute', top: 4, end: 4 },
  symbol: { height: PICTURE_HEIGHT, justifyContent: 'center' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 'auto' },
});
