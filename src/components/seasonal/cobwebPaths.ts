/**
 * Computes a quarter of a web as two strings of path data, straight spokes and sagging threads.
 * Both use the same angles, so the threads meet the spokes at their knots.
 */
const SPOKE_DEGREES = [0, 14.5, 25.5, 43.5, 56.5, 75.5, 90];

function pointOn(degrees: number, distance: number) {
  const angle = (degrees * Math.PI) / 180;
  return { x: Math.cos(angle) * distance, y: Math.sin(angle) * distance };
}

/** The path data of a web whose hub is at the origin. `rings` are fractions of `size`, inner first. */
export function cobwebPaths(size: number, rings: readonly number[]) {
  const spokes = SPOKE_DEGREES.map((degrees, place) => {
    const isEdge = place === 0 || place === SPOKE_DEGREES.length - 1;
    // Inner spokes reach past the last ring by uneven amounts: place 1 adds 0.075 of the size,
    // place 3 adds 0.06.
    const overhang = isEdge ? 0 : 0.06 + 0.015 * (place % 3);
    const tip = pointOn(degrees, (Math.max(...rings) + overhang) * size);
    return `M0 0L${tip.x} ${tip.y}`;
  });

  const threads = rings.flatMap((radius, ring) => {
    const knots = SPOKE_DEGREES.map((degrees) => pointOn(degrees, radius * size));
    // Pulls the curve's control point towards the hub, to 0.88 of the midpoint on the first ring
    // and 0.868 on the second.
    const afterSag = 1 - (0.12 + 0.012 * ring);
    return knots.map(({ x, y }, place) => {
      const from = knots[place - 1];
      // The first knot opens a new stroke, so that rings are not joined to one another.
      if (!from) return `M${x} ${y}`;
      return `Q${((from.x + x) / 2) * afterSag} ${((from.y + y) / 2) * afterSag} ${x} ${y}`;
    });
  });

  return { spokes: spokes.join(''), threads: threads.join('') };
}
