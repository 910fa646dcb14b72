/*
 * Plays one film full screen, here or on a cast device, and recovers from a playback that broke
 * off. Address and session come with the route and are replaced by a retry, while the position
 * lives in a ref that the local player, the cast session and the retry share. The session is
 * stopped when it is replaced or the screen closes, because an open one counts as one of the
 * member's screens.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useSubmit } from '@/lib/useSubmit';
import { CastControls } from '@/media/video/player/CastControls';
import { useCastVideo } from '@/media/video/player/useCastVideo';
import { VideoPoster } from '@/media/video/player/VideoPoster';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import type { VideoPlayerHandle } from '@/platform/video/VideoPlayerProps';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { StatusBar, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { cinema } from './cinema';
import { Movaro, playErrorKey } from './Movaro';
import { MovaroNotice } from './MovaroNotice';
import { useMovaroStrings } from './useMovaroStrings';

export function MovaroPlayerScreen() {
  const { strings } = useMovaroStrings();
  // What remains beside the title is the playback that was started before navigating here, so
  // opening the screen starts none.
  const { title, ...opened } = useRouteParams(screens.movaroPlayer);
  // The route's values count for the first render only; after that a retry changes them.
  const [{ url, sessionId }, setPlayback] = useState(opened);
  const navigation = useNavigation();
  const { top, bottom } = useSafeAreaInsets();
  const player = useRef<VideoPlayerHandle>(null);
  // A ref, because progress must not render the screen again, and because the value has to outlive
  // the swap from player to notice and back.
  const position = useRef(0);
  const [hasFailed, setFailed] = useState(false);
  const [hasFrame, setHasFrame] = useState(false);
  // A title without a wide picture is covered by its upright one.
  const { director, poster, durationSec, backdrop = poster } = title;
  const { casting } = useCastVideo(
    { kind: 'movie', url, title: title.title, subtitle: director, poster, durationSec },
    () => position.current,
    (seconds) => (position.current = seconds),
  );
  // At 0 there is nothing to return to, and while the notice stands in for the player there is
  // nothing to seek.
  const goOn = () => position.current > 0 && player.current?.seek(position.current);
  const goOnHere = useEffectEvent(() => casting || goOn());
  // When casting ends, the local player jumps to where the other device got: paused at 300 s and
  // cast until 900 s, it goes on at 900. The run on mount does nothing, as the position is still
  // 0.
  useEffect(() => void goOnHere(), [casting]);

  // The cleanup keeps the session it was made for: on closing that is the current one, after a
  // retry the replaced one. Retry has stopped the latter already, so stop can be called twice for
  // one session.
  useEffect(() => () => void Movaro.stop(sessionId), [sessionId]);

  /** The address of a film that was paused for long has run out, so a new one is asked for. */
  const retry = useSubmit(async () => {
    // It would count as one of the member's screens.
    await Movaro.stop(sessionId);
    // If this fails, hasFailed stays true and the notice takes its text from retry.error.
    const playback = await Movaro.play(title.id);
    // The member may have left during the start. The new session is not in the state yet, so the
    // cleanup above would not end it.
    if (!navigation.isFocused()) return Movaro.stop(playback.sessionId);
    setPlayback(playback);
    // This mounts a new player with the new address, and its onLoad seeks to the kept position.
    return setFailed(false);
  });

  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      <StatusBar hidden />
      {hasFailed ? (
        <MovaroNotice text={strings[playErrorKey(retry.error)]} onRetry={retry.submit} busy={retry.busy} />
      ) : (
        <VideoPlayer
          ref={player}
          uri={url}
          contentFit="contain"
          controls={!casting}
          paused={casting}
          // After a failure it goes on where it was.
          onLoad={goOn}
          onFirstFrame={() => setHasFrame(true)}
          onProgress={(seconds) => {
            // A report of 0 must not wipe the position that onLoad is about to seek to, and during
            // a cast the other device's position is the one that counts.
            if (seconds > 0 && !casting) position.current = seconds;
          }}
          onError={() => setFailed(true)}
          style={styles.screen}
        />
      )}
      {backdrop && !hasFailed ? (
        <VideoPoster uri={backdrop} resizeMode="contain" visible={!hasFrame} />
      ) : null}
      {casting && (
        <View style={[StyleSheet.absoluteFill, styles.casting]}>
          <Icon name="tv" size={56} color={P.white} />
          <Typography variant="heading" color="white" center>
            {strings.casting}
          </Typography>
          <Typography color="white" center>
            {title.title}
          </Typography>
          <Typography variant="caption" center style={{ color: cinema.dim }}>
            {strings.castingSub}
          </Typography>
        </View>
      )}
      <View style={[styles.bar, { top: top + 8 }]}>
        <IconButton
          icon="x"
          label={strings.close}
          testID="movaro-player-close"
          variant="overMedia"
          onPress={goBack}
        />
        <CastControls />
      </View>
    </View>
  );
}

/**
 * The casting panel lets all touches through, and the bar takes them only on its buttons. Its
 * start and end swap sides in right-to-left languages.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: P.black },
  casting: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 32,
    backgroundColor: 'rgba(0,0,0,0.85)',
    pointerEvents: 'none',
  },
  bar: {
    position: 'absolute',
    start: 12,
    end: 12,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
});
