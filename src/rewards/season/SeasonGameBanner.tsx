/*
 * Draws a pressable card that leads to the season game, coloured by the running season's theme.
 * The status hook decides whether there is anything to show, its theme selects a palette, and that
 * one palette is passed on to the sphere and the pill so that the whole card matches.
 */
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Touchable } from '@/ui/buttons/Touchable';
import { Gradient } from '@/ui/Gradient';
import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';

import { SphereArt } from './art/SphereArt';
import { paletteFor } from './client/seasonPalettes';
import { useSeasonGameStatus } from './client/seasonStatus';
import { seasonStrings } from './client/seasonStrings';
import { SeasonPill } from './SeasonPill';

/** Invites to the game while a season is running. */
export function SeasonGameBanner() {
  const strings = usePack(seasonStrings);
  const status = useSeasonGameStatus();
  // Both hooks stand above this return, because React needs them called in the same order on each
  // render, with or without a season.
  if (!status) return null;
  const pal = paletteFor(status.theme);

  return (
    <Touchable pressedOpacity={0.85} onPress={() => navigate(screens.seasonGame)} style={styles.space}>
      <Gradient
        direction="diagonal"
        colors={[pal.skyTop, pal.skyBottom]}
        style={[styles.card, { borderColor: pal.cabinetEdge }]}
      >
        <SphereArt size={46} pal={pal} />
        <View style={styles.texts}>
          <AntonText size={17} style={{ color: pal.accent }}>
            {strings.bannerTitle}
          </AntonText>
          <Typography style={{ color: pal.text }}>{strings.bannerText}</Typography>
        </View>
        <SeasonPill title={strings.bannerCta} pal={pal} />
      </Gradient>
    </Touchable>
  );
}

/**
 * Side by side, the row needs 250 plus the pill's width: 46 for the sphere, 150 for the texts, 24
 * for two gaps and 30 for padding and border. On a narrower card the pill wraps.
 */
const styles = StyleSheet.create({
  space: { marginVertical: 8 },
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 3,
    borderRadius: 18,
  },
  // With large letters or on a narrow phone, the button stands below.
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 150 },
});
