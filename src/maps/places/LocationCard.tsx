/*
 * Draws the location of a chat message as one touchable card: a static map on top, then an icon, a
 * name and up to two lines of detail. A single decision, whether the message holds a current
 * position or a chosen place, sets the fallback name, the icon, the zoom and whether an accuracy
 * can appear. A tap hands the name shown and the same coordinates to openPlace.
 */
import type { MessageLocation } from '@/chat/core/MessageMeta';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { StaticMap } from '@/maps/view/StaticMap';
import { useCardWidth } from '@/maps/view/useCardWidth';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { openPlace } from './openPlace';
import { placeStrings } from './placeStrings';

const HEIGHT = 130;

interface Props {
  loc: MessageLocation | undefined;
  fg: string;
  sub: string;
}

/** A place, or where the sender was, in a chat. */
export function LocationCard({ loc, fg, sub }: Props) {
  const width = useCardWidth();
  const { plcChatLocation } = useStrings();
  const { plcCurrentLocation, plcAccuracy } = usePack(placeStrings);
  // Has to stay below the hooks, because React needs them to run in the same order at each render,
  // with or without a location.
  if (!loc) return null;

  const { lat, lng, placeId, address, accuracyM } = loc;
  // An explicit flag wins, even when it is false. Without one, a message that has a placeId counts
  // as a place, and one without it as a current position.
  const isCurrent = loc.current ?? !placeId;
  const name = loc.name || (isCurrent ? plcCurrentLocation : plcChatLocation);
  // An accuracy of 0 is treated like a missing one. An address takes precedence over it in the
  // line below.
  const accuracy = isCurrent && accuracyM ? fill(plcAccuracy, { n: accuracyM }) : undefined;
  const detail = address || accuracy;
  return (
    <Touchable
      accessibilityLabel={name}
      onPress={() => openPlace({ id: placeId ?? undefined, name, address: address ?? undefined, lat, lng })}
      style={{ width }}
    >
      <StaticMap
        lat={lat}
        lng={lng}
        width={width}
        height={HEIGHT}
        zoom={isCurrent ? 16 : 17}
        style={styles.map}
      />
      <View style={styles.line}>
        <Icon name={isCurrent ? 'navigation' : 'map-pin'} size={16} color={fg} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={[styles.name, { color: fg }]}>
            {name}
          </Text>
          {detail ? (
            <Text numberOfLines={2} style={[styles.detail, { color: sub }]}>
              {detail}
            </Text>
          ) : null}
        </View>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  map: { borderRadius: 12 },
  line: { flexDirection: 'row', gap: 8, marginTop: 8 },
  texts: { flex: 1 },
  name: { fontFamily: fonts.PoppinsSemiBold, fontSize: 14 },
  detail: { fontSize: 12 },
});
