/*
 * Draws map tiles as SVG from functions that describe the terrain, the roads and the towns. A
 * request is checked, looked up among the kept pictures and drawn if it is not there. Tile numbers
 * are turned into world coordinates, where the whole map runs from 0 to 1 on both axes, so that
 * neighbouring tiles read the same terrain and fit together. `drawTile` then stacks areas, blocks,
 * roads and labels, with later parts covering earlier ones.
 */
import { meanBy, range } from 'es-toolkit';

import { refuse } from '../../kit/refuse.ts';
import { ext } from '../../kit/routes.ts';
import { CITIES } from '../../world/maps/places.ts';
import { blocksIn, outlineOf, type Road, roadsFrom } from '../../world/maps/roads.ts';
import { chance, heightAt, toMap, townAt, woodAt } from '../../world/maps/terrain.ts';

const SIZE = 256;
/** Into so many steps a tile's side is cut to draw a shore. */
const STEPS = 32;
/**
 * Tiles have to be whole numbers inside the grid of their zoom, and zoom 20 is the last one drawn.
 */
const DEEPEST = 20;
const MOST_KEPT = 2000;

const COLORS = {
  water: '#A9CFDE',
  land: '#F3EFE6',
  town: '#E6E1D8',
  wood: '#CBE0BC',
  park: '#BFDDAE',
  house: '#D9D1C4',
  edge: '#D3CABB',
  street: '#FFFFFF',
  main: '#FBE3A0',
  motorway: '#F2B66B',
  text: '#5B5348',
};

interface Tile {
  zoom: number;
  column: number;
  row: number;
}

type Point = readonly [x: number, y: number];
/**
 * Above 0 a point belongs to the area; at 0 or below it lies outside.
 */
type Field = (x: number, y: number, zoom: number) => number;

const round = (value: number) => Math.round(value * 10) / 10;
const pathOf = (points: readonly Point[]) =>
  `M${points.map(([x, y]) => `${round(x)} ${round(y)}`).join('L')}Z`;

/** The part of a cell where the field is above 0: its corners there, and the points where the shore crosses a side. */
function cutCell(corners: readonly (readonly [...Point, value: number])[]): Point[] {
  // Corners go round the cell in order, and the remainder leads from the last back to the first.
  // Where the sign changes along a side, the crossing is placed by proportion: values 2 and -1 on
  // a side of 8 pixels give a share of 2/3, so the shore lies 5.3 pixels from the first corner.
  // With two equal values the division has no usable result, but then both are on the same side
  // and it is not used.
  return corners.flatMap(([x, y, value], index) => {
    const [nextX, nextY, next] = corners[(index + 1) % corners.length] ?? [x, y, value];
    const share = value / (value - next);
    const shore: Point[] = value > 0 === next > 0 ? [] : [[x + (nextX - x) * share, y + (nextY - y) * share]];
    return value > 0 ? [[x, y] as const, ...shore] : shore;
  });
}

function areaOf({ zoom, column, row }: Tile, field: Field, color: string): string {
  const [side, step] = [2 ** zoom, SIZE / STEPS];
  // 32 steps need 33 corners a side. The last column is at the same world position as the first of
  // the next tile, so shores meet at the seam.
  const values = range(STEPS + 1).map((down) =>
    range(STEPS + 1).map((across) =>
      field((column + across / STEPS) / side, (row + down / STEPS) / side, zoom),
    ),
  );
  const corner = (across: number, down: number) =>
    [across * step, down * step, values[down]?.[across] ?? 0] as const;
  const cells = range(STEPS).flatMap((down) =>
    range(STEPS).map((across) =>
      cutCell([
        corner(across, down),
        corner(across + 1, down),
        corner(across + 1, down + 1),
        corner(across, down + 1),
      ]),
    ),
  );
  // Fewer than three points enclose no area.
  const shape = cells.filter(({ length }) => length > 2).map(pathOf);
  // The thin stroke in the fill's own colour covers the hairlines that would show between the
  // cells.
  return shape.length > 0
    ? `<path d="${shape.join('')}" fill="${color}" stroke="${color}" stroke-width=".6"/>`
    : '';
}

/**
 * A lower rank means a bigger road. Rank 13 at zoom 16 is 1.8 * 1.42 ** 4, about 7.3 pixels, and
 * no road is wider than 16.
 */
const widthOf = (rank: number, zoom: number) => Math.min(16, 1.8 * 1.42 ** (zoom - rank + 1));
const colorOf = (rank: number) => (rank < 9 ? COLORS.motorway : rank < 13 ? COLORS.main : COLORS.street);

