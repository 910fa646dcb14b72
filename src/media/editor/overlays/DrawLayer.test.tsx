/*
 * Draws one stroke with a simulated finger and checks two things: finished strokes are left alone
 * meanwhile, and the new one is reported in fractions of the layer.
 */
import { act, render } from '@testing-library/react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';

import { withStore } from '@/testing/withStore';

import { DrawLayer } from './DrawLayer';
import type { DrawStroke } from './OverlayItem';

it('follows the finger without drawing the strokes before it anew', async () => {
  const readPoints = jest.fn((): DrawStroke['points'] => [
    [0, 0],
    [1, 1],
  ]);
  const earlier = {
    color: '#FFFFFF',
    width: 0.01,
    // Drawing a stroke has to read its points, so a getter that counts reads reveals each new
    // drawing.
    get points() {
      return readPoints();
    },
  };
  const brush = { color: '#F50057', width: 0.02 };
  const onStroke = jest.fn();
  await render(<DrawLayer strokes={[earlier]} brush={brush} width={100} height={200} onStroke={onStroke} />, {
    wrapper: withStore,
  });
  // Forgets the reads of the first render, which are expected.
  readPoints.mockClear();
  await act(async () =>
    fireGestureHandler(getByGestureTestId('pen'), [
      { state: State.BEGAN, x: 10, y: 20 },
      { state: State.ACTIVE, x: 10, y: 20 },
      { x: 50, y: 100 },
      { state: State.END, x: 50, y: 100 },
    ]),
  );
  expect(readPoints).not.toHaveBeenCalled();
  // The start, 10 / 100 and 20 / 200, is stored twice, and the move adds 50 / 100 and 100 / 200.
  const points = [
    [0.1, 0.1],
    [0.1, 0.1],
    [0.5, 0.5],
  ];
  expect(onStroke).toHaveBeenCalledWith({ ...brush, points });
});
