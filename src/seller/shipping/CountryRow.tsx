/*
 * Shows one delivery country and lets the seller remove it after a confirmation. The row keeps no
 * list of its own: it edits the zones in the areas it is given, which the caller holds, and then
 * loads them again. While the removal runs, a spinner replaces the button, so it cannot be pressed
 * twice.
 */
import { Shipping } from '@/core/api/Shipping';
import { untilGone } from '@/core/http/isGone';
import { answerOrGone } from '@/core/sending/answerOr';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import type { Load } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { confirmAlert } from '@/platform/confirmAlert';
import { teamWords } from '@/seller/kit/storeWords';
import { IconButton } from '@/ui/buttons/IconButton';
import { ActivityIndicator } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { fetchCountries } from './fetchCountries';
import { shippingTexts } from './shippingTexts';
import { money, type ShippingZone, withoutCountry, type ZoneCountry } from './ShippingZone';

interface Props {
  place: ZoneCountry;
  storeId: string;
  areas: Load<ShippingZone[]>;
}

/** A country that the store delivers to, with what parcels there cost. */
export function CountryRow({ place, storeId, areas }: Props) {
  const texts = usePack(shippingTexts);
  // Both state and estimate may be missing: the title is then the bare country, and the subtitle
  // is left out.
  const { country, state, estimate } = place;

  const removing = useSubmit(
    async () => {
      const removal = untilGone(Shipping.deleteZoneCountry(place.id));
      // The countries are passed as a function, so they are fetched only if answerOrGone calls for
      // them. A failure it throws skips the update below and ends in the error handler.
      await answerOrGone(removal, place.id, () => fetchCountries(storeId));
      // The reload may fail.
      areas.update((zones) => zones.map((zone) => withoutCountry(zone, place.id)));
      // Awaited, so the submit does not end before the fresh zones are in.
      await areas.reload();
    },
    (error) => {
      toast.show(teamWords(error) ?? texts.notRemoved);
      // It may be gone all the same.
      void areas.reload();
    },
  );

  async function askAndRemove() {
    const isSure = await confirmAlert({
      title: texts.stopTitle,
      message: fill(texts.stopText, { country }),
      confirmText: texts.remove,
      cancelText: texts.cancel,
      destructive: true,
    });
    // Any answer but a yes leaves the country in place, with no request made.
    if (isSure) removing.submit();
  }

  return (
    <ListRow
      title={state ? `${country} · ${state}` : country}
      subtitle={
        estimate &&
        fill(texts.estimate, {
          zone: estimate.zoneLabel,
          from: money(estimate.from),
          perKg1: money(estimate.perKg1),
          perKg5: money(estimate.perKg5),
        })
      }
      subtitleLines={2}
      action={
        removing.busy ? (
          <ActivityIndicator color={P.mute} />
        ) : (
          <IconButton icon="trash-2" label={fill(texts.removeCountry, { country })} onPress={askAndRemove} />
        )
      }
    />
  );
}
