import { type ReactNode, useState } from 'react';
import { useWindowDimensions } from 'react-native';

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
import { screens } from '@/navigation/screens';
import { useLeaveScreen } from '@/navigation/useLeaveScreen';
import { useRouteParams } from '@/navigation/useRouteParams';
import { pickers } from '@/platform/pickers';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { FadeFromBottom } from './FadeFromBottom';

async function pickPhotoWallpaper(): Promise<string | undefined> {
  const [photo] = (await pickers.pickFromLibrary({ quality: 0.9 })) ?? [];
  if (!photo) return undefined;
  const url = await uploadGroupFile({
    type: photo.mimeType,
    path: photo.uri,
    mediaType: 'image',
    fileName: `wallpaper-${Date.now()}`,
  });
  if (!url) throw new Error('The upload gave no address');
  return makePhotoWallpaperId(url);
}

function Tile({
  label,
  selected,
  onPress,
  children,
}: {
  label: string;
  selected: boolean;
  onPress: () => void;
  children: ReactNode;
}) {
  const width = Math.floor((useWindowDimensions().width - 32 - 24) / 3);
  return (
    <Touchable
      aria-label={label}
      selected={selected}
      onPress={onPress}
      style={[styles.tile, { width, height: width * 1.5 }, selected && styles.selected]}
    >
      {children}
      {selected && (
        <View style={styles.check}>
          <Icon name="check" size={14} color={P.onRed} />
        </View>
      )}
      <Text numberOfLines={1} style={styles.label}>
        {label}
      </Text>
    </Touchable>
  );
}

export function WallpaperPickerScreen() {
  const { chatSettingFailed } = useStrings();
  const strings = usePack(roomStrings);
  const { roomId, current } = useRouteParams(screens.chatWallpaper);
  const leave = useLeaveScreen();
  const [selection, setSelection] = useState(current || DEFAULT_WALLPAPER.id);
  const reportFailure = () => toast.show(chatSettingFailed);
  const upload = useSubmit(async () => {
    const id = await pickPhotoWallpaper();
    if (id) setSelection(id);
  }, reportFailure);
  const save = useSubmit(async () => {
    await setWallpaper(roomId, selection === DEFAULT_WALLPAPER.id ? null : selection);
    leave();
  }, reportFailure);
  const isPhoto = isPhotoWallpaper(selection);

  return (
    <FadeFromBottom>
      <BrandScreen
        title={strings.chatWallpaper}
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
          <Tile label={strings.chatWallpaperPhoto} selected={isPhoto} onPress={() => upload.submit()}>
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
          </Tile>
          {WALLPAPERS.map(({ id, label }) => (
            <Tile key={id} label={label} selected={id === selection} onPress={() => setSelection(id)}>
              <ChatWallpaper id={id} />
            </Tile>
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
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 16 },
  tile: { borderWidth: 2, borderRadius: 14, borderColor: P.line, overflow: 'hidden' },
  selected: { borderColor: P.red },
  photo: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: P.red },
  check: { position: 'absolute', top: 8, end: 8, padding: 4, borderRadius: 11, backgroundColor: P.red },
  label: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    padding: 5,
    fontSize: 12,
    textAlign: 'center',
    color: P.white,
    backgroundColor: 'rgba(0,0,0,0.62)',
  },
});
