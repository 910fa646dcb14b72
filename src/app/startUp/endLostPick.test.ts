/*
 * Checks that `endLostPick` reloads the app only while a picker still waits.
 */
import { waitFor } from '@testing-library/react-native';

import { pickers } from '@/platform/pickers';
import { device } from '@/testing/device';

import { endLostPick } from './endLostPick';

it('starts the app anew when the system has ended its screens behind a picker', async () => {
  endLostPick();
  expect(device.app.reload).not.toHaveBeenCalled();
  // An answer that never settles keeps the picker open for the second call.
  device.pickers.answers.push(new Promise(() => {}));
  void pickers.pickFromLibrary();
  endLostPick();
  await waitFor(() => expect(device.app.reload).toHaveBeenCalledTimes(1));
});
