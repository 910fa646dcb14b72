/*
 * Joins camera access, capture settings and the viewfinder into one page, and passes what was
 * taken to the composer. A finished photo or clip is first put into state and opened only when the
 * page is in front and no question about leaving is showing. Without access to the camera, a
 * notice asks for it or leads to the phone's settings, and the library remains open as another
 * way.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useOnChange } from '@/lib/useOnChange';
import { useSubmit } from '@/lib/useSubmit';
import { cameraStrings } from '@/media/camera/cameraStrings';
import { DarkNotice } from '@/media/camera/DarkNotice';
import {
  type Extras,
  type LocalMedia,
  openComposer,
  reportCaptureFailure,
} from '@/media/camera/openComposer';
import { links } from '@/platform/links';
import { pickers } from '@/platform/pickers';
import { MediaChip } from '@/ui/buttons/MediaChip';
import { useAskOnBack } from '@/ui/inUse/useAskOnBack';
import { useInUse } from '@/ui/inUse/useInUse';
import { DarkScreen } from '@/ui/screen/DarkScreen';
import { Form } from '@/ui/screen/Form';

import { INITIAL_SETTINGS } from './captureSettings';
import { useCameraAccess } from './useCameraAccess';
import { Viewfinder } from './Viewfinder';

const MAX_PICKED = 10;

/** Takes the photo or video of a new post. */
export function FennikReelCapturePage() {
  const strings = usePack(cameraStrings);
  const isFocused = useIsFocused();
  const access = useCameraAccess();
  const [settings, setSettings] = useState(INITIAL_SETTINGS);

  const [isBusy, setBusy] = useState(false);
  // Filled by the viewfinder, and emptied just before the composer opens.
  const [kept, setKept] = useState<{ media: LocalMedia; extras: Extras }>();
  // Covers the time after a recording too, until the kept clip has been handed on.
  useInUse((isBusy || kept) && 'recording');
  // A photo is taken in no time.
  const isAsking = useAskOnBack('recording', () => isBusy && settings.mode === 'video');

  /** After a call, say, it opens when the member comes back. One that has ended beneath the question may go with it. */
  const captured = isFocused && !isAsking ? kept : undefined;
  // Runs when a clip arrives in front, and also when focus returns or the question closes with a
  // clip waiting.
  useOnChange(captured, () => {
    if (!captured) return;
    // Without this, `captured` would turn from undefined to the same clip again on the way back
    // from the composer, and open it a second time.
    setKept(undefined);
    openComposer([captured.media], captured.extras);
  });

  const library = useSubmit(() => pickers.pickFromLibrary({ kind: 'mixed', limit: MAX_PICKED }), {
    isStep: true,
    onError: reportCaptureFailure,
    // Files from the library take the chosen sound along, but not the recording speed.
    onDone: (picked) => openComposer(picked ?? [], { music: settings.music }),
  });

  // While busy, the viewfinder stays mounted even behind another screen, since unmounting it would
  // free the camera in the middle of a recording. Otherwise the camera is released as soon as the
  // page loses focus.
  return (
    <Form sending={library}>
      {access.isGranted && (isFocused || isBusy) ? (
        <Viewfinder
          settings={settings}
          hasMicrophone={access.hasMicrophone}
          onChange={(change) => setSettings({ ...settings, ...change })}
          onOpenLibrary={() => library.submit()}
          isInView={isFocused}
          onCaptured={(media, extras) => setKept({ media, extras })}
          onBusy={setBusy}
        />
      ) : (
        <DarkScreen>
          {access.isRefused && (
            <DarkNotice
              icon="camera"
              title={strings.permissionTitle}
              message={strings.permissionBody}
              action={access.isBlocked ? strings.openSettings : strings.allow}
              onAction={access.isBlocked ? () => void links.openSettings() : access.ask}
            >
              <MediaChip label={strings.storyGallery} onPress={() => library.submit()} />
            </DarkNotice>
          )}
        </DarkScreen>
      )}
    </Form>
  );
}
