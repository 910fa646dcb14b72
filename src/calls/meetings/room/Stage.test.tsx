/*
 * Checks through Stage how many videos are drawn, with counters that the test device keeps. One
 * test covers the speaker layout with a long strip, the other the gallery with several pages. Both
 * feed Stage a partial Meet with just the stores that it needs.
 */
import { act, render } from '@testing-library/react-native';
import { range } from 'es-toolkit';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { createStore } from '@/lib/createStore';
import type { RoomParticipant } from '@/platform/mediaRoom/MediaRoom';
import { device } from '@/testing/device';

import type { Meet } from './Meet';
import { Stage } from './Stage';

/**
 * Everybody has a camera on, so a missing video can't be put down to a missing track. Index 0 is
 * the local member.
 */
const person = (index: number, changes: Partial<RoomParticipant> = {}): RoomParticipant => ({
  identity: String(index),
  name: `Member ${index}`,
  metadata: '',
  isLocal: index === 0,
  isSpeaking: false,
  hasMicrophoneOn: true,
  camera: { stream: {} as MediaStream },
  ...changes,
});

it('draws the small videos in sight only', async () => {
  const participants = createStore<readonly RoomParticipant[]>(range(60).map((index) => person(index)));
  const meet = {
    room: { participants },
    talk: { hands: createStore<ReadonlySet<string>>(new Set()) },
  } as unknown as Meet;
  const { unmount } = await render(
    <GestureHandlerRootView>
      <Stage meet={meet} layout="speaker" height={600} />
    </GestureHandlerRootView>,
  );
  // More than one shows that the strip draws besides the large tile; fewer than 20 out of 60 shows
  // that tiles out of sight are left out.
  expect(device.room.videos).toBeGreaterThan(1);
  expect(device.room.videos).toBeLessThan(20);
  await unmount();
});

it('draws the video of one page of twenty people, and keeps it while others speak', async () => {
  const everybody = range(20).map((index) => person(index));
  const participants = createStore<readonly RoomParticipant[]>(everybody);
  const hands = createStore<ReadonlySet<string>>(new Set());
  const meet = { room: { participants }, talk: { hands } } as unknown as Meet;
  await render(
    <GestureHandlerRootView>
      <Stage meet={meet} layout="gallery" height={600} />
    </GestureHandlerRootView>,
  );
  expect(device.room).toMatchObject({ videos: 6, videosDrawn: 6 });

  // Only member 3 becomes a new object. Spreading the old member keeps the same camera object, so
  // the change lies in isSpeaking alone.
  const speaking = everybody.map((member, index) =>
    index === 3 ? person(3, { ...member, isSpeaking: true }) : member,
  );
  // Neither somebody speaking nor a raised hand may draw a video again, so both counters have to
  // stay at 6.
  await act(async () => participants.set(speaking));
  await act(async () => hands.set(new Set(['5'])));
  expect(device.room).toMatchObject({ videos: 6, videosDrawn: 6 });
});
