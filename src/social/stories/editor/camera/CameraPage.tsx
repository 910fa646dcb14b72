/*
 * Gets a photo or video from the device's capture picker or its library, prepares it, hands it to
 * the callback in the route params and closes the screen. The shutter and the gallery button both
 * go through one submit, `take`, each giving it a function that yields an asset, so they share its
 * busy state and its way of failing. The live mode takes nothing here and navigates to another
 * screen instead.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { cameraStrings } from '@/media/camera/cameraStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useLeaveScreen } from '@/navigation/useLeaveScreen';
import { useRouteParams } from '@/navigation/useRouteParams';
import { type PickedAsset, pickers } from '@/platform/pickers';
import { storyEditorStrings } from '@/social/stories/editor/storyEditorStrings';
import { PAINT } from '@/social/stories/layers/canvas';
import { MediaChip } from '@/ui/buttons/MediaChip';
import { ToolButton } from '@/ui/buttons/ToolButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { appGlyphs } from '@/ui/icons/appGlyphs';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { DarkScreen } from '@/ui/screen/DarkScreen';
import { CustomLoader } from '@/ui/states/CustomLoader';
import { P } from '@/ui/theme/P';

import { prepareCapture } from './prepareCapture';

const MODES = ['photo', 'video', 'live'] as const;

/** Gets one photo or video for the screen that opened it, and closes. */
export function CameraPage() {
  const strings = usePack(storyEditorStrings);
  const { gallery } = usePack(cameraStrings);
  const params = useRouteParams(screens.cameraPage);
  const leave = useLeaveScreen();
  const [mode, setMode] = useState<(typeof MODES)[number]>('photo');
  // The raw asset, kept for the preview and the loader; what the caller receives is the prepared
  // media. A photo is shown as it is, while a video leaves the icon in the preview.
  const [taken, setTaken] = useState<PickedAsset>();
  const labels = { photo: strings.cameraPhoto, video: strings.cameraVideo, live: 'LIVE' };

  // The picker is opened inside the submit, not before it, so an error from the picker and one
  // from the preparation end in the same callback. That callback clears the preview, and the page
  // stays open for another try.
  const take = useSubmit(
    async (source: () => Promise<PickedAsset | null | undefined>) => {
      const asset = await source();
      // Without an asset there is nothing to prepare: the page stays open and the preview keeps
      // what it had.
      if (!asset) return;
      // Set before the slow step, so that the photo, or the loader for a video, is on screen while
      // `prepareCapture` still works.
      setTaken(asset);
      const media = await prepareCapture(asset);
      // The media is handed over before the screen closes. With no callback in the params, the
      // page just leaves.
      params?.onRefreshMyStory?.(media);
      leave();
    },
    () => setTaken(undefined),
  );

  function capture() {
    if (mode === 'live') navigate(screens.goLive);
    else take.submit(() => pickers.capture({ kind: mode, quality: 1 }));
  }

  // The library answers with a list, of which the first item is taken. A null answer and an empty
  // list both become undefined, which `take` treats as nothing chosen.
  const pick = () =>
    take.submit(async () => (await pickers.pickFromLibrary({ kind: 'mixed', quality: 1 }))?.[0]);

  return (
    <DarkScreen>
      <View style={styles.preview}>
        {taken?.kind === 'photo' ? (
          <UIImage source={{ uri: taken.uri }} contentFit="contain" style={StyleSheet.absoluteFill} />
        ) : (
          <Icon name="image" size={96} color={PAINT.mute} />
        )}
      </View>
      <View style={styles.row}>
        {MODES.map((name) => (
          <MediaChip key={name} label={labels[name]} selected={name === mode} onPress={() => setMode(name)} />
        ))}
      </View>
      <View style={styles.row}>
        <Touchable
          accessibilityLabel={strings.cameraCapture}
          onPress={capture}
          style={[styles.shutter, mode === 'video' && styles.ringed]}
        >
          <Icon {...appGlyphs.FennikIcon} size={34} color={P.onRed} />
        </Touchable>
        <ToolButton icon="image" label={gallery} onPress={pick} style={styles.gallery} />
      </View>
      {take.busy && taken?.kind === 'video' && <CustomLoader />}
    </DarkScreen>
  );
}

const styles = StyleSheet.create({
  preview: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: 12,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: 'rgba(48,48,48,0.5)',
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, marginVertical: 10 },
  shutter: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 40,
    backgroundColor: P.red,
  },
  ringed: { borderWidth: 4, borderColor: PAINT.yellow },
  gallery: { position: 'absolute', end: 32 },
});
