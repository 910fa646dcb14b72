import { RecyclerViewManager } from '@shopify/flash-list/dist/recyclerview/RecyclerViewManager';

const { updateLayoutParams, modifyChildrenLayout } = RecyclerViewManager.prototype;

interface Size {
  width: number;
  height: number;
}

const isNothing = ({ width, height }: Size) => width === 0 && height === 0;

/** Those on a screen that another one covers. */
const covered = new WeakSet<object>();

/**
 * A browser measures whatever a covered screen holds as nothing. A list that is drawn meanwhile would shrink to that, and
 * stand at its top once the member is back.
 */
RecyclerViewManager.prototype.updateLayoutParams = function (size: Size, firstItemOffset: number) {
  if (isNothing(size) && this.hasLayout()) return void covered.add(this);
  covered.delete(this);
  updateLayoutParams.call(this, size, firstItemOffset);
};

RecyclerViewManager.prototype.modifyChildrenLayout = function (rows, dataLength) {
  const isCovered = covered.has(this);
  const drawsOn = modifyChildrenLayout.call(this, isCovered ? [] : rows, dataLength);
  // What was covered before its first rows were measured would draw them again without end.
  return drawsOn && !isCovered;
};
