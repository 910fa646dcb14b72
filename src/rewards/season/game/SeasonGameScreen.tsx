/*
 * Puts the daily prize game on the screen, or the empty state when the feature is off or no season
 * runs. Game creates one game object, opens it on mount and closes it on unmount, and the parts
 * below read its store through small selectors and call its methods. The won prizes are loaded
 * apart from it, and their reload is handed to the game. Until the first answer there is a loading
 * or error state; after that, current decides between GamePage and NoSeason.
 */
import { useIsFocused } from '@react-navigation/native';
import { isEmptyObject } from 'es-toolkit';
import { type ReactNode, useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useFeature } from '@/config/appConfigStore';
import { openWebUrl } from '@/core/openWebUrl';
import { env } from '@/env';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useFailure } from '@/lib/useFailure';
import { useLoad } from '@/lib/useLoad';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { goBack } from '@/navigation/navigate';
import type { RunningSeason } from '@/rewards/season/client/SeasonCurrent';
import { SeasonGameApi } from '@/rewards/season/client/SeasonGameApi';
import { paletteFor } from '@/rewards/season/client/seasonPalettes';
import type { SeasonPrize } from '@/rewards/season/client/SeasonPrize';
import { seasonStrings } from '@/rewards/season/client/seasonStrings';
import { GameMusic } from '@/rewards/season/sound/GameMusic';
import { GameSfx } from '@/rewards/season/sound/GameSfx';
import { useGameSoundPref } from '@/rewards/season/sound/gameSound';
import { IconButton } from '@/ui/buttons/IconButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { RefreshControl, ScrollView, StatusBar, StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Typography } from '@/ui/text/Typography';

import { CelebrationDialog } from './CelebrationDialog';
import { createSeasonGame, type SeasonGame } from './createSeasonGame';
import { GameCard } from './GameCard';
import { GameHeader } from './GameHeader';
import { MidnightCountdown } from './MidnightCountdown';
import { PlayerStatus } from './PlayerStatus';
import { SphereCabinet } from './SphereCabinet';
import { StageStrip } from './StageStrip';
import { WonPrizes } from './WonPrizes';

/**
 * Floats over the page, with the back button at one end and the sound switch at the other. The one
 * preference governs both effects and music, but only the music is also bound to the focus: it
 * leaves the tree while another screen is on top, and the effects stay mounted with the latest
 * trigger.
 */
function Controls({ game }: { game: SeasonGame }) {
  const common = useStrings();
  const strings = usePack(seasonStrings);
  const { on, toggle } = useGameSoundPref();
  const trigger = useStore(game.state, ({ sound }) => sound);
  const isFocused = useIsFocused();
  const { top } = useSafeAreaInsets();

  return (
    <View style={[styles.controls, { top: top + 8 }]}>
      <IconButton variant="overMedia" icon="chevron-left" label={common.back} onPress={goBack} />
      <IconButton
        variant="overMedia"
        icon={on ? 'volume-2' : 'volume-x'}
        label={strings.sound}
        selected={on}
        onPress={toggle}
      />
      <GameSfx trigger={trigger} enabled={on} />
      {isFocused && <GameMusic playing={on} />}
    </View>
  );
}

/**
 * The line is announced politely when it changes. Its minimum height holds the place while it is
 * empty, so the cabinet below does not jump.
 */
function Message({ game, color }: { game: SeasonGame; color: string }) {
  const strings = usePack(seasonStrings);
  // The order matters: a finished season outranks everything, then comes what the game has to say,
  // and the banner text stands in only until a first sphere is revealed. With one reveal and no
  // message the line is empty.
  const message = useStore(game.state, ({ isFinished, reveals, message: said }) => {
    if (isFinished) return strings.allDone;
    return said || (isEmptyObject(reveals) ? strings.bannerText : '');
  });
  return (
    <Typography center aria-live="polite" variant="strong" style={[styles.message, { color }]}>
      {message}
    </Typography>
  );
}

/**
 * The prizes come as a finished node, because Game holds their loading and this page only decides
 * where they stand.
 */
interface PageProps {
  game: SeasonGame;
  current: RunningSeason;
  prizes: ReactNode;
}

/**
 * Lays out a running season from top to bottom in the palette of its theme. What changes during
 * play is read from the game's store, and the season and player come in through current.
 */
