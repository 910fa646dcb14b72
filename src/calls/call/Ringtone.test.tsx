import { act, render } from '@testing-library/react-native';

import { giveWay } from '@/calls/room/giveWay';
import { useCallAudio } from '@/calls/room/useRtcAudioSession';
import { audioPlayback } from '@/platform/audio/audioPlayback';
import { callAudio } from '@/platform/callAudio';
import { openRoom } from '@/platform/mediaRoom';
import { setUpSandbox } from '@/testing/sandbox';

import { Ringtone } from './Ringtone';

const sandbox = setUpSandbox();

function Call({ isAnswered }: { isAnswered: boolean }) {
  useCallAudio(isAnswered);
  return !isAnswered && <Ringtone />;
}

it('gives the sound back before the answered call takes it, and takes none from a meeting', async () => {
  const given = Promise.withResolvers<void>();
  const setModest = jest.spyOn(audioPlayback, 'setModest').mockReturnValue(given.promise);
  const start = jest.spyOn(callAudio, 'start').mockResolvedValue();
  const call = await render(<Call isAnswered={false} />);
  await call.rerender(<Call isAnswered />);
  expect(setModest.mock.calls).toEqual([[true], [false]]);
  expect(start).not.toHaveBeenCalled();
  await act(async () => given.resolve());
  expect(start).toHaveBeenCalledTimes(1);
  await call.unmount();

  const ticket = await sandbox.run<{ url: string; token: string }>('rooms/ticket', {
    room: 'meeting',
    member: 'ava',
  });
  const meeting = openRoom(ticket);
  const stop = giveWay(meeting);
  const second = await render(<Call isAnswered={false} />);
  await second.unmount();
  expect(setModest).toHaveBeenCalledTimes(2);
  meeting.leave();
  stop();
});
