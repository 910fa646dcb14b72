import { range } from 'es-toolkit';

import { chance } from './terrain.ts';

interface Point {
  x: number;
  y: number;
}

export interface Road {
  from: Point;
  to: Point;
  /** The level of the coarsest road that it is a part of: the lower, the bigger the road. */
  rank: number;
  name: string;
}

/** The motorways' level. Each level below halves the blocks. */
const FIRST = 7;

const NAMES =
  'Acacia Alder Bridge Canal Chapel Elm Fountain Garden Harbour Linden Mill Orchard River Station'.split(' ');
const KINDS = ['Street', 'Street', 'Road', 'Lane', 'Avenue'];

const between = (a: Point, b: Point): Point => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 });

const MOST_KEPT = 100_000;
const known = new Map<string, Point>();

/** Where two roads of a level cross. Halving a block keeps the roads round it where they are. */
function crossing(level: number, column: number, row: number): Point {
  const key = `${level}/${column}/${row}`;
  const point = known.get(key) ?? findCrossing(level, column, row);
  if (known.size >= MOST_KEPT) known.clear();
  known.set(key, point);
  return point;
}

function findCrossing(level: number, column: number, row: number): Point {
  const size = 1 / 2 ** level;
  const shift = (salt: number) => (chance(level, column, row, salt) - 0.5) * size;
  if (level === FIRST) return { x: column * size + shift(4) * 0.7, y: row * size + shift(5) * 0.7 };

  const [isOddColumn, isOddRow] = [column % 2 !== 0, row % 2 !== 0];
  const above = (right: number, down: number) =>
    crossing(level - 1, Math.floor(column / 2) + right, Math.floor(row / 2) + down);
  if (!isOddColumn && !isOddRow) return above(0, 0);
  const middle =
    isOddColumn && isOddRow
      ? between(between(above(0, 0), above(1, 1)), between(above(1, 0), above(0, 1)))
      : between(above(0, 0), above(isOddColumn ? 1 : 0, isOddRow ? 1 : 0));
  return { x: middle.x + shift(6) * 0.45, y: middle.y + shift(7) * 0.45 };
}

interface Block {
  column: number;
  row: number;
}

export const outlineOf = (level: number, { column, row }: Block) => [
  crossing(level, column, row),
  crossing(level, column + 1, row),
  crossing(level, column + 1, row + 1),
  crossing(level, column, row + 1),
];

/** The blocks of a level that touch a square of the map, and those round it. */
export function blocksIn(level: number, { x, y, size }: Point & { size: number }): Block[] {
  const isNear = (at: number) => (block: Block) => {
    const outline = outlineOf(at, block);
    const margin = 0.5 / 2 ** at;
    const reaches = (values: number[], start: number) =>
      Math.max(...values) + margin > start && Math.min(...values) - margin < start + size;
    return (
      reaches(
        outline.map((corner) => corner.x),
        x,
      ) &&
      reaches(
        outline.map((corner) => corner.y),
        y,
      )
    );
  };
  const side = 2 ** Math.min(level, FIRST);
  const along = (start: number) => range(Math.floor(start * side) - 1, Math.ceil((start + size) * side) + 1);
  let blocks = along(x).flatMap((column) => along(y).map((row) => ({ column, row })));
  for (let at = FIRST; at < level; at += 1) {
    blocks = blocks
      .filter(isNear(at))
      .flatMap(({ column, row }) =>
        [0, 1].flatMap((right) =>
          [0, 1].map((down) => ({ column: column * 2 + right, row: row * 2 + down })),
        ),
      );
  }
  return blocks.filter(isNear(level));
}

function rankOf(level: number, line: number): number {
  let rank = level;
  for (let rest = line; rank > FIRST && rest % 2 === 0; rest /= 2) rank -= 1;
  return rank;
}

function nameOf(rank: number, line: number, salt: number): string {
  const pick = (list: string[], more: number) =>
    list[Math.floor(chance(20, line, rank, salt + more) * list.length * 0.999)];
  return `${pick(NAMES, 0)} ${pick(KINDS, 1)}`;
}

/** The pieces of road that leave a crossing to the right and downwards. Some small ones are left out. */
export function roadsFrom(level: number, { column, row }: Block): Road[] {
  const from = crossing(level, column, row);
  return [
    { to: crossing(level, column + 1, row), line: row, salt: 8 },
    { to: crossing(level, column, row + 1), line: column, salt: 10 },
  ].flatMap(({ to, line, salt }) => {
    const rank = rankOf(level, line);
    const isLeftOut = rank > 13 && chance(level, column, row, salt) < 0.16;
    return isLeftOut ? [] : [{ from, to, rank, name: nameOf(rank, line, salt) }];
  });
}
