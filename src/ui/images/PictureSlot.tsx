import { isValidElement, type ReactElement } from 'react';
import type { ImageSourcePropType, ImageStyle, StyleProp, ViewStyle } from 'react-native';

import { Image, StyleSheet, View } from '@/ui/primitives';

/** A bundled picture, or an element such as an `Icon`. */
export type Picture = ImageSourcePropType | ReactElement;

interface Props {
  picture?: Picture;
  style?: StyleProp<ViewStyle>;
  pictureStyle?: StyleProp<ImageStyle>;
}

/** The square at the side of a field or a button, with a small picture in its middle. */
export function PictureSlot({ picture, style, pictureStyle }: Props) {
  return (
    <View style={[styles.slot, style]}>
      {picture &&
        (isElement(picture) ? (
          picture
        ) : (
          <Image source={picture} resizeMode="contain" style={[styles.picture, pictureStyle]} />
        ))}
    </View>
  );
}

const isElement = (picture: Picture): picture is ReactElement => isValidElement(picture);

const styles = StyleSheet.create({
  slot: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 24, height: 24 },
});
