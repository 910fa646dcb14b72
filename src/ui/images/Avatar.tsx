import type { StyleProp, ViewStyle } from 'react-native';

import type { StandInKind } from './StandInPicture';
import { UIImage } from './UIImage';

interface Props {
  uri?: string | null;
  size?: number;
  standIn?: StandInKind;
  style?: StyleProp<ViewStyle>;
}

/** A round picture that takes no taps itself. */
export function Avatar({ uri, size = 44, standIn, style }: Props) {
  return (
    <UIImage
      source={{ uri }}
      standIn={standIn}
      style={[{ width: size, height: size, borderRadius: size / 2 }, style]}
    />
  );
}
