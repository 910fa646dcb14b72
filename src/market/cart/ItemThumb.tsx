/*
 * Shows a picture in a square frame, or an icon where there is no picture to draw. A video address
 * counts as no picture, since `UIImage` is given pictures only; `ItemMedia` is the one that plays
 * videos.
 */
import { isVideoUrl } from '@/market/product/productRules';
import { cs } from '@/ui/checkout/cs';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props {
  uri: string | undefined;
  /**
   * Side of the square. The icon inside keeps its 24 whatever this is.
   */
  size: number;
  /** Stands in for a missing picture and for a video. */
  icon?: IconName;
}

export function ItemThumb({ uri, size, icon = 'package' }: Props) {
  return (
    <View style={[cs.thumb, styles.frame, { width: size, height: size }]}>
      {uri && !isVideoUrl(uri) ? (
        <UIImage source={{ uri }} style={styles.picture} />
      ) : (
        <Icon name={icon} size={24} color={P.mute} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});
