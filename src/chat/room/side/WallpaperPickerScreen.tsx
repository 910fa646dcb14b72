/*
 * Lets someone choose the wallpaper of one chat room, from the built-in ones or a photo of their
 * own, with a live preview above the tiles. A tile only changes `selection`; nothing is set for
 * the room until the footer button runs `save`, which goes back when done. A photo takes a longer
 * path: it is picked, uploaded and turned into a wallpaper id, and that id then becomes the
 * selection like any other.
 */
import { chatTheme } from '@/chat/core/chatTheme';
import { uploadGroupFile } from '@/chat/core/chatUploads';
import { setWallpaper } from '@/chat/info/chatSettingsApi';
import { ChatWallpaper } from '@/chat/info/wallpaper/ChatWallpaper';
import {
  DEFAULT_WALLPAPER,
  isPhotoWallpaper,
  makePhotoWallpaperId,
  WALLPAPERS,
} from '@/chat/info/wallpaper/WALLPAPERS';
import { roomStrings } from '@/chat/room/roomStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { pickers } from '@/platform/pickers';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { FadeFromBottom } from './FadeFromBottom';
import { TILE_GAP, WallpaperTile } from './WallpaperTile';

/**
 * Resolves to undefined when nothing was picked and throws when the upload fails, so the caller
 * can tell a change of mind from an error.
 */
async function pickPhotoWallpaper(): Promise<string | undefined> {
  // A picker that answers with nothing is read as an empty list, which leaves `photo` undefined.
  const [photo] = (await pickers.pickFromLibrary({ quality: 0.9 })) ?? [];
  if (!photo) return undefined;
  // The time in the name keeps one upload apart from the next.
  const url = await uploadGroupFile({
    type: photo.mimeType,
    path: photo.uri,
    mediaType: 'image',
    fileName: `wallpaper-${Date.now()}`,
  });
  // Returning undefined here would look like a cancelled pick, and the failure would pass without
  // a toast.
  if (!url) throw new Error('The upload gave no address');
  return makePhotoWallpaperId(url);
}

export function WallpaperPickerScreen() {
  const { chatSettingFailed } = useStrings();
  const strings = usePack(roomStrings);
  const { roomId, current } = useRouteParams(screens.chatWallpaper);
  // The draft and its save are given the same key. The room id in it keeps the choice for one room
  // apart from that for another.
  const what = ['wallpaper', roomId];
  // A room with no wallpaper set starts on the default one, so a built-in tile is marked from the
  // start.
  const [selection, setSelection] = useTyped(what, current || DEFAULT_WALLPAPER.id);
  const reportFailure = () => toast.show(chatSettingFailed);
  // The upload runs as soon as a photo is picked, not when the wallpaper is saved. Cancelling
  // leaves the earlier selection as it was.
  const upload = useSubmit(async () => {
    const id = await pickPhotoWallpaper();
    if (id) setSelection(id);
  }, reportFailure);
  // The default is stored as null and not under its id. `after` names the upload because its
  // result changes the selection that is to be saved.
  const save = useSubmit(() => setWallpaper(roomId, selection === DEFAULT_WALLPAPER.id ? null : selection), {
    what,
    after: [upload],
    onError: reportFailure,
    onDone: goBack,
  });
  // One tile stands for whichever photo was chosen, so it is marked by the form of the id, while
  // the built-in tiles compare ids. It shows the photo once there is one, a spinner during an
  // upload and an icon otherwise; pressing it again picks another photo.
  const isPhoto = isPhotoWallpaper(selection);

  return (
    <FadeFromBottom>
      <BrandScreen
        title={strings.chatWallpaper}
        sending={save}
        footer={
          <BrandButton title={strings.chatSetWallpaper} loading={save.busy} onPress={() => save.submit()} />
        }
      >
        <View style={styles.preview}>
          <ChatWallpaper id={selection} />
          <Text style={[styles.sample, styles.theirs]}>{strings.chatWallpaperSample1}</Text>
          <Text style={[styles.sample, styles.mine]}>{strings.chatWallpaperSample2}</Text>
        </View>
        <View style={styles.grid}>
          <WallpaperTile
            label={strings.chatWallpaperPhoto}
            selected={isPhoto}
            onPress={() => upload.submit()}
          >
            {isPhoto && !upload.busy ? (
              <ChatWallpaper id={selection} />
            ) : (
              <View style={styles.photo}>
                {upload.busy ? (
                  <ActivityIndicator aria-hidden color={P.onRed} />
                ) : (
                  <Icon name="image" size={30} color={P.onRed} />
                )}
              </View>
            )}
          </WallpaperTile>
          {WALLPAPERS.map(({ id, label }) => (
            <WallpaperTile
              key={id}
              label={label}
              selected={id === selection}
              onPress={() => setSelection(id)}
            >
              <ChatWallpaper id={id} />
            </WallpaperTile>
          ))}
        </View>
      </BrandScreen>
    </FadeFromBottom>
  );
}

const styles = StyleSheet.create({
  preview: {
    height: 220,
    justifyContent: 'center',
    gap: 10,
    padding: 16,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: P.line,
    overflow: 'hidden',
  },
  sample: { paddingHorizontal: 12, paddingVertical: 8, borderRadius: 18, fontSize: 15 },
  theirs: { alignSelf: 'flex-start', color: chatTheme.theirsText, backgroundColor: chatTheme.theirs },
  mine: { alignSelf: 'flex-end', color: chatTheme.mineText, backgroundColor: chatTheme.mine },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: TILE_GAP, marginTop: 16 },
  photo: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: P.red },
});
