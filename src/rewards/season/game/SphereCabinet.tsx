/*
 * Lays out a stage's spheres in rows on the shelves of a cabinet and ties each of them to the
 * game. The cabinet itself follows only the stage number, while each `ShelvedSphere` reads its
 * phase, reveal and lock from the game's store. A tap goes straight to the game's `pick`, and its
 * result comes back through that store.
 */
import { useWindowDimensions } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import type { SeasonPalette } from '@/rewards/season/client/seasonPalettes';
import { seasonStrings } from '@/rewards/season/client/seasonStrings';
import { shelfRows } from '@/rewards/season/rules/shelfRows';
import { Gradient } from '@/ui/Gradient';
import { StyleSheet, View } from '@/ui/primitives';

import { type SeasonGame, type SeasonGameState, sphereKey } from './createSeasonGame';
import { Sphere } from './Sphere';
import type { SpherePhase } from './useSphereMotion';

const MOST_WIDTH = 460;
const SIDE = 16;
/**
 * Border and padding of the frame together. The style takes the border's 3 off for the padding, so
 * a change of `borderWidth` there has to change that 3 as well.
 */
const FRAME = 14;
/**
 * Taken off the cell's width; as the sphere is centred, half of it is left on either side.
 */
const GAP = 6;
const LARGEST_SPHERE = 92;

interface BoardProps {
  game: SeasonGame;
  pal: SeasonPalette;
}

/**
 * `waiting` is checked first because a sphere joins `opened` only once its answer is in. With
 * stage 1, `opened` [2, 3] and a reveal for `1:3` alone, sphere 3 is 'breaking' and sphere 2 is
 * 'open'.
 */
function phaseOf(state: SeasonGameState, index: number): SpherePhase {
  const { waiting, reveals, board } = state;
  if (waiting === index) return 'waiting';
  // A new day or season may have put new glass in a stage.
  if (!board.opened.includes(index)) return 'intact';
  // The game never removes a reveal, so a sphere broken during this visit stays 'breaking'. 'open'
  // is for those that were broken before it.
  return reveals[sphereKey(board.stage, index)] ? 'breaking' : 'open';
}

/** Follows its own piece of the game, so that a pick draws no other sphere anew. */
function ShelvedSphere({
  game: { state, pick },
  pal,
  index,
  width,
}: BoardProps & { index: number; width: number }) {
  const strings = usePack(seasonStrings);
  const phase = useStore(state, (now) => phaseOf(now, index));
  const reveal = useStore(state, ({ reveals, board }) => reveals[sphereKey(board.stage, index)]);
  // The lock holds for all spheres, not just the one on its way, as the game handles one pick at a
  // time. `pick` checks the lock itself but not `isFinished`, so a finished season relies on this.
  const isDisabled = useStore(state, (now) => now.isLocked || now.isFinished);
  const isMoving = phase === 'waiting' || phase === 'breaking';
  const hint = pal.sphere === 'ornament' ? strings.tapHintXmas : strings.tapHint;

  return (
    // Flying shards pass over the neighbours.
    <View style={[styles.cell, { width }, isMoving && styles.raised]}>
      <Sphere
        index={index}
        size={Math.min(width - GAP, LARGEST_SPHERE)}
        pal={pal}
        phase={phase}
        reveal={reveal}
        disabled={isDisabled}
        onPress={pick}
        accessibilityLabel={`${hint} ${index + 1}`}
      />
    </View>
  );
}

/**
 * The boards reach 4 past the cells on both sides; the shadow's own margin brings it back in line
 * with them.
 */
const Shelf = ({ pal }: { pal: SeasonPalette }) => (
  <View style={styles.shelf}>
    <View style={[styles.top, { backgroundColor: pal.woodTop, borderColor: pal.cabinetEdge }]} />
    <View style={[styles.front, { backgroundColor: pal.woodFront, borderColor: pal.cabinetEdge }]} />
    <View style={[styles.shadow, { backgroundColor: pal.woodDark }]} />
  </View>
);

/** The stage's spheres on their shelves. */
export function SphereCabinet({ game, pal, spheres }: BoardProps & { spheres: number }) {
  // Part of each sphere's key, so a new stage mounts new spheres instead of turning the broken
  // ones whole.
  const stage = useStore(game.state, ({ board }) => board.stage);
  const window = useWindowDimensions();
  const rows = shelfRows(spheres);
  // A window 390 wide leaves 390 - 2 * 30 = 330 for the cells; from 460 on it stays at 400.
  const innerWidth = Math.min(window.width, MOST_WIDTH) - 2 * (SIDE + FRAME);
  // The first row sets the width for all rows, so none may be longer; shorter ones are centred.
  // With 330 and four spheres a cell is 82.5 and its sphere 76.5; with three it is 110, and the
  // sphere stops at 92. The 1 avoids a division by undefined when there are no rows.
  const cellWidth = innerWidth / (rows[0]?.length ?? 1);

  return (
    <View style={styles.cabinet}>
      <View style={[styles.crown, { backgroundColor: pal.cabinetTop, borderColor: pal.cabinetEdge }]} />
      <Gradient
        colors={[pal.cabinetTop, pal.cabinetBottom]}
        style={[styles.frame, { borderColor: pal.cabinetEdge }]}
      >
        <View style={[styles.inside, { backgroundColor: pal.cabinetInner }]}>
          {rows.map((row, index) => (
            <View key={row[0]} style={index === 0 ? styles.firstRow : styles.row}>
              <View style={styles.spheres}>
                {row.map((sphere) => (
                  <ShelvedSphere
                    key={sphereKey(stage, sphere)}
                    game={game}
                    pal={pal}
                    index={sphere}
                    width={cellWidth}
                  />
                ))}
              </View>
              <Shelf pal={pal} />
            </View>
          ))}
        </View>
      </Gradient>
    </View>
  );
}

/**
 * `spheres` lies above the shelf, which is drawn after it, and `raised` lifts a moving cell above
 * the other cells in its row.
 */
const styles = StyleSheet.create({
  cabinet: { alignSelf: 'center', alignItems: 'center' },
  crown: {
    width: '56%',
    height: 20,
    marginBottom: -4,
    borderWidth: 3,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  frame: {
    padding: FRAME - 3,
    borderWidth: 3,
    borderTopLeftRadius: 22,
    borderTopRightRadius: 22,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
  },
  inside: { paddingBottom: 8, borderRadius: 10 },
  firstRow: { paddingTop: 6 },
  row: { paddingTop: 14 },
  spheres: { zIndex: 1, flexDirection: 'row', justifyContent: 'center', alignItems: 'flex-end' },
  cell: { alignItems: 'center' },
  raised: { zIndex: 2 },
  shelf: { marginHorizontal: -4 },
  top: {
    height: 8,
    borderWidth: 2,
    borderBottomWidth: 0,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
  },
  front: { height: 10, borderWidth: 2, borderBottomLeftRadius: 4, borderBottomRightRadius: 4 },
  shadow: { height: 5, marginHorizontal: 4, opacity: 0.45 },
});
