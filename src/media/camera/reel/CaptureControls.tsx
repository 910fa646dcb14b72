/*
 * Shows the camera's tools and, for a video, the choice of speed and length. The settings belong
 * to the parent: each press reports only the field that changes, and the new value comes back
 * through the props. Whether the row of speeds is open is the one thing kept here.
 */
import { useState } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { cameraStrings } from '@/media/camera/cameraStrings';
import { MediaChip } from '@/ui/buttons/MediaChip';
import { ToolButton } from '@/ui/buttons/ToolButton';
import { ChipRow } from '@/ui/list/ChipRow';
import { StyleSheet, View } from '@/ui/primitives';

import { type CaptureSettings, LENGTHS, SPEEDS, nextSelfTimer } from './captureSettings';

interface Props {
  settings: CaptureSettings;
  /**
   * Takes part of the settings, which the parent must merge into the rest.
   */
  onChange: (change: Partial<CaptureSettings>) => void;
}

/** The side rail, and the speeds and lengths of a recording. */
export function CaptureControls({ settings, onChange }: Props) {
  const strings = usePack(cameraStrings);
  // The viewfinder unmounts these controls during a countdown or a recording, so the row of speeds
  // is closed again afterwards. The chosen speed itself lives in the settings and stays.
  const [showsSpeeds, setShowsSpeeds] = useState(false);
  const { mode, facing, flash, selfTimerSec, speed, lengthSec } = settings;
  // Speed and length are hidden in the other modes, but their values are kept for the return to
  // video.
  const isVideo = mode === 'video';

  // The speed tool stays marked while its row is closed if the speed is not 1, so that an unusual
  // speed can still be noticed. The timer shows its seconds once it is above 0.
  return (
    <>
      <View style={styles.rail}>
        <ToolButton
          icon="refresh-cw"
          label={strings.flip}
          onPress={() => onChange({ facing: facing === 'back' ? 'front' : 'back' })}
        />
        <ToolButton
          icon={flash ? 'zap' : 'zap-off'}
          label={strings.flash}
          selected={flash}
          onPress={() => onChange({ flash: !flash })}
        />
        <ToolButton
          tapsGoOn
          icon="clock"
          label={selfTimerSec > 0 ? fill(strings.seconds, { n: selfTimerSec }) : strings.timer}
          selected={selfTimerSec > 0}
          onPress={() => onChange({ selfTimerSec: nextSelfTimer(selfTimerSec) })}
        />
        {isVideo && (
          <ToolButton
            icon="fast-forward"
            label={strings.speed}
            selected={showsSpeeds || speed !== 1}
            onPress={() => setShowsSpeeds(!showsSpeeds)}
          />
        )}
      </View>
      {isVideo && showsSpeeds && (
        <ChipRow>
          {SPEEDS.map((factor) => (
            <MediaChip
              key={factor}
              label={`${factor}×`}
              selected={factor === speed}
              onPress={() => onChange({ speed: factor })}
            />
          ))}
        </ChipRow>
      )}
      {isVideo && (
        <ChipRow>
          {LENGTHS.map(({ seconds, label }) => (
            <MediaChip
              key={seconds}
              label={label}
              selected={seconds === lengthSec}
              onPress={() => onChange({ lengthSec: seconds })}
            />
          ))}
        </ChipRow>
      )}
    </>
  );
}

const styles = StyleSheet.create({ rail: { flex: 1, alignSelf: 'flex-end', gap: 16, padding: 12 } });
