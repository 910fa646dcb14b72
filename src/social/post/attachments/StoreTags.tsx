/*
 * Lists the stores tagged in a post as a row of chips that scrolls sideways; a press opens the
 * store by its id. The ids also serve as React keys, so they must be unique within a post.
 */
import { StoreLogo } from '@/maps/places/StoreLogo';
import { openStore } from '@/navigation/openStore';
import { cardStyles, GUTTER } from '@/social/post/card/cardStyles';
import type { Post } from '@/social/post/Post';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { ScrollView, StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

export function StoreTags({ stores }: { stores: Post['taggedStores'] }) {
  // Without this an empty row would still take up its vertical padding.
  if (stores.length === 0) return null;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {stores.map(({ id, name, image }) => (
        <Touchable key={id} role="link" hitSlop={6} onPress={() => openStore(id)} style={styles.chip}>
          <StoreLogo uri={image} size={22} />
          <Typography variant="caption" color="ink" numberOfLines={1} style={cardStyles.shrinks}>
            {name}
          </Typography>
          <Icon name="chevron-right" size={14} color={P.mute} />
        </Touchable>
      ))}
    </ScrollView>
  );
}

/**
 * The padding lies inside the scrolled content, so chips can slide right up to the row's edge. A
 * long name is cut, as a chip stops at 220.
 */
const styles = StyleSheet.create({
  row: { gap: 8, paddingHorizontal: GUTTER, paddingVertical: 6 },
  chip: {
    height: 32,
    maxWidth: 220,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 6,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: P.line,
    backgroundColor: P.surface,
  },
});
