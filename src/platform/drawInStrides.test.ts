/*
 * Scrolls FlashList's own layout manager and row tracker, without rendering, after the import of
 * drawInStrides has patched the tracker's prototype. Each truthy return of updateScrollOffset
 * counts as a draw, while the tracked rows must keep covering the screen.
 */
import { RVEngagedIndicesTrackerImpl } from '@shopify/flash-list/dist/recyclerview/helpers/EngagedIndicesTracker';
import { RVLinearLayoutManagerImpl } from '@shopify/flash-list/dist/recyclerview/layout-managers/LinearLayoutManager';
import { range } from 'es-toolkit';

import './drawInStrides';

const HEIGHT = 50;
const SCREEN = { width: 400, height: 800 };

test('a list draws rarely while it is scrolled, and never lacks a row around the screen', () => {
  const layouts = new RVLinearLayoutManagerImpl({
    windowSize: SCREEN,
    maxColumns: 1,
    horizontal: false,
    optimizeItemArrangement: true,
    overrideItemLayout: () => undefined,
    getItemType: () => 'row',
  });
  const measure = (count: number) =>
    layouts.modifyLayout(
      range(count).map((index) => ({ index, dimensions: { width: SCREEN.width, height: HEIGHT } })),
      count,
    );
  measure(200);

  const rows = new RVEngagedIndicesTrackerImpl();
  let draws = 0;
  const scroll = (offsets: number[], speed: number) =>
    offsets.forEach((offset) => {
      if (rows.updateScrollOffset(offset, { x: 0, y: speed }, layouts)) draws += 1;
      const { startIndex, endIndex } = rows.getEngagedIndices();
      // At least 100 pixels beyond both edges must be covered. At offset 1000 that means starting
      // at row 18 or earlier and ending at row 37 or later.
      expect(startIndex * HEIGHT).toBeLessThanOrEqual(Math.max(0, offset - 100));
      expect((endIndex + 1) * HEIGHT).toBeGreaterThanOrEqual(offset + SCREEN.height + 100);
    });
  scroll(range(0, 5000, 10), 1);
  scroll(range(5000, 0, -10), -1);
  // 200 rows have come, and as many have gone.
  expect(draws).toBeLessThan(70);

  // The list shrinks while the tracked rows reach past its new end, so the old range must not be
  // kept.
  measure(5);
  rows.updateScrollOffset(0, undefined, layouts);
  expect(rows.getEngagedIndices().endIndex).toBe(4);
});
