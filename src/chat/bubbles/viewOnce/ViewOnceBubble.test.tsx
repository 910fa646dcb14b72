/*
 * Takes one view-once photo through all that can come between receiving and seeing it, with a
 * service that hands the file out a single time. The steps build on each other and on what the
 * bubble keeps outside the component, so their order matters: leaving too early, being drawn anew,
 * a failed load, and at last a photo that was seen.
 */
import { fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import type { ContentProps } from '@/chat/bubbles/BubbleHandlers';
import { fetchMessagePage } from '@/chat/room/history/historyApi';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { ViewOnceBubble } from './ViewOnceBubble';

const sandbox = setUpSandbox();

it('shows a photo until it was seen and closed, also on a bad line or after leaving the chat, though it is given out once', async () => {
  await signInAs(sandbox, 'ava');
  const photo = {
    content: '',
    mediaType: 'Image',
    file: 'https://files.example/a.jpg',
    meta: { viewOnce: true },
  };
  await sandbox.actAs('sofia', 'POST', '/api/conversation/503/message', photo);
  // Fetches the message anew each time, so the bubble gets the service's record of who has opened
  // it. onPatchMeta is a mock and changes nothing on the screen.
  async function open() {
    const [message] = (await fetchMessagePage('503', 1)).list;
    const props = { message, meId: '1', mine: false, handlers: { onPatchMeta: jest.fn() } };
    const bubble = await render(<ViewOnceBubble {...(props as unknown as ContentProps)} />, {
      wrapper: withStore,
    });
    await userEvent.press(screen.getByText(/photo/i));
    return bubble;
  }

  // The service has given the photo out, but the bubble is gone when the answer comes. The later
  // openings depend on its having been kept.
  const release = await sandbox.holdAnswer('POST conversation/:id/message/:messageId/view-once/open');
  const bubble = await open();
  await bubble.unmount();
  await release();
  await waitFor(async () =>
    expect((await fetchMessagePage('503', 1)).list[0]?.meta?.viewOnceOpenedBy).toEqual(['1']),
  );
  // A list that is drawn anew takes it off the screen.
  await (await open()).unmount();
  await open();
  // A bad line leaves the viewer black.
  await fireEvent(await screen.findByLabelText('Photo'), 'error', { nativeEvent: { error: 'offline' } });
  // Closed after an error, not a load: the photo does not count as seen, and the next tap must
  // show it again.
  await userEvent.press(screen.getByRole('button', { name: 'Close' }));
  await userEvent.press(screen.getByText(/photo/i));
  await fireEvent(screen.getByLabelText('Photo'), 'load', {
    nativeEvent: { source: { width: 1, height: 1 } },
  });
  await userEvent.press(screen.getByRole('button', { name: 'Close' }));
  // Closed after a load, so the kept photo is dropped and the record of the opening decides.
  expect(screen.getByText('Opened')).toBeOnTheScreen();
});
