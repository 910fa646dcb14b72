/*
 * Draws a store's logo as a square of the wanted size, or a letter tile of the same size and
 * corners when there is no avatar.
 */
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/** Without a logo, the store's initial on a yellow tile. */
export function StoreLogo({
  store: { name, avatar },
  size,
}: {
  store: { name: string; avatar?: string };
  size: number;
}) {
  const square = [styles.logo, { width: size, height: size }];
  if (avatar) return <UIImage source={{ uri: avatar }} style={square} />;
  // Destructuring a string takes its first whole character, so an emoji is not split in half, and
  // an empty name gives '?'. The tile is hidden from screen readers, which would otherwise read
  // out a lone letter.
  const [initial = '?'] = name;
  return (
    <View aria-hidden style={[square, styles.letter]}>
      <Typography variant="title" color="onYellow">
        {initial}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  logo: { borderRadius: 12 },
  letter: { alignItems: 'center', justifyContent: 'center', backgroundColor: P.yellow },
});
