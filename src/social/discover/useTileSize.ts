import { useWindowDimensions } from 'react-native';

export const COLUMNS = 3;
const GUTTER = 16;
const GAP = 3;

/** The side padding of a list of tiles. Each tile brings the rest of the gutter as its margin. */
export const GRID_PADDING = GUTTER - GAP / 2;

/** The box of one tile of a three-column grid. */
export function useTileSize(heightPerWidth: number) {
  const width = Math.floor((useWindowDimensions().width - 2 * GUTTER - (COLUMNS - 1) * GAP) / COLUMNS);
  return { width, height: Math.round(width * heightPerWidth), margin: GAP / 2 };
}
