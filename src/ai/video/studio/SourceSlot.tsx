/*
 * A large button that is either empty, with an icon and a label, or filled with a still of the
 * chosen photo or clip. The press does the same in both states, so a filled slot is pressed again
 * to replace its source. The slot stores nothing itself and fills once the caller passes the new
 * source.
 */
import { aiVideoStrings } from '@/ai/video/aiVideoStrings';
import { VideoStill } from '@/components/video/VideoStill';
import { usePack } from '@/i18n/usePack';
import { files } from '@/platform/files';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { type AiVideoSource, isVideoMedia } from './AiVideoSource';

interface Props {
  /**
   * Undefined shows the empty state. The media kind decides how a source is drawn: a clip passes
   * its path as it is, a photo goes through `files.toUri` first.
   */
  source?: AiVideoSource;
  /**
   * Seen in the empty state alone, as the preview takes its place.
   */
  icon: IconName;
  /** What the empty slot asks for. */
  label: string;
  /**
   * The result is ignored here, whether a value or a promise. Failure and progress are the
   * caller's to handle.
   */
  onPick: () => unknown;
}

/** Holds the photo or the clip that a video begins with. */
export function SourceSlot({ source, icon, label, onPick }: Props) {
  // Words the badge over a filled slot. Screen readers hear `label` in both states, since that is
  // set on the button itself.
  const { aivChange } = usePack(aiVideoStrings);
  return (
    <Touchable accessibilityLabel={label} onPress={() => void onPick()} style={styles.slot}>
      {source ? (
        <>
          {isVideoMedia(source) ? (
            <VideoStill contentFit="contain" uri={source.path} style={styles.fill} />
          ) : (
            <UIImage
              contentFit="contain"
              standIn="picture"
              source={{ uri: files.toUri(source.path) }}
              style={styles.fill}
            />
          )}
          <View style={styles.change}>
            <Text style={styles.changeText}>{aivChange}</Text>
          </View>
        </>
      ) : (
        <>
          <Icon name={icon} size={30} color={P.mute} />
          <Text style={styles.label}>{label}</Text>
        </>
      )}
    </Touchable>
  );
}

/**
 * The fixed height keeps the page from jumping when a source fills the slot. Previews are fitted
 * whole inside it, so a tall clip leaves room at its sides, and the badge lies over the preview
 * because it is positioned absolutely.
 */
const styles = StyleSheet.create({
  slot: {
    height: 220,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 16,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: P.edge,
    backgroundColor: P.surface,
    overflow: 'hidden',
  },
  fill: { width: '100%', height: '100%' },
  label: { fontFamily: fonts.PoppinsSemiBold, fontSize: 14, color: P.ink },
  change: {
    position: 'absolute',
    bottom: 10,
    end: 10,
    paddingHorizontal: 14,
    paddingVertical: 7,
    borderRadius: 999,
    backgroundColor: P.yellow,
  },
  changeText: { fontFamily: fonts.PoppinsSemiBold, fontSize: 13, color: P.onYellow },
});
