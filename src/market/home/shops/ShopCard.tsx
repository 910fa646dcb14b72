import type { StyleProp, ViewStyle } from 'react-native';

import { push } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

export interface ShopCardItem {
  storeId: string;
  store: { id: string; name: string; images: { url: string }[] };
}

interface Props {
  item: ShopCardItem;
  style?: StyleProp<ViewStyle>;
  disable?: boolean;
}

/** A store's picture and name. @provisional It takes its width from `style`. */
export function ShopCard({ item: { storeId, store }, style, disable }: Props) {
  return (
    <Touchable
      disabled={disable}
      onPress={() => push(screens.classicHair, { storeId })}
      style={[styles.card, style]}
    >
      <UIImage source={{ uri: store.images[0]?.url }} standIn="picture" style={styles.picture} />
      <Typography variant="strong" numberOfLines={1} style={styles.name}>
        {store.name}
      </Typography>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 16,
    backgroundColor: P.surface,
    overflow: 'hidden',
  },
  picture: { width: '100%', aspectRatio: 1 },
  name: { padding: 10 },
});
