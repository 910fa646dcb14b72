/*
 * Draws the file that came with a message: a photo or video as a tile that opens a full viewer, a
 * document as a card row. The address is checked once, in BubbleAttachment, and both branches work
 * from the checked value, so a refused address still shows a tile or a row, but a press on it
 * opens nothing. The tile keeps its viewer's open state in a sheet of its own, while the row hands
 * the address to openDocument.
 */
import { PlayBadge } from '@/chat/bubbles/PlayBadge';
import { roomStrings } from '@/chat/room/roomStrings';
import { VideoStill } from '@/components/video/VideoStill';
import { isWebUrl, openWebUrl } from '@/core/openWebUrl';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { CardRow } from '@/ui/rows/CardRow';
import { P } from '@/ui/theme/P';

import { AttachmentViewer } from './AttachmentViewer';
import type { AttachedType } from './bubbleRules';

const MEDIA_SIZE = 200;

interface Props {
  type: AttachedType;
  /** Chosen by the sender, so only a web address is loaded or opened. */
  url?: string;
  name?: string;
  /** The bubble's own, which a press on the attachment would otherwise keep from it. */
  onLongPress?: () => void;
}

/**
 * The press that starts this does not wait for it, so an address that no app takes ends in the
 * log.
 */
async function openDocument(url: string) {
  if (!(await openWebUrl(url))) console.warn('Error opening PDF: no app took the address');
}

interface MediaProps extends Pick<Props, 'onLongPress'> {
  uri?: string;
  isVideo: boolean;
}

function Media({ uri, isVideo, onLongPress }: MediaProps) {
  const strings = useStrings();
  const viewer = useSheet();
  const label = isVideo ? strings.chatVideo : strings.chatPhoto;
  return (
    <>
      <Touchable
        aria-label={label}
        disabled={!uri}
        onPress={viewer.open}
        onLongPress={onLongPress}
        style={styles.media}
      >
        {isVideo && uri ? (
          <VideoStill uri={uri} style={styles.fill} />
        ) : (
          <UIImage source={{ uri }} standIn="picture" style={styles.fill} />
        )}
        {isVideo && <PlayBadge size={48} />}
      </Touchable>
      {uri ? <AttachmentViewer {...viewer.props} uri={uri} isVideo={isVideo} label={label} /> : null}
    </>
  );
}

export function BubbleAttachment({ type, url, name, onLongPress }: Props) {
  const { attachment } = usePack(roomStrings);
  const uri = isWebUrl(url) ? url : undefined;
  if (type === 'IMAGE' || type === 'VIDEO')
    return <Media uri={uri} isVideo={type === 'VIDEO'} onLongPress={onLongPress} />;
  // PDF and DOC end here. A missing or empty name gives way to the translated word for an
  // attachment.
  return (
    <View style={styles.document}>
      <CardRow
        icon={type === 'PDF' ? 'file-text' : 'file'}
        title={name || attachment}
        subtitle={type}
        fg={P.ink}
        sub={P.mute}
        onPress={uri ? () => void openDocument(uri) : undefined}
      />
    </View>
  );
}

/**
 * The picture lies absolutely under the centred badge and takes no pointer events, so presses
 * reach the Touchable around it.
 */
const styles = StyleSheet.create({
  media: {
    // A longer caption widens the picture with it.
    minWidth: MEDIA_SIZE,
    height: MEDIA_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    overflow: 'hidden',
  },
  fill: { position: 'absolute', width: '100%', height: '100%', pointerEvents: 'none' },
  document: { paddingHorizontal: 10, paddingVertical: 6 },
});
