/*
 * Renders InCall for a group of three with a hand-made participant store, then changes who is
 * away. It checks the mark on single tiles and the status text that replaces the running time.
 */
import { act, render, screen } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { createStore } from '@/lib/createStore';
import type { MediaRoom, RoomParticipant } from '@/platform/mediaRoom/MediaRoom';

import { InCall } from './InCall';

const person = (identity: string, isAway: boolean): RoomParticipant => ({
  identity,
  name: identity,
  metadata: '',
  isLocal: identity === 'ava',
  isAway,
  isSpeaking: false,
  hasMicrophoneOn: true,
});

it('marks whoever is not heard among several, and says so in place of the time when nobody is', async () => {
  const among = (away: string[]) => ['ava', 'liam', 'maya'].map((name) => person(name, away.includes(name)));
  const participants = createStore<readonly RoomParticipant[]>(among(['liam']));
  const room = { participants } as unknown as MediaRoom;
  await render(
    <InCall
      room={room}
      video={false}
      party={{ name: 'Crew', isGroup: true }}
      activeSince={Date.now()}
      onHangup={noop}
    />,
  );
  // Liam is away but Maya is heard, and one heard person is enough for the time to run.
  expect(screen.getAllByLabelText('Connection problem')).toHaveLength(1);
  expect(screen.queryByText('Connecting…')).toBeNull();

  // Now both others are away. They are still in the room, so the exception for a group's last
  // member does not apply.
  await act(async () => participants.set(among(['liam', 'maya'])));
  screen.getByText('Connecting…');
});
