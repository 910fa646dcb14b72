/*
 * Draws the picture box of a store form: a dashed, pressable area that shows the picture, or an
 * upload badge while there is none. Each press asks the owner to open the picker, and a new choice
 * comes back through the props, since the component keeps no state. Under the box the same picture
 * goes to Storeimageview, followed by the notes that the owner hands in. The shape is exported as
 * a pair of numbers, and the box divides them to get its own aspect ratio.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { hp, moderateScale } from '@/ui/theme/scaling';

import { Storeimageview } from './Storeimageview';

/** The picture's width and height. Android crops by whole numbers only. */
export const STORE_PICTURE_SHAPE: [width: number, height: number] = [5, 2];

interface Props {
  /** For those who listen. Sighted members read it above. */
  label: string;
  /** Lies over a picked picture. */
  clickHereLabelText: string;
  selectedImage?: { uri: string };
  /** The store being edited, whose picture shows until another is picked. */
  storeDataPrev?: { avatar?: string };
  /**
   * Each text is also the React key of its row, so no two may be equal.
   */
  disclaimers: readonly string[];
  openImagePicker: () => void;
}

export function ZibboSellerMediaInputComponent({
  label,
  clickHereLabelText,
  selectedImage,
  storeDataPrev,
  disclaimers,
  openImagePicker,
}: Props) {
  // A fresh pick wins over the stored avatar; with neither, the badge shows and Storeimageview is
  // left out. The band hangs on `selectedImage` alone, so a stored avatar appears without the text
  // across it.
  const picture = selectedImage?.uri ?? storeDataPrev?.avatar;
  return (
    <View>
      <Touchable accessibilityLabel={label} onPress={() => openImagePicker()} style={styles.box}>
        {picture ? (
          <UIImage source={{ uri: picture }} standIn="picture" style={StyleSheet.absoluteFill} />
        ) : (
          <View style={styles.badge}>
            <Icon name="upload-cloud" size={26} color={P.white} />
          </View>
        )}
        {selectedImage && (
          <View style={styles.band}>
            <Text style={styles.bandText}>{clickHereLabelText}</Text>
          </View>
        )}
      </Touchable>
      {picture && <Storeimageview image={picture} />}
      {disclaimers.map((text) => (
        <View key={text} style={styles.disclaimer}>
          <Icon name="alert-circle" size={14} color={P.mute} />
          <Text style={styles.disclaimerText}>{text}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * A ratio of 5 / 2 = 2.5 makes a box that is 350 wide 140 high. `overflow: 'hidden'` cuts the
 * picture and the band, which both lie at the edges, to the rounded corners.
 */
const styles = StyleSheet.create({
  box: {
    aspectRatio: STORE_PICTURE_SHAPE[0] / STORE_PICTURE_SHAPE[1],
    minHeight: moderateScale(110),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: P.mute,
    borderRadius: 14,
    backgroundColor: P.surface,
    overflow: 'hidden',
  },
  badge: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: '#1A73E8',
  },
  band: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    height: hp(5),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.inkBg,
  },
  bandText: { fontFamily: fonts.Mono, fontSize: 11, textTransform: 'uppercase', color: P.yellow },
  disclaimer: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 8 },
  disclaimerText: { flex: 1, fontSize: 12, color: P.mute },
});
