import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { openLocationSettings } from '@/maps/places/devicePosition';
import { getPostLocation, LocationDeniedError } from '@/maps/places/getPostLocation';
import { showAlert } from '@/platform/alert';
import { composeStrings } from '@/social/compose/composeStrings';
import type { PostForm } from '@/social/compose/form/usePostForm';
import { toast } from '@/ui/toast';

function explainFailure(error: unknown) {
  const strings = getPack(composeStrings);
  if (!(error instanceof LocationDeniedError)) return toast.show(strings.locationError);

  const { cancel, settings } = getStrings();
  showAlert({
    title: strings.locationOffTitle,
    message: strings.locationOffText,
    buttons: [
      { text: cancel, style: 'cancel' },
      error.blocked ? { text: settings, onPress: openLocationSettings } : undefined,
    ],
  });
}

/** Puts the member's coarse location on the post, in place of a chosen place. */
export function useCurrentLocation(form: PostForm) {
  return useSubmit(
    async () => form.change({ postLocation: await getPostLocation(), venue: null }),
    explainFailure,
  );
}
