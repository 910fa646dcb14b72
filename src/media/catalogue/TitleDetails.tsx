/*
 * Shows the details of one title and starts it. The play button first asks for a playback and
 * opens the player only with the address and session it got; from then on it is up to the player
 * screen to stop that session. If the start fails, the member stays here and reads the reason
 * below the button.
 */
import { useNavigation } from '@react-navigation/native';

import { dotted } from '@/core/format/dotted';
import { fill } from '@/i18n/fill';
import { useSubmit } from '@/lib/useSubmit';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { UIImage } from '@/ui/images/UIImage';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { cinema } from './cinema';
import { Movaro, playErrorKey } from './Movaro';
import { fmtMinutes, type MovaroTitle } from './MovaroTitle';
import { useMovaroStrings } from './useMovaroStrings';

const DIM = { color: cinema.dim };

export function TitleDetails({ title }: { title: MovaroTitle }) {
  const { strings } = useMovaroStrings();
  const navigation = useNavigation();
  const play = useSubmit(async () => {
    // This takes up one of the member's screens and may first stop playbacks that this phone had
    // left open. A rejection skips the navigation and ends up in play.error.
    const playback = await Movaro.play(title.id);
    // A member who has left meanwhile must not lose one of their screens to a playback that nobody watches.
    if (navigation.isFocused()) navigate(screens.movaroPlayer, { ...playback, title });
    else await Movaro.stop(playback.sessionId);
  });

  // The picture's frame is 16:9, so the wide one is preferred and the upright one only fills in.
  const picture = title.backdrop ?? title.poster;
  // 5400 s gives 90 and 20 s gives 1; an unknown or zero running time gives undefined.
  const minutes = fmtMinutes(title.durationSec);
  // The check on minutes keeps fill from putting undefined into the text when the running time is
  // unknown.
  const facts = dotted(title.year, title.genre, minutes && fill(strings.minutes, { n: minutes }));

  return (
    <ScrollView>
      {picture ? <UIImage source={{ uri: picture }} style={styles.picture} /> : null}
      <View style={styles.details}>
        <Typography variant="title" color="white">
          {title.title}
        </Typography>
        {facts ? <Typography style={DIM}>{facts}</Typography> : null}
        <BrandButton
          testID="movaro-play"
          icon={{ type: 'Ionicons', name: 'play' }}
          title={strings.play}
          loading={play.busy}
          onPress={play.submit}
        />
        {play.error !== undefined && (
          <Typography role="alert" style={{ color: cinema.accent }}>
            {strings[playErrorKey(play.error)]}
          </Typography>
        )}
        {title.synopsis ? <Typography color="white">{title.synopsis}</Typography> : null}
        {title.director ? (
          <Typography style={DIM}>{fill(strings.directedBy, { name: title.director })}</Typography>
        ) : null}
        <Typography variant="caption" style={DIM}>
          {strings.watchOnTv}
        </Typography>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: 16 / 9 },
  details: { gap: 14, padding: 16 },
});
