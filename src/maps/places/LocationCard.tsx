import type { MessageLocation } from '@/chat/core/MessageMeta';
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { CardRow } from '@/ui/rows/CardRow';

import { placeStrings } from './placeStrings';

/** @provisional It draws no map yet. */
export function LocationCard({
  loc,
  ...inks
}: {
  loc: MessageLocation | undefined;
  fg: string;
  sub: string;
}) {
  const strings = usePack(placeStrings);
  if (!loc) return null;
  return (
    <CardRow
      {...inks}
      icon="map-pin"
      title={loc.name ?? strings.plcCurrent}
      subtitle={loc.address ?? `${loc.lat}, ${loc.lng}`}
      onPress={() =>
        navigate(screens.placeDetail, { placeId: loc.placeId, venue: { ...loc, id: loc.placeId } })
      }
    />
  );
}
