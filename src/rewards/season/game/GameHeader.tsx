/*
 * Heads the game page with the season's art, and sets the timer and the title ribbon on top of it
 * at the lower edge. The title is picked from the season's own titles by the app's language, with
 * the title from the strings handed along as a third choice.
 */
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { HeaderArt } from '@/rewards/season/art/HeaderArt';
import type { Season } from '@/rewards/season/client/SeasonCurrent';
import type { SeasonPalette } from '@/rewards/season/client/seasonPalettes';
import { seasonStrings } from '@/rewards/season/client/seasonStrings';
import { pickTitle } from '@/rewards/season/rules/pickTitle';
import { StyleSheet, View } from '@/ui/primitives';

import { Ribbon } from './Ribbon';
import { SeasonTimer } from './SeasonTimer';

const HEIGHT = 190;

export function GameHeader({ season, pal }: { season: Season; pal: SeasonPalette }) {
  const strings = usePack(seasonStrings);
  const language = useLanguage();
  const { width } = useWindowDimensions();
  // The top inset is added so that the art can reach under the status bar while the part below it
  // keeps its full 190.
  const height = HEIGHT + useSafeAreaInsets().top;

  return (
    <View style={[styles.header, { height }]}>
      <HeaderArt width={width} height={height} pal={pal} />
      <SeasonTimer endsAt={season.endsAt} pal={pal} />
      <Ribbon title={pickTitle(season.title, language, strings.title)} pal={pal} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', justifyContent: 'flex-end', gap: 10, padding: 16 },
});
