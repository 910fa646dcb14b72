/*
 * Offers the two ways to add media to a post, the library and the camera page, and hands the picks
 * of both to one callback as a list. A library pick runs through `useSubmit`, whose busy flag goes
 * out as `isPicking`, and a failure of it ends in an alert.
 */
import { readFailure } from '@/core/http/readFailure';
import { isEmptyPick, launchMediaLibrary } from '@/core/media/launchMedia';
import type { PickedMedia } from '@/core/media/PickedMedia';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { readRecord, readText } from '@/lib/read';
import { useSubmit } from '@/lib/useSubmit';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { showAlert } from '@/platform/alert';
import { composeStrings } from '@/social/compose/composeStrings';

function explainFailure(error: unknown) {
  // A pick that brought nothing arrives as an error too, but gets no alert.
  if (isEmptyPick(error)) return;
  const strings = getPack(composeStrings);
  // `||` rather than `??`, so that an empty message also falls back to the general text.
  const reason = readFailure(error).message || strings.mediaFailedUnknown;
  const stage = readText(readRecord(error).stage);
  const what = stage ? fill(strings.mediaFailedStage, { reason, stage }) : reason;
  showAlert({ title: strings.mediaFailed, message: `${what}\n\n${strings.mediaFailedHint}` });
}

export function useAddMedia(onSelectMedia: (items: PickedMedia[]) => void) {
  const library = useSubmit(async () => onSelectMedia(await launchMediaLibrary(true)), explainFailure);
  return {
    isPicking: library.busy,
    onPressGallery: () => library.submit(),
    // The camera page hands back one item at a time, so it is wrapped to fit the list callback.
    onOpenCamera: () =>
      navigate(screens.cameraPage, { onRefreshMyStory: (item: PickedMedia) => onSelectMedia([item]) }),
  };
}