function GamePage({ game, current, prizes }: PageProps) {
  const strings = usePack(seasonStrings);
  const { bottom } = useSafeAreaInsets();
  const { season } = current;
  const pal = paletteFor(season.theme);
  const celebration = useStore(game.state, (now) => now.celebration);
  const isFocused = useIsFocused();
  const isFinished = useStore(game.state, (now) => now.isFinished);
  // Pulling the page down runs the game's own refresh, and busy keeps the spinner up until that is
  // through.
  const refresh = useSubmit(game.refresh);

  // The controls are a sibling of the ScrollView and not part of it, so they stay in place while
  // the page moves. The countdown goes away with the last stage, as no new picks are awaited then;
  // before that, each midnight it reports starts the game's new day.
  return (
    <View style={[styles.fill, { backgroundColor: pal.bg }]}>
      <StatusBar barStyle="light-content" />
      <ScrollView
        contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}
        refreshControl={<RefreshControl refreshing={refresh.busy} onRefresh={() => refresh.submit()} />}
      >
        <GameHeader season={season} pal={pal} />
        <PlayerStatus current={current} isFinished={isFinished} pal={pal} />
        <StageStrip current={current} isFinished={isFinished} pal={pal} />
        <Message game={game} color={pal.accent2} />
        <SphereCabinet game={game} spheres={season.spheresPerStage} pal={pal} />
        {!isFinished && (
          <GameCard title={strings.newPicksIn} pal={pal}>
            <MidnightCountdown onElapsed={game.startDay} pal={pal} />
          </GameCard>
        )}
        {prizes}
        <GameCard title={strings.rules} pal={pal}>
          <Typography style={{ color: pal.cardText }}>{strings.rulesText}</Typography>
          <TextButton
            title={strings.terms}
            color={pal.accent2}
            onPress={() => void openWebUrl(`https://${env.webHost}/terms-of-use/`)}
          />
        </GameCard>
      </ScrollView>
      <Controls game={game} />
      <CelebrationDialog
        // It waits until the member is back from another screen.
        celebration={isFocused ? celebration : null}
        theme={season.theme}
        pal={pal}
        onClose={game.endCelebration}
      />
    </View>
  );
}

/** What was won in the last season can be used for longer than that lasts. */
function NoSeason({ won = [] }: { won?: SeasonPrize[] }) {
  // Both ways of having no season end here. With the feature off nothing is loaded, so won falls
  // back to an empty list and only the hint is shown. There is no theme to go by either, and the
  // empty one gives the default palette.
  const strings = usePack(seasonStrings);
  return (
    <BrandScreen title={strings.title}>
      <EmptyState icon="gift" title={strings.noSeason} subtitle={strings.noSeasonHint} />
      {won.length > 0 && <WonPrizes prizes={won} theme="" pal={paletteFor('')} />}
    </BrandScreen>
  );
}

/**
 * Owns the game object and the list of won prizes for as long as the screen is mounted.
 */
function Game() {
  const strings = usePack(seasonStrings);
  // Loaded whether or not a season runs, as NoSeason needs the list too.
  const won = useLoad(['season-prizes'], SeasonGameApi.prizes);
  // The initializer runs once, so the game outlives each new render. A game made in the render
  // body would lose its reveals and its celebration each time the store changes.
  const [game] = useState(() => createSeasonGame(won.reload));
  const current = useStore(game.state, (now) => now.current);
  const hasFailed = useStore(game.state, (now) => now.hasFailed);
  const failure = useStore(game.state, (now) => now.failure);
  // A later one is told by a toast, which would come again each time.
  useFailure(current ? undefined : failure, game.load);

  // The game's methods are passed around as bare functions, here close and elsewhere load, refresh
  // and startDay, so they must work without a this.
  useEffect(() => {
    game.open();
    return game.close;
  }, [game]);

  // Only the time before the first answer is covered here. Once current is set, a later failure
  // leaves the page standing instead of replacing it with an error.
  if (!current) {
    return (
      <BrandScreen title={strings.title}>
        {hasFailed ? <ErrorState onRetry={game.load} /> : <LoadingState />}
      </BrandScreen>
    );
  }
  // This has to come before the season is read, as it narrows current to a running one.
  if (!current.enabled) return <NoSeason won={won.data} />;

  const { theme } = current.season;
  // The prizes that came with current fill in until the list has loaded. From then on the list
  // counts, even when it is empty, which is why this is ?? and not ||.
  const prizes = <WonPrizes prizes={won.data ?? current.prizes} theme={theme} pal={paletteFor(theme)} />;
  return <GamePage game={game} current={current} prizes={prizes} />;
}

/** The daily prize game: each pick breaks a sphere. */
export const SeasonGameScreen = () => (useFeature('seasonGame') ? <Game /> : <NoSeason />);

/**
 * The controls span the full width, and box-none lets touches between the two buttons through to
 * the page. Their start and end swap sides in a right-to-left layout.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { gap: 14 },
  controls: {
    position: 'absolute',
    start: 12,
    end: 12,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  message: { minHeight: 42, paddingHorizontal: 24 },
});
