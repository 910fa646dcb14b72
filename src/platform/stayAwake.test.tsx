/*
 * Follows what keeps the simulated device's display on, `device.room.awake`, while voice
 * recording, filming, compression and plain `stayAwake` calls begin and end. The checks wait with
 * `waitFor`, because the list may change only after the call that causes it.
 */
import { render, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { createRef } from 'react';
import { Video } from 'react-native-compressor';

import { device } from '@/testing/device';

import { startRecording } from './audio/startRecording';
import { CameraView } from './camera/CameraView';
import type { CameraHandle } from './camera/CameraViewProps';
import { compression } from './compression';
import { stayAwake } from './stayAwake';

it('keeps the display on for as long as somebody records or films, whatever else ends meanwhile', async () => {
  const voice = await startRecording();
  await waitFor(() => expect(device.room.awake).toHaveLength(1));
  await voice.stop();
  await waitFor(() => expect(device.room.awake).toEqual([]));

  const camera = createRef<CameraHandle>();
  await render(<CameraView ref={camera} />);
  // Not awaited here, as the film goes on until `stopRecording` below.
  const film = camera.current?.record();
  // Begins another hold and ends it at once. That must not release the one that the film still
  // needs.
  stayAwake('filming')();
  await waitFor(() => expect(device.room.awake).toHaveLength(1));
  camera.current?.stopRecording();
  await film;
  await waitFor(() => expect(device.room.awake).toEqual([]));
});

it('keeps it on while a film is made smaller, too', async () => {
  // Leaves the encoding unfinished until the test resolves it, so that there is a time in which
  // the display can be seen to stay on.
  const encoding = Promise.withResolvers<string>();
  jest.spyOn(Video, 'compress').mockReturnValueOnce(encoding.promise);
  const film = compression.compressVideo(device.files.add('film.mp4'), { bitrate: 1, maxSize: 1 });
  await waitFor(() => expect(device.room.awake).toHaveLength(1));
  encoding.resolve(device.files.add('small.mp4'));
  await film;
  await waitFor(() => expect(device.room.awake).toEqual([]));
});

it('leaves nothing behind of a call that ended with the app’s screens, or the display would go off in the next', async () => {
  const end = stayAwake('call');
  await waitFor(() => expect(device.room.awake).toHaveLength(1));
  // The call ends while there is no screen to release.
  device.room.hasScreen = false;
  end();
  // Lets the work that `end` has queued run before the screen is back.
  await delay(0);
  device.room.hasScreen = true;
  stayAwake('next call');
  // Exactly one entry may be there: a leftover of the first call would make the list longer or
  // take the place of the new one.
  await waitFor(() => expect(device.room.awake).toEqual([expect.stringContaining('next call')]));
});
