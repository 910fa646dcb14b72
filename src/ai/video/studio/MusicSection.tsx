/*
 * Lets the member choose, replace or remove the music of the video. With music chosen it shows a
 * row with cover, title and artist; without, a chip that asks for some. Both open the same picker
 * sheet, and what is chosen there goes into the work through `change`.
 */
import { Chip } from '@/ai/kit/Chip';
import { ui } from '@/ai/kit/ui';
import { aiVideoStrings } from '@/ai/video/aiVideoStrings';
import { usePack } from '@/i18n/usePack';
import { MusicCover } from '@/media/music/MusicCover';
import { MusicPicker } from '@/media/music/picker/MusicPicker';
import { IconButton } from '@/ui/buttons/IconButton';
import { useSheet } from '@/ui/overlays/useSheet';
import { Text, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';

import type { SectionProps } from './FormatSection';

/**
 * Removing writes null, the value that the work uses for no music. A track without a title is
 * shown under the section's own heading text.
 */
export function MusicSection({ work: { music }, change }: SectionProps) {
  const strings = usePack(aiVideoStrings);
  // Holds the sheet's state. Its props are spread on the picker, which is rendered in both cases,
  // so swapping chip for row does not remount it.
  const picker = useSheet();
  return (
    <View style={ui.section}>
      <Text role="heading" style={ui.h2}>
        {strings.aivMusic}
      </Text>
      {music ? (
        <ListRow
          leading={<MusicCover id={music.trackId} />}
          title={music.title ?? strings.aivMusic}
          subtitle={music.artist}
          onPress={picker.open}
          action={
            <IconButton icon="x" label={strings.aivRemoveMusic} onPress={() => change({ music: null })} />
          }
        />
      ) : (
        <View style={ui.row}>
          <Chip icon="music" label={strings.aivAddMusic} onPress={picker.open} />
        </View>
      )}
      <MusicPicker
        {...picker.props}
        isVideo={false}
        initial={music}
        onSelect={(chosen) => change({ music: chosen })}
      />
    </View>
  );
}
