import { fireEvent, render, screen } from '@testing-library/react-native';

import { createRoom } from '@/chat/room/createRoom';
import { withStore } from '@/testing/withStore';

import { MediaTray } from './MediaTray';

it('removes one photo by a double tap', async () => {
  const room = createRoom('503', '1', false);
  room.tray.addPending(
    ['tea.jpg', 'mug.jpg', 'kiln.jpg'].map((fileName) => ({
      path: fileName,
      type: 'image/jpeg',
      fileName,
      isVideo: false,
    })),
  );
  await render(<MediaTray room={room} />, { wrapper: withStore });
  for (const timestamp of [1000, 1200])
    await fireEvent.press(screen.getAllByRole('button', { name: 'Remove' })[0]!, {
      nativeEvent: { pageX: 80, pageY: 600, timestamp },
    });
  expect(room.tray.state.get().items.map(({ fileName }) => fileName)).toEqual(['mug.jpg', 'kiln.jpg']);
});
