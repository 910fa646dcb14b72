/*
 * Draws the venue of a post as a one-line link that opens the place. The city sits inside the
 * name's text, so both share the line and are cut together: 'Luna · Milan'.
 */
import { openPlace } from '@/maps/places/openPlace';
import { cardStyles } from '@/social/post/card/cardStyles';
import type { Post } from '@/social/post/Post';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

export function VenueLine({ venue, color }: { venue: Post['venue']; color?: 'white' }) {
  // A latitude of 0 passes, since only undefined counts as missing; a venue without a name shows
  // nothing.
  if (!venue?.name || venue.lat === undefined) return null;
  return (
    <Touchable role="link" hitSlop={8} onPress={() => openPlace(venue)} style={styles.line}>
      <Icon name="map-pin" size={12} color={color ? P.white : P.redText} />
      <Typography variant="caption" color={color ?? 'ink'} numberOfLines={1} style={cardStyles.shrinks}>
        {venue.name}
        {venue.city ? (
          <Typography variant="caption" color={color ?? 'mute'}>{` · ${venue.city}`}</Typography>
        ) : null}
      </Typography>
    </Touchable>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', alignItems: 'center', gap: 4 } });
