/*
 * Shows one sheet with three views, switched by local state: the main list, the speeds and the
 * reasons for seeing the video. Rows that leave the sheet hand their action to sheet.closeThen,
 * while rows that open another view only change the state. Speed and auto-next are set right here
 * through the playback preferences; the other actions are left to the callbacks from
 * VideoFeedItem.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useAutoNext, useVideoSpeed } from '@/media/video/playbackPrefs';
import { useSubtitlesEnabled } from '@/media/video/subtitles/subtitlesPref';
import { videoStrings } from '@/media/video/videoStrings';
import { Chip } from '@/ui/buttons/Chip';
import { TextButton } from '@/ui/buttons/TextButton';
import { BrandSwitch } from '@/ui/inputs/BrandSwitch';
import { Sheet } from '@/ui/overlays/Sheet';
import type { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * A current speed outside this list still shows in the main view, but then no chip is selected.
 */
const SPEEDS = [0.5, 1, 1.5, 2];

/**
 * One decimal is kept throughout, so 1.5 gives 1.5× and 2 gives 2.0×.
 */
const speedLabel = (speed: number) => `${speed.toFixed(1)}×`;

interface Props {
  sheet: ReturnType<typeof useSheet>;
  /**
   * Decides two rows: report is there for other members' videos, promote for one's own.
   */
  isOwn: boolean;
  /** The viewer follows the author. */
  followed: boolean;
  /**
   * When false, the download row is locked and carries vfxDownloadOff as its second line.
   */
  canDownload: boolean;
  onReport: () => void;
  onClear: () => void;
  /**
   * VideoFeedItem passes one of two actions: on the member's own post it starts subtitles for that
   * post, else it toggles the preference.
   */
  onSubtitles: () => void;
  onManageFeed: () => void;
  onPromote: () => void;
  onDownload: () => void;
}

export function VideoLongPressSheet({ sheet, isOwn, followed, canDownload, ...actions }: Props) {
  const common = useStrings();
  const strings = usePack(videoStrings);
  const [view, setView] = useState<'main' | 'speed' | 'why'>('main');
  const [speed, setSpeed] = useVideoSpeed();
  // ScopeFeed reads the same preference when a video ends: while it is off, the feed stays where
  // it is.
  const [autoNext, setAutoNext] = useAutoNext();
  const [subs] = useSubtitlesEnabled();
  const titles = { main: strings.vfxTitle, speed: strings.vfxSpeedTitle, why: strings.vfxWhyTitle };
  // Returns a handler instead of acting at once, so that it can be given to onPress during a
  // render.
  const closing = (action: () => void) => () => sheet.closeThen(action);

  return (
    <Sheet
      {...sheet.props}
      title={titles[view]}
      onHidden={() => {
        // The view is state, so a sheet closed from the speeds would otherwise come back on the
        // speeds.
        setView('main');
        // This handler replaces the one spread from sheet.props, so that one has to be called by
        // hand.
        sheet.props.onHidden();
      }}
      footer={
        view === 'main' ? (
          <TextButton title={common.cancel} color={P.ink} onPress={sheet.close} />
        ) : (
          <TextButton title={common.back} color={P.ink} onPress={() => setView('main')} />
        )
      }
    >
      {view === 'main' && (
        <View>
          {!isOwn && (
            <BrandRow icon="flag" label={common.report} danger onPress={closing(actions.onReport)} />
          )}
          <BrandRow
            icon="fast-forward"
            label={strings.vfxSpeed}
            sub={speedLabel(speed)}
            onPress={() => setView('speed')}
          />
          <BrandRow icon="maximize" label={strings.vfxClear} onPress={closing(actions.onClear)} />
          <BrandRow
            icon="skip-forward"
            label={strings.vfxAutoNext}
            right={<BrandSwitch value={autoNext} onValueChange={setAutoNext} />}
          />
          <BrandRow
            icon="type"
            label={strings.vfxSubtitles}
            sub={subs ? strings.vfxSubsOn : strings.vfxSubsOff}
            onPress={closing(actions.onSubtitles)}
          />
          <BrandRow icon="sliders" label={strings.vfxManageFeed} onPress={closing(actions.onManageFeed)} />
          <BrandRow icon="info" label={strings.vfxWhy} onPress={() => setView('why')} />
          {isOwn && (
            <BrandRow icon="trending-up" label={strings.vfxPromote} onPress={closing(actions.onPromote)} />
          )}
          <BrandRow
            icon="download"
            label={strings.vfxDownload}
            sub={canDownload ? undefined : strings.vfxDownloadOff}
            locked={!canDownload}
            onPress={closing(actions.onDownload)}
          />
        </View>
      )}
      {view === 'speed' && (
        <View style={styles.speeds}>
          {SPEEDS.map((choice) => (
            <Chip
              key={choice}
              label={speedLabel(choice)}
              selected={choice === speed}
              style={styles.speed}
              onPress={() => {
                setSpeed(choice);
                sheet.close();
              }}
            />
          ))}
        </View>
      )}
      {view === 'why' && (
        <View style={styles.reasons}>
          <Typography>{followed ? strings.vfxWhyFollow : strings.vfxWhyPopular}</Typography>
          <Typography color="mute">{strings.vfxWhyRecent}</Typography>
        </View>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  speeds: { flexDirection: 'row', gap: 8 },
  speed: { flex: 1, minHeight: 44 },
  reasons: { gap: 8 },
});
