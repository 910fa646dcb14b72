/*
 * Checks that a sheet holding a recording asks before it closes, whether the member taps the
 * backdrop or opens something else. A mock page reports itself as recording and calls `closeThen`
 * when pressed, so a case needs only a way out and the number of openings expected.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { useInUse } from '@/ui/inUse/useInUse';
import { useSheet } from '@/ui/overlays/useSheet';
import { Text } from '@/ui/primitives';

import type { CommentPageProps } from './CommentPageComponent';
import { CommentsSheet } from './CommentsSheet';

/**
 * Jest hoists `jest.mock` above the imports and lets its factory refer to outer names only if they
 * begin with "mock", in either case.
 */
const mockOpen = jest.fn();
function MockRecorder({ closeThen }: CommentPageProps) {
  useInUse('recording');
  return <Text onPress={() => closeThen(mockOpen)}>Recording</Text>;
}
jest.mock('./CommentPageComponent', () => ({ CommentPageComponent: MockRecorder }));

function Post() {
  const sheet = useSheet();
  return (
    <>
      <Text onPress={sheet.open}>Comment</Text>
      <CommentsSheet sheet={sheet} id="1" />
    </>
  );
}

it.each([
  ['a tap beside it', () => screen.getByTestId('backdrop'), 0],
  ['what opens something else', () => screen.getByText('Recording'), 1],
])('throws a voice comment away only once the member has agreed: %s', async (_, way, opened) => {
  // Both cases share this mock, so a call from one would count in the other.
  mockOpen.mockClear();
  await render(<Post />, { wrapper: onScreen });
  await fireEvent.press(screen.getByText('Comment'));
  await screen.findByText('Recording');
  await fireEvent.press(way());
  await act(async () => device.alerts.press('Stay'));
  expect(screen.getByText('Recording')).toBeOnTheScreen();
  expect(mockOpen).not.toHaveBeenCalled();
  // The second press shows that staying once neither closes the sheet nor answers the question for
  // good.
  await fireEvent.press(way());
  await act(async () => device.alerts.press('Leave'));
  await waitFor(() => expect(screen.queryByText('Recording')).toBeNull());
  expect(mockOpen).toHaveBeenCalledTimes(opened);
});
