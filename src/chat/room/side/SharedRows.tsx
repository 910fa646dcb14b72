/*
 * Draws three kinds of entry for things shared in a chat: a square photo or video tile, a link row
 * and a document row. Each is drawn from one message alone and keeps no state. The tile hands its
 * message back through `onView`, while the two rows open their address themselves with
 * `openWebUrl` and do not use `onView`, although they share its props type.
 */
import { PlayBadge } from '@/chat/bubbles/PlayBadge';
import { BRAND } from '@/chat/core/BRAND';
import { type ChatMessage, kindOf } from '@/chat/core/ChatMessage';
import { getFilename } from '@/chat/core/getFilename';
import { plainMentions } from '@/core/format/mentions';
import { openWebUrl } from '@/core/openWebUrl';
import { localDate } from '@/i18n/localDate';
import { useStrings } from '@/i18n/useStrings';
import { firstUrl } from '@/social/post/links/webAddresses';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';

interface Props {
  message: ChatMessage;
  onView: (message: ChatMessage) => void;
}

/**
 * Day and month without the year, so 5 March reads 05/03 whichever year it was.
 */
const dayOf = ({ createdAt }: ChatMessage) => localDate(createdAt).format('DD/MM');

/**
 * The thumbnail is preferred, and the file itself stands in when `fileThumb` is null or undefined.
 * Any kind other than `VIDEO` is labelled as a photo and gets no play badge.
 */
export function SharedMedia({ message, onView }: Props) {
  const strings = useStrings();
  const isVideo = kindOf(message) === 'VIDEO';
  return (
    <Touchable
      aria-label={isVideo ? strings.chatVideo : strings.chatPhoto}
      onPress={() => onView(message)}
      style={styles.cell}
    >
      <UIImage source={{ uri: message.fileThumb ?? message.file }} standIn="picture" style={styles.picture} />
      {isVideo && <PlayBadge size={24} style={styles.badge} />}
    </Touchable>
  );
}

export function SharedLink({ message }: Props) {
  const url = firstUrl(message.content);
  return (
    <ListRow
      leading={<Icon name="link" color={BRAND.red} />}
      title={url?.replace(/^https?:\/\//i, '') ?? ''}
      subtitle={plainMentions(message.content)}
      value={dayOf(message)}
      onPress={() => void openWebUrl(url)}
    />
  );
}

export function SharedDocument({ message }: Props) {
  const strings = useStrings();
  // `||` also catches an empty file name, which then gives way to the general document label.
  // Every kind but `PDF` gets the plain document icon.
  return (
    <ListRow
      leading={
        <Icon
          type="MaterialCommunityIcons"
          name={kindOf(message) === 'PDF' ? 'file-pdf-box' : 'file-document-outline'}
          size={28}
          color={BRAND.red}
        />
      }
      title={getFilename(message.file) || strings.chatDocument}
      value={dayOf(message)}
      onPress={() => void openWebUrl(message.file)}
    />
  );
}

const styles = StyleSheet.create({
  cell: { padding: 4 },
  picture: { aspectRatio: 1, borderRadius: 10 },
  badge: { end: 10, bottom: 10 },
});
