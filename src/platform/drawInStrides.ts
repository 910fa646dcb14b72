import { RVEngagedIndicesTrackerImpl as DrawnRows } from '@shopify/flash-list/dist/recyclerview/helpers/EngagedIndicesTracker';

/** How much further than it has to a list draws, once it has to. */
const STRIDE = 1.5;

const findRows = DrawnRows.prototype.updateScrollOffset;

/**
 * The library draws and measures again for each row that enters or leaves the space around the screen. Its lists now
 * keep their rows until one is missing there, and then draw several ahead.
 */
DrawnRows.prototype.updateScrollOffset = function drawInStrides(offset, velocity, layouts) {
  const drawn = this.getEngagedIndices();
  const due = findRows.call(this, offset, velocity, layouts);
  if (!due) return undefined;

  const isDrawn = drawn.includes(due.startIndex) && drawn.includes(due.endIndex);
  if (isDrawn && drawn.endIndex < layouts.getLayoutCount()) {
    Object.assign(this, { engagedIndices: drawn });
    return undefined;
  }

  const distance = this.drawDistance;
  this.drawDistance = distance * STRIDE;
  findRows.call(this, offset, undefined, layouts);
  this.drawDistance = distance;
  return this.getEngagedIndices();
};
