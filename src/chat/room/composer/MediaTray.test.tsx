/*
 * Checks the tray's removal through its rendered button, and the replacing of edited photos
 * directly on the store.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { createRoom, type Room } from '@/chat/room/createRoom';
import { withStore } from '@/testing/withStore';

import { MediaTray } from './MediaTray';

/**
 * The path equals the file name, so putEdited can find a photo by its name.
 */
const photo = (fileName: string) => ({ path: fileName, type: 'image/jpeg', fileName, isVideo: false });

const namesIn = ({ tray }: Room) => tray.state.get().items.map(({ fileName }) => fileName);

it('removes one photo by a double tap', async () => {
  const room = createRoom('503', '1', false);
  room.tray.addPending(['tea.jpg', 'mug.jpg', 'kiln.jpg'].map(photo));
  await render(<MediaTray room={room} />, { wrapper: withStore });
  // The presses are 200 ms apart at one spot. After the first, mug.jpg is in front and its button
  // is the one found, so a second removal would leave kiln.jpg alone.
  for (const timestamp of [1000, 1200])
    await fireEvent.press(screen.getAllByRole('button', { name: 'Remove' })[0]!, {
      nativeEvent: { pageX: 80, pageY: 600, timestamp },
    });
  expect(namesIn(room)).toEqual(['mug.jpg', 'kiln.jpg']);
});

it('gives an edited photo the place of its original, and keeps it when that was sent meanwhile', () => {
  const room = createRoom('504', '1', false);
  room.tray.addPending(['tea.jpg', 'mug.jpg'].map(photo));
  room.tray.putEdited('tea.jpg', photo('tea in grey.jpg'));
  expect(namesIn(room)).toEqual(['tea in grey.jpg', 'mug.jpg']);
  // Without an argument it empties the tray, so mug.jpg has no slot left and its edit is appended.
  room.tray.clear();
  room.tray.putEdited('mug.jpg', photo('mug in grey.jpg'));
  expect(namesIn(room)).toEqual(['mug in grey.jpg']);
});
