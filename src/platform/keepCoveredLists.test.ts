/*
 * Gives a list a size, draws it without measured rows, then covers it with an empty size.
 */
import { RecyclerViewManager } from '@shopify/flash-list/dist/recyclerview/RecyclerViewManager';

import './keepCoveredLists';

it('does not draw a list again and again that was covered before its rows were measured', () => {
  const data = ['Pier', 'Quay'];
  const list = new RecyclerViewManager({ data, renderItem: () => null });
  list.updateLayoutParams({ width: 390, height: 844 }, 0);
  expect(list.modifyChildrenLayout([], data.length)).toBe(true);
  // Counts as covered only because the list already had a layout.
  list.updateLayoutParams({ width: 0, height: 0 }, 0);
  expect(list.modifyChildrenLayout([], data.length)).toBe(false);
});
