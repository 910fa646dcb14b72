/*
 * Pins down the viewer's pure rules with numbers close to their limits, without rendering or
 * gestures. It covers the address an item may show, the drag that steps or dismisses, the offsets
 * of a zoomed picture and the extension of a file name.
 */
import { dismisses, dragOf, swipeCommits } from './dragRules';
import { fileExt } from './fileExt';
import { mediaAddressOf } from './ViewerItem';
import { clampOffset, offsetAround } from './zoomMath';

// A `localUri` wins over `file`. A `file` that isn't a web address gives nothing, whichever local
// form it takes.
it.each([
  [{ file: 'https://media.example/a.jpg' }, 'https://media.example/a.jpg'],
  [{ file: 'https://media.example/a.jpg', localUri: '/cache/a.jpg' }, '/cache/a.jpg'],
  [{ file: 'file:///data/app/secrets.db' }, undefined],
  [{ file: '/data/app/secrets.db' }, undefined],
  [{ file: 'content://contacts/1' }, undefined],
])('takes the address of %j as %s', (item, address) => {
  expect(mediaAddressOf(item)).toBe(address);
});

it('dismisses on a far or fast pull with one finger, never with two', () => {
  const [one, two] = [dragOf('pull', 1, 0, 50), dragOf('pull', 2, 0, 50)];
  expect([dismisses(one, 119, 0), dismisses(one, 121, 0), dismisses(one, 10, 1201)]).toEqual([
    false,
    true,
    true,
  ]);
  expect(dismisses(two, 0, 5000)).toBe(false);
  // The second finger has lifted again, but the drag stays "none", so even a fast release doesn't
  // dismiss.
  expect(dismisses(dragOf(two, 1, 0, 60), 0, 5000)).toBe(false);
});

it('steps on a far or fast sideways drag', () => {
  // 13 across beats 1.2 × 10 = 12, but not 1.2 × 11 = 13.2.
  expect([dragOf('pull', 1, 13, 10), dragOf('pull', 1, 13, 11)]).toEqual(['swipe', 'pull']);
  // With a width of 100 the limit is 22 points, on either side. The last case travels only 5 but
  // is faster than 700.
  expect([swipeCommits(-20, 0, 100), swipeCommits(-23, 0, 100), swipeCommits(5, 701, 100)]).toEqual([
    false,
    true,
    true,
  ]);
});

it('zooms around the touched point, within the edges', () => {
  // The offset becomes 100 - 100 × 2.5 = -150, and the touched point is drawn at -150 + 250 = 100,
  // where it was.
  expect(offsetAround(100, 0, 2.5) + 2.5 * 100).toBe(100);
  // A width of 400 grows to 1000, which leaves 300 beyond each edge.
  expect(clampOffset(-900, 400, 2.5)).toBe(-300);
});

it('reads the extension of a name', () => {
  // Only what follows the last dot counts, and six characters are too long for an extension.
  expect(['Report.PDF', 'archive.tar.gz', 'notes', 'a.sixsix'].map(fileExt)).toEqual(['pdf', 'gz', '', '']);
});
