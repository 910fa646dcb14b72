/*
 * Runs the hook against a fake view and a window whose width the test sets.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Dimensions, type ViewInstance } from 'react-native';

import { useAnchor } from './useAnchor';

it('follows its view while the panel is open and the window changes its size', async () => {
  const window = Dimensions.get('window');
  const { result } = await renderHook(useAnchor);
  // Reads the width at the moment of measuring, so a stale anchor shows: 700 - 40 gives 660, then
  // 390 - 40 gives 350.
  const atTheEdge = (onMeasured: (x: number, y: number, width: number, height: number) => void) =>
    onMeasured(Dimensions.get('window').width - 40, 20, 40, 40);
  result.current.anchorRef.current = { measureInWindow: atTheEdge } as unknown as ViewInstance;

  const resize = (width: number) =>
    act(() => Dimensions.set({ window: { ...window, width }, screen: { ...window, width } }));
  await resize(700);
  await act(() => result.current.open());
  expect(result.current.anchor.start).toBe(660);
  await resize(390);
  expect(result.current.anchor.start).toBe(350);
  // `Dimensions` is global, so the width is put back.
  await resize(window.width);
});
