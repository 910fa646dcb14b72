/*
 * Shows a live camera with effects when the AR kit is present, and a notice with a close button
 * when it is not. The effects view starts the kit's player on mount and stops it on unmount, while
 * a row of chips loads one effect at a time. Calls into the kit are wrapped so that an exception
 * thrown by them does not reach React.
 */
import { attempt, once } from 'es-toolkit';
import { useEffect, useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { cameraStrings } from '@/media/camera/cameraStrings';
import { DarkNotice } from '@/media/camera/DarkNotice';
import { goBack } from '@/navigation/navigate';
import { type ArKit, arKit } from '@/platform/arKit';
import { MediaChip } from '@/ui/buttons/MediaChip';
import { StatusBar, StyleSheet, View } from '@/ui/primitives';
import { DarkScreen } from '@/ui/screen/DarkScreen';

// The names of the effects are the same in every language.
const EFFECTS = [
  { key: 'none', label: 'Nessuno', path: '' },
  { key: 'troll', label: 'Troll', path: 'effects/TrollGrandma' },
];

/**
 * Held at module level, so a second visit to the screen reuses the first initialisation.
 */
const initializeOnce = once(() => arKit?.player.initialize([]));

export function BanubaEffectsScreen() {
  return (
    <>
      {arKit ? <Effects {...arKit} /> : <Unavailable />}
      <StatusBar hidden />
    </>
  );
}

/** A failure inside the kit leaves the screen as it is: there is nothing that the member could do about it. */
function Effects({ player, EffectPlayerView }: ArKit) {
  const [selectedKey, setSelectedKey] = useState('none');

  useEffect(() => {
    // The order counts: the kit is initialised before the view is attached, and the player starts
    // last. A throw in one step skips the steps after it.
    const [failure] = attempt(() => {
      initializeOnce();
      player.attachView();
      player.openCamera();
      player.startPlayer();
    });
    // Only a player whose start ran through is stopped on unmount.
    return failure ? undefined : () => void attempt(() => player.stopPlayer());
  }, [player]);

  function pick(key: string, path: string) {
    // The chip is marked before the effect loads, so it stays marked even when loading throws.
    setSelectedKey(key);
    attempt(() => player.loadEffect(path));
  }

  return (
    <DarkScreen backdrop={<EffectPlayerView style={StyleSheet.absoluteFill} />}>
      <View style={styles.strip}>
        {EFFECTS.map(({ key, label, path }) => (
          <MediaChip key={key} label={label} selected={key === selectedKey} onPress={() => pick(key, path)} />
        ))}
      </View>
    </DarkScreen>
  );
}

function Unavailable() {
  const { close } = useStrings();
  const { arFilters } = usePack(cameraStrings);
  return (
    <DarkScreen>
      <DarkNotice icon="aperture" title={arFilters} action={close} onAction={goBack} />
    </DarkScreen>
  );
}

const styles = StyleSheet.create({
  strip: {
    marginTop: 'auto',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 8,
    padding: 24,
  },
});
