import { Dimensions } from 'react-native';

test.each([
  { width: 390, height: 844 },
  { width: 844, height: 390 },
])('sizes are the same whichever way the phone starts: %j', async (size) => {
  await jest.isolateModulesAsync(async () => {
    const native = await import('react-native');
    jest.spyOn(native.Dimensions, 'get').mockReturnValue({ ...Dimensions.get('window'), ...size });
    const { fontSizeTxt, horizontalScale } = await import('./scaling');

    expect(fontSizeTxt(14)).toBe(15);
    expect(horizontalScale(10)).toBeCloseTo(10.4);
  });
});
