/*
 * Plays a swipe on a row without a finger: the gesture hook is wrapped to keep the callbacks it is
 * given, and the test calls them in order. It then gives the same row another id and the first one
 * back.
 */
import { act, render, screen } from '@testing-library/react-native';

import { withStore } from '@/testing/withStore';
import { Text } from '@/ui/primitives';

import { SwipeableRow } from './SwipeableRow';

type Pan = Record<'onBegin' | 'onActivate' | 'onDeactivate', (event: object) => void>;

let mockPan: Pan;
// Jest lifts this call above the imports, and its factory may use outer variables only if their
// names start with `mock`.
jest.mock('react-native-gesture-handler', () => {
  const library = jest.requireActual('react-native-gesture-handler');
  const listened = (pan: Pan) => library.usePanGesture((mockPan = pan));
  return { ...library, usePanGesture: listened };
});

const row = (id: string) => (
  <SwipeableRow id={id} endActions={[{ icon: 'archive', label: 'Archive', onPress: jest.fn() }]}>
    <Text>{id}</Text>
  </SwipeableRow>
);

test('an open row that the list lends to another and takes back is closed', async () => {
  const { rerender } = await render(row('first'), { wrapper: withStore });
  // One action is at least 76 wide and half of that opens the row, so 70 is enough without any
  // speed.
  const event = { translationX: -70, velocityX: 0 };
  await act(async () => mockPan.onBegin(event));
  await act(async () => mockPan.onActivate(event));
  await act(async () => mockPan.onDeactivate(event));
  expect(screen.getByText('Archive')).toBeOnTheScreen();

  await rerender(row('second'));
  await rerender(row('first'));
  expect(screen.queryByText('Archive')).toBeNull();
});
