/*
 * Checks the scaled sizes, whose ratios are computed once as the module loads, so each case loads
 * a new copy under its own window size.
 */
import { Dimensions } from 'react-native';

async function startedIn(size: { width: number; height: number }) {
  let scaling: typeof import('./scaling') | undefined;
  await jest.isolateModulesAsync(async () => {
    // The spy must sit on this isolated copy of react-native before `scaling` is imported, as that
    // import already reads the window.
    const native = await import('react-native');
    jest.spyOn(native.Dimensions, 'get').mockReturnValue({ ...Dimensions.get('window'), ...size });
    scaling = await import('./scaling');
  });
  return scaling!;
}

test.each([
  { width: 390, height: 844 },
  { width: 844, height: 390 },
])('sizes are the same whichever way the phone starts: %j', async (size) => {
  const { fontSizeTxt, horizontalScale } = await startedIn(size);
  // The smaller ratio is 844 / 812, about 1.039, and 14 times that is 14.55, rounded up to 15.
  expect(fontSizeTxt(14)).toBe(15);
  expect(horizontalScale(10)).toBeCloseTo(10.4);
});

test('a foldable that starts on its large display has no giant buttons on the small one', async () => {
  const { horizontalScale, wp } = await startedIn({ width: 700, height: 840 });
  // 700 / 375 is about 1.87, capped at 1.2.
  expect(horizontalScale(10)).toBe(12);
  expect(wp(10)).toBe(45);
});
