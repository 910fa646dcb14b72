/*
 * Draws a round picture in a ring with a name below. The ring is a gradient disc on which a
 * smaller disc in the background colour lies, and the picture lies on that. The caller decides
 * whether it is coloured, and the exported sizes let the neighbouring layouts line up with it.
 */
import { Gradient } from '@/ui/Gradient';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { isPink, RAINBOW } from '@/ui/theme/pride';

const STORY_RING_GRADIENT = ['#FEDA75', '#FA7E1E', '#D62976', '#962FBF', '#4F5BD5'] as const;
const GAP = 2;
export const RING_PICTURE_SIZE = 80;
/**
 * The picture and a GAP of 2 on each side make 84, which leaves 3 of the gradient visible all
 * round.
 */
export const RING_SIZE = RING_PICTURE_SIZE + 10;

interface Props {
  picture?: string;
  name: string;
  /**
   * When false, the gradient gets the same line colour twice and so looks flat.
   */
  coloured: boolean;
}

export function StoryRing({ picture, name, coloured }: Props) {
  const colours = isPink() ? RAINBOW : STORY_RING_GRADIENT;
  return (
    <>
      <Gradient
        colors={coloured ? colours : [P.line, P.line]}
        start={{ x: 0, y: 1 }}
        end={{ x: 1, y: 0 }}
        style={styles.ring}
      >
        <View style={styles.gap}>
          <Avatar uri={picture} size={RING_PICTURE_SIZE} />
        </View>
      </Gradient>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  ring: {
    width: RING_SIZE,
    height: RING_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RING_SIZE / 2,
  },
  gap: { padding: GAP, borderRadius: RING_SIZE / 2, backgroundColor: P.bg },
  name: {
    width: RING_PICTURE_SIZE + 4,
    alignSelf: 'center',
    marginTop: 4,
    fontFamily: fonts.PoppinsMedium,
    fontSize: 12,
    lineHeight: 18,
    textAlign: 'center',
    color: P.ink,
  },
});
