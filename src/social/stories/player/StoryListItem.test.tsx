/*
 * Exercises the story player through what a member sees and presses, with a sandbox in place of
 * the server. The cases cover a video's text overlay, quick taps across members, unsent replies,
 * and requests that are slow or lose their answer. Replies and reports need a signed-in member, so
 * those cases call `signInAs` before they render. The sandbox can hold or lose one route, which
 * lets a test look at the player while a request is still undecided.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Keyboard } from 'react-native';

import { evict } from '@/core/session/evict';
import { TapZones } from '@/social/stories/playback/TapZones';
import { readStoryUser } from '@/social/stories/StoryUser';
import { device } from '@/testing/device';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { StoryListItem } from './StoryListItem';

const sandbox = setUpSandbox();

it.each([false, true])('draws the texts of a video whose `branded` is %s', async (branded) => {
  const file = {
    url: 'https://cdn.test/v.mp4',
    mimetype: 'video/mp4',
    overlayUrl: 'https://cdn.test/texts.png',
  };
  const owner = readStoryUser({ id: 2, story: [{ id: 1, files: [{ ...file, branded }] }] })!;
  await render(<StoryListItem stories={owner} onFinish={jest.fn()} onClosePress={jest.fn()} />, {
    wrapper: withStore,
  });
  // The overlay's address must be in the drawn tree only while `branded` is false. Searching the
  // whole tree keeps the test independent of which component draws it.
  expect(JSON.stringify(screen.toJSON()).includes(file.overlayUrl)).toBe(!branded);
});

it('follows quick taps from one member into the next', async () => {
  const onStep = jest.fn();
  await render(<TapZones key="liam" onStep={onStep} />);
  const tap = (timestamp: number) =>
    fireEvent.press(screen.getByRole('button', { name: 'Next story' }), {
      nativeEvent: { pageX: 300, pageY: 400, timestamp },
    });
  await tap(1000);
  // The new `key` mounts a fresh `TapZones`, as turning to another member does. The second tap
  // comes 250 ms after the first and must still count as a step of its own.
  await screen.rerender(<TapZones key="sofia" onStep={onStep} />);
  await tap(1250);
  expect(onStep).toHaveBeenCalledTimes(2);
});

it('keeps an unsent reply with its story, which waits while it is written, also over an expired session', async () => {
  await signInAs(sandbox, 'ava');
  const owner = readStoryUser({ id: 2, username: 'liam', story: [{ id: 1 }, { id: 2 }] })!;
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  await render(<StoryListItem stories={owner} onFinish={jest.fn()} onClosePress={jest.fn()} />, {
    wrapper: withStore,
  });
  const reply = () => screen.getByPlaceholderText('Reply to @liam…');

  await fireEvent(reply(), 'focus');
  await fireEvent.changeText(reply(), 'What a view');
  // While the reply has focus, this press only dismisses the keyboard: one `dismiss` call, and the
  // text is still there because the story has not changed.
  await press('Next story');
  expect([dismiss.mock.calls.length, reply().props.value]).toEqual([1, 'What a view']);

  // After the blur the same press does step. Story 2 has an empty reply, and going back to story 1
  // brings its text back.
  await fireEvent(reply(), 'blur');
  await press('Next story');
  expect(reply().props.value).toBe('');
  await press('Previous story');
  expect(reply().props.value).toBe('What a view');

  // The text must vanish with the session and return when the same member signs in again.
  await act(() => evict('stale_session'));
  expect(reply().props.value).toBe('');
  await act(() => signInAs(sandbox, 'ava'));
  expect(reply().props.value).toBe('What a view');
});

it('sends a reply once, also when its story is opened again meanwhile', async () => {
  await signInAs(sandbox, 'ava');
  const owner = readStoryUser({ id: 2, username: 'liam', story: [{ id: 1 }] })!;
  const open = () =>
    render(<StoryListItem stories={owner} onFinish={jest.fn()} onClosePress={jest.fn()} />, {
      wrapper: withStore,
    });
  // Holding the request keeps the reply in flight while the player is unmounted and opened again.
  const release = await sandbox.hold('POST conversation/private');
  await open();
  await fireEvent.changeText(screen.getByPlaceholderText('Reply to @liam…'), 'What a view');
  await press('Send');
  await screen.unmount();
  await open();
  // The second player never sent anything itself, so a disabled button shows that the pending send
  // is known outside the component. Once released, the reply also clears in this new player.
  expect(screen.getByRole('button', { name: 'Send' })).toBeDisabled();
  await act(async () => release());
  await waitFor(() => expect(screen.getByPlaceholderText('Reply to @liam…').props.value).toBe(''), PATIENCE);
});

it('asks before a report whose answer was lost goes out again', async () => {
  await signInAs(sandbox, 'ava');
  const owner = readStoryUser({ id: 2, username: 'liam', story: [{ id: 1 }] })!;
  await render(<StoryListItem stories={owner} onFinish={jest.fn()} onClosePress={jest.fn()} />, {
    wrapper: withStore,
  });
  await sandbox.lose('POST report/story/:id');
  await press('Report');
  await press(/spam/i);
  await waitFor(() => expect(device.toasts).toEqual(['No answer came, so this may have gone through.']));
  // The second press opens a question instead of sending, so the sandbox still counts one request.
  await press(/spam/i);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  expect(await sandbox.requests('POST report/story/:id')).toHaveLength(1);
});
