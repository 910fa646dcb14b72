import { getPack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { explainLocationOff } from '@/maps/places/devicePosition';
import { getPostLocation } from '@/maps/places/getPostLocation';
import { LocationDeniedError } from '@/maps/places/LocationDeniedError';
import { composeStrings } from '@/social/compose/composeStrings';
import type { PostForm } from '@/social/compose/form/usePostForm';
import { toast } from '@/ui/toast';

function explainFailure(error: unknown) {
  const strings = getPack(composeStrings);
  if (!(error instanceof LocationDeniedError)) return toast.show(strings.locationError);

  explainLocationOff(error, { title: strings.locationOffTitle, message: strings.locationOffText });
}

/** Puts the member's coarse location on the post, in place of a chosen place. */
export function useCurrentLocation(form: PostForm) {
  return useSubmit(async () => {
    const { venue } = form.state.get();
    const postLocation = await getPostLocation();
    // A place picked meanwhile is the later choice.
    if (form.state.get().venue === venue) form.change({ postLocation, venue: null });
  }, explainFailure);
}
