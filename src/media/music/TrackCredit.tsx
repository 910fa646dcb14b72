/*
 * Shows the licence name and attribution of a track in a box, with a link to the licence text when
 * the track has an address for it. It keeps no state and draws from the track alone.
 */
import { openWebUrl } from '@/core/openWebUrl';
import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { musicStrings } from './musicStrings';
import type { MusicTrack } from './MusicTrack';

/** The credit that a track's licence asks for. */
export function TrackCredit({ track }: { track: MusicTrack }) {
  const strings = usePack(musicStrings);
  // The default fills in for undefined, which is how an unnamed licence arrives here.
  const { attribution, license = 'CC BY 4.0', licenseUrl } = track;
  // The attribution decides: without it the box is left out, even if a licence is set.
  if (!attribution) return null;
  return (
    <View style={styles.box}>
      <View style={styles.texts}>
        <Typography variant="strong">{license}</Typography>
        <Typography variant="caption">{attribution}</Typography>
      </View>
      {licenseUrl ? (
        <Touchable role="link" hitSlop={14} onPress={() => void openWebUrl(licenseUrl)}>
          <Typography variant="caption" color="info">{`${strings.soundLicense} ↗`}</Typography>
        </Touchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 16,
    backgroundColor: P.surfaceAlt,
  },
  texts: { flex: 1 },
});
