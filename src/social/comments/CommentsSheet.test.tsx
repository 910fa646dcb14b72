import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { useInUse } from '@/ui/inUse/useInUse';
import { useSheet } from '@/ui/overlays/useSheet';
import { Text } from '@/ui/primitives';

import { CommentsSheet } from './CommentsSheet';

function MockRecorder() {
  useInUse('recording');
  return <Text>Recording</Text>;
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

it('throws a voice comment away only once the member has agreed', async () => {
  await render(<Post />, { wrapper: onScreen });
  await fireEvent.press(screen.getByText('Comment'));
  await screen.findByText('Recording');
  await fireEvent.press(screen.getByTestId('backdrop'));
  await act(async () => device.alerts.press('Stay'));
  expect(screen.getByText('Recording')).toBeOnTheScreen();
  await fireEvent.press(screen.getByTestId('backdrop'));
  await act(async () => device.alerts.press('Leave'));
  await waitFor(() => expect(screen.queryByText('Recording')).toBeNull());
});
