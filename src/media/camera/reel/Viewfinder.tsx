/*
 * Puts the live camera behind its controls and connects them to the shutter. The camera reports
 * when it is ready, useShutter uses its handle to take the photo or clip, and the flags that come
 * back decide which controls are shown. Settings stay with the parent, so modes, tools and sound
 * all go up through `onChange`. During a countdown or a recording, only the shutter and the number
 * are left to see.
 */
import { useEffect, useRef, useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { cameraStrings } from '@/media/camera/cameraStrings';
import { reportCaptureFailure } from '@/media/camera/openComposer';
import { MusicPicker } from '@/media/music/picker/MusicPicker';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { arKit } from '@/platform/arKit';
import { CameraView } from '@/platform/camera/CameraView';
import type { CameraHandle } from '@/platform/camera/CameraViewProps';
import { MediaChip } from '@/ui/buttons/MediaChip';
import { ToolButton } from '@/ui/buttons/ToolButton';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { DarkScreen } from '@/ui/screen/DarkScreen';
import { AntonText } from '@/ui/text/AntonText';
import { P } from '@/ui/theme/P';

import { CaptureControls } from './CaptureControls';
import { type CaptureSettings, MODES } from './captureSettings';
import { Shutter } from './Shutter';
import { type Surroundings, useShutter } from './useShutter';

/**
 * `as const` keeps the values as exact keys, which lets TypeScript check the lookup in the
 * strings.
 */
const SHUTTER_LABELS = { photo: 'takePhoto', video: 'startRecording', text: 'writePost' } as const;

/**
 * The inherited fields are not used here but collected in `surroundings` and passed to useShutter.
 */
interface Props extends Surroundings {
  settings: CaptureSettings;
  hasMicrophone: boolean;
  onChange: (change: Partial<CaptureSettings>) => void;
  onOpenLibrary: () => void;
  /** Whether a photo or a clip is being taken, so that the camera must stay. */
  onBusy: (isBusy: boolean) => void;
}

/** The live camera with its controls. Unmounting it frees the camera and calls off a countdown. */
export function Viewfinder({
  settings,
  hasMicrophone,
  onChange,
  onOpenLibrary,
  onBusy,
  ...surroundings
}: Props) {
  const strings = usePack(cameraStrings);
  const camera = useRef<CameraHandle>(null);
  // Set by the camera's first report. Until then the shutter is disabled, except for text, which
  // needs no camera.
  const [isReady, setReady] = useState(false);
  const musicPicker = useSheet();
  const shutter = useShutter(camera, isReady, settings, surroundings);
  const { onShutter, countdown, isRecording, isBusy, isIdle } = shutter;
  // The parent has to know this, because it keeps the viewfinder mounted behind another screen
  // only while busy.
  useEffect(() => onBusy(isBusy), [isBusy, onBusy]);
  const { mode, facing, flash, lengthSec, music } = settings;

  // Text mode leaves the camera set up for photos. The flash setting also turns on the torch, but
  // only during a recording, so the light is off while a clip is being framed. Without access to
  // the microphone the camera is muted.
  const preview = (
    <CameraView
      ref={camera}
      style={StyleSheet.absoluteFill}
      facing={facing}
      mode={mode === 'video' ? 'video' : 'photo'}
      flash={flash ? 'on' : 'off'}
      torch={flash && isRecording}
      muted={!hasMicrophone}
      onReady={() => setReady(true)}
      onError={reportCaptureFailure}
    />
  );
  // Hidden outside idle, so the sound can't be changed through it during a recording.
  const soundPill = isIdle && (
    <MediaChip
      icon="music"
      label={music?.title ?? strings.addSound}
      onPress={musicPicker.open}
      style={styles.sound}
    />
  );

  // When the picker reports null, the change still names `music`, with undefined as its value. The
  // parent merges by spreading, so a change without that key would leave the old sound in place.
  return (
    <DarkScreen backdrop={preview} middle={soundPill}>
      {isIdle ? (
        <CaptureControls settings={settings} onChange={onChange} />
      ) : (
        <View style={styles.middle}>
          {countdown !== null && (
            <AntonText role="timer" size={140} style={styles.countdown}>
              {countdown}
            </AntonText>
          )}
        </View>
      )}
      <View style={styles.shutterRow}>
        {isIdle && arKit && (
          <ToolButton
            icon="smile"
            label={strings.effects}
            onPress={() => navigate(screens.banubaEffects)}
            style={styles.side}
          />
        )}
        <Shutter
          label={isRecording ? strings.stopRecording : strings[SHUTTER_LABELS[mode]]}
          isRecording={isRecording}
          lengthSec={lengthSec}
          disabled={!isReady && mode !== 'text'}
          onPress={onShutter}
        />
        {isIdle && (
          <ToolButton icon="image" label={strings.gallery} onPress={onOpenLibrary} style={styles.side} />
        )}
      </View>
      <View style={styles.modes}>
        {isIdle &&
          MODES.map((name) => (
            <MediaChip
              key={name}
              label={strings[name]}
              selected={name === mode}
              onPress={() => onChange({ mode: name })}
            />
          ))}
      </View>
      <MusicPicker
        visible={musicPicker.visible}
        isVideo={mode === 'video'}
        mediaDurationSec={lengthSec}
        initial={music}
        onSelect={(chosen) => onChange({ music: chosen ?? undefined })}
        onClose={musicPicker.close}
      />
    </DarkScreen>
  );
}

/**
 * The row of modes has a fixed height, so the shutter doesn't move when the chips disappear.
 * `middle` fills the space that the controls leave, for the same reason.
 */
const styles = StyleSheet.create({
  sound: { maxWidth: 200 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  countdown: { color: P.white },
  shutterRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingVertical: 8 },
  side: { flex: 1 },
  modes: { height: 52, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
});
