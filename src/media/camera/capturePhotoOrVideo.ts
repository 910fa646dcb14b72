/*
 * Asks in an alert whether to take a photo or a video, then opens the phone's camera for that
 * kind. A promise turns the alert's buttons into one awaited value.
 */
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { showAlert } from '@/platform/alert';
import { type PickedAsset, pickers, type PickOptions } from '@/platform/pickers';

import { cameraStrings } from './cameraStrings';

const chooseKind = () =>
  new Promise<'photo' | 'video' | null>((resolve) => {
    const strings = getPack(cameraStrings);
    showAlert({
      title: strings.storyCamera,
      buttons: [
        { text: getStrings().cancel, style: 'cancel', onPress: () => resolve(null) },
        { text: strings.video, onPress: () => resolve('video') },
        { text: strings.photo, onPress: () => resolve('photo') },
      ],
      // Without this, an alert closed by other means than a button would leave the caller waiting
      // for ever.
      onDismiss: () => resolve(null),
    });
  });

/** The phone's camera app takes one or the other, so the member says which. Null when they cancel. */
export async function capturePhotoOrVideo(options?: Omit<PickOptions, 'kind'>): Promise<PickedAsset | null> {
  const kind = await chooseKind();
  // A null kind ends here, before the camera is called.
  return kind && pickers.capture({ ...options, kind });
}
