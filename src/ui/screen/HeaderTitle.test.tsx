/*
 * Feeds `HeaderTitle` a measured width and checks how many lines the title may take, or that it is
 * left out.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { PixelRatio } from 'react-native';

import { HeaderTitle } from './HeaderTitle';

/** In the display face it is 104 points wide. */
const TITLE = 'CorvNews';

// `HeaderTitle` counts 110.5 points, seven letters at 13 and the "w" at 19.5: 115 holds them, 95
// does not. At 20 there is less than the 28.6 that four small letters need.
it.each([
  [115, 1],
  [95, 3],
  [20, undefined],
])('sets a title with %d points of room in up to %s lines', async (width, lines) => {
  jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(1);
  await render(<HeaderTitle title={TITLE} />);
  await fireEvent(screen.root!, 'layout', { nativeEvent: { layout: { width } } });
  expect(screen.queryAllByText(TITLE)[0]?.props.numberOfLines).toBe(lines);
});