function drawTile(tile: Tile): string {
  const { zoom, column, row } = tile;
  const side = 2 ** zoom;
  const place = ({ x, y }: { x: number; y: number }): Point => [
    (x * side - column) * SIZE,
    (y * side - row) * SIZE,
  ];
  const isTown = ({ x, y }: { x: number; y: number }) => townAt(x, y, 15) > 0;
  const isLand = ({ x, y }: { x: number; y: number }) => heightAt(x, y, 17) > 0;

  // Finer blocks come in with the zoom: zoom 12 uses level 13, zoom 13 jumps to 15, and from 15 on
  // the level stays at 17. Below zoom 6 there are no blocks, and so no roads either.
  const level = Math.min(17, zoom + (zoom > 12 ? 2 : 1));
  const blocks = zoom < 6 ? [] : blocksIn(level, { x: column / side, y: row / side, size: 1 / side });

  const drawnBlocks = (zoom < 14 ? [] : blocks).map((block) => {
    const outline = outlineOf(level, block);
    // One corner in the water or outside the town is enough to leave the block empty.
    if (!outline.every((point) => isTown(point) && isLand(point))) return '';
    // One number settles the use of a block: below 0.08 it is a park, from there to 0.85 a house
    // that appears from zoom 15 on, and above that it stays bare.
    const luck = chance(level, block.column, block.row, 12);
    if (luck < 0.08) return `<path d="${pathOf(outline.map(place))}" fill="${COLORS.park}"/>`;
    const middle = { x: meanBy(outline, ({ x }) => x), y: meanBy(outline, ({ y }) => y) };
    // Moving the corners 30% of the way to the middle leaves a gap between the house and the
    // streets.
    const inset = outline.map(({ x, y }) => ({ x: x + (middle.x - x) * 0.3, y: y + (middle.y - y) * 0.3 }));
    return zoom > 14 && luck < 0.85 ? `<path d="${pathOf(inset.map(place))}" fill="${COLORS.house}"/>` : '';
  });

  // Ranks below 10 cross open country at any zoom that has roads, ranks 10 and 11 from zoom 10 on,
  // and the rest need both ends in a town. The sort puts high ranks first, so that big roads are
  // painted over small ones.
  const roads = blocks
    .flatMap((block) => roadsFrom(level, block))
    .filter(
      ({ from, to, rank }) =>
        isLand(from) && isLand(to) && (rank < 10 || (rank < 12 && zoom > 9) || (isTown(from) && isTown(to))),
    )
    .toSorted((a, b) => b.rank - a.rank);
  // `pathOf` closes its shape with a Z, which the slice takes off because a road is an open line.
  const line = ({ from, to }: Road, color: string, width: number) =>
    `<path d="${pathOf([from, to].map(place)).slice(0, -1)}" stroke="${color}" stroke-width="${round(width)}"/>`;
  // All edges are drawn before the first surface. If they took turns, the edge of one road would
  // cut across another at a crossing. The extra 1.6 leaves 0.8 pixels on either side.
  const edges = roads.map((road) => line(road, COLORS.edge, widthOf(road.rank, zoom) + 1.6));
  const surfaces = roads.map((road) => line(road, colorOf(road.rank), widthOf(road.rank, zoom)));

  const names = (zoom < 16 ? [] : roads).map(({ from, to, rank, name }) => {
    const [[fromX, fromY], [toX, toY]] = [place(from), place(to)];
    const length = Math.hypot(toX - fromX, toY - fromY);
    // About 7 pixels are reckoned for a letter, so a name of ten letters needs a road longer than
    // 70. Chance then thins out the names that would fit.
    const isNamed =
      length > name.length * 7 && chance(level, Math.round(from.x * 2 ** level), rank, 13) < 0.4;
    if (!isNamed) return '';
    // `Math.atan` stays between -90 and 90 degrees, so a name is not upside down whichever way its
    // road runs. The 0.001 stands in for a width of 0 on an upright road.
    const slant = Math.atan((toY - fromY) / (toX - fromX || 0.001)) * (180 / Math.PI);
    const [x, y] = [round((fromX + toX) / 2), round((fromY + toY) / 2)];
    return `<text x="${x}" y="${y}" dy=".35em" font-size="10" transform="rotate(${round(slant)} ${x} ${y})">${name}</text>`;
  });
  const towns = (zoom < 4 || zoom > 13 ? [] : CITIES).map((city) => {
    const [x, y] = place(toMap(city));
    // A city just outside the tile is drawn too, from -128 to 384 pixels on both axes, because its
    // name may reach in. The neighbours then show the two halves of one label.
    const isNear = Math.abs(x - SIZE / 2) < SIZE && Math.abs(y - SIZE / 2) < SIZE;
    return isNear
      ? `<text x="${round(x)}" y="${round(y)}" font-size="14" font-weight="600">${city.city}</text>`
      : '';
  });

  // The water fills the tile and the land is laid on it. Taking the smaller of two fields keeps
  // woods and towns to the places where there is land as well.
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}" viewBox="0 0 ${SIZE} ${SIZE}">`,
    `<path d="M0 0H${SIZE}V${SIZE}H0Z" fill="${COLORS.water}"/>`,
    areaOf(tile, heightAt, COLORS.land),
    areaOf(tile, (...at) => Math.min(woodAt(...at), heightAt(...at)), COLORS.wood),
    zoom > 6 ? areaOf(tile, (...at) => Math.min(townAt(...at), heightAt(...at)), COLORS.town) : '',
    ...drawnBlocks,
    `<g fill="none" stroke-linecap="round">${edges.join('')}${surfaces.join('')}</g>`,
    `<g fill="${COLORS.text}" stroke="#FFF" stroke-width="3" paint-order="stroke" text-anchor="middle" font-family="sans-serif">`,
    ...names,
    ...towns,
    '</g></svg>',
  ].join('');
}

const drawn = new Map<string, string>();

// A browser and an image view go by the type, not by the ".png" that the address ends in.
ext('tiles').get(':zoom/:column/:file', ({ params }) => {
  const [zoom, column, row] = [params.zoom, params.column, params.file.replace('.png', '')].map(Number) as [
    number,
    number,
    number,
  ];
  // At zoom 3 the columns and rows run from 0 to 7.
  const isInside = [column, row].every((index) => Number.isInteger(index) && index >= 0 && index < 2 ** zoom);
  if (!Number.isInteger(zoom) || zoom < 0 || zoom > DEEPEST || !isInside) refuse(404, 'NO_SUCH_TILE');

  const key = `${zoom}/${column}/${row}`;
  const picture = drawn.get(key) ?? drawTile({ zoom, column, row });
  // At 2000 pictures the map is emptied as a whole, and the current one goes back in right after,
  // so it does not outgrow that number.
  if (drawn.size >= MOST_KEPT) drawn.clear();
  drawn.set(key, picture);
  return new Response(picture, {
    headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'public, max-age=86400' },
  });
});
