/*
 * Lists the starred messages of one room, each as a card with its sender, time and a one-line
 * preview. Pressing the message goes through `showInRoom`, and the button below it takes the star
 * away. The paged list holds the messages, and `unstar` changes that list first and the stored
 * choice second, so a failure has to be undone by loading again.
 */
import { type ChatMessage, kindOf } from '@/chat/core/ChatMessage';
import { getFilename } from '@/chat/core/getFilename';
import { quoteLabel } from '@/chat/core/quoteLabel';
import { fetchStarred } from '@/chat/info/chatSettingsApi';
import { messageChoices, messageKey } from '@/chat/room/actions/messageChoices';
import { showInRoom } from '@/chat/room/actions/wantedMessage';
import { roomStrings } from '@/chat/room/roomStrings';
import { plainMentions } from '@/core/format/mentions';
import { localDate } from '@/i18n/localDate';
import type { Strings } from '@/i18n/mainStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { usePagedList } from '@/lib/usePagedList';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Card } from '@/ui/Card';
import { PagedList } from '@/ui/list/PagedList';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

/** As in a quote, but a caption keeps its kind's mark and a document shows its name. */
function previewOf(message: ChatMessage, strings: Strings): string {
  const caption = plainMentions(message.content);
  // The name is tested before the mark is added, so a missing one stays empty instead of becoming
  // a lone 📄.
  const name = getFilename(message.file);
  const file = name && `📄 ${name}`;
  // Only these four kinds have a preview of their own; looking up another kind gives undefined.
  const detailed: Record<string, string> = {
    IMAGE: caption && `📷 ${caption}`,
    VIDEO: caption && `🎥 ${caption}`,
    PDF: file,
    DOC: file,
  };
  // `||` and not `??`, because a photo without a caption yields an empty string here and must
  // still get the quote label. An `IMAGE` captioned "Sunset" reads "📷 Sunset", and one with no
  // caption reads whatever `quoteLabel` returns.
  return detailed[kindOf(message)] || quoteLabel(message, strings);
}

export function StarredMessagesScreen() {
  const common = useStrings();
  const strings = usePack(roomStrings);
  const { roomId, isGroup } = useRouteParams(screens.chatStarred);
  // `fetchStarred` returns the messages in one go, so they are wrapped as a single page, and
  // `hasMore: false` marks it as the last. The list is keyed by the room.
  const starred = usePagedList([roomId], async () => ({ items: await fetchStarred(roomId), hasMore: false }));

  // The card goes at once, without waiting for the request. If that fails, a toast says so and the
  // list is loaded again, which brings back a message that is still starred.
  function unstar({ id }: ChatMessage) {
    starred.remove(id);
    messageChoices.starred.choose(messageKey(roomId, id), false).catch(() => {
      toast.show(common.chatSettingFailed);
      void starred.reload();
    });
  }

  // The remove button lies beside the touchable message and not inside it, so pressing it does not
  // also open the room.
  return (
    <BrandScreen title={strings.chatStarred} scroll={false}>
      <PagedList
        source={starred}
        contentContainerStyle={styles.list}
        empty={<EmptyState icon="star" title={strings.chatNoStarred} subtitle={strings.chatNoStarredSub} />}
        renderItem={({ item }) => (
          <Card style={styles.card}>
            <Touchable onPress={() => showInRoom(roomId, item, isGroup)} style={styles.message}>
              <View style={styles.heading}>
                <Typography variant="strong">{`@${item.sender?.username ?? ''}`}</Typography>
                <Typography variant="caption">
                  {localDate(item.createdAt).format('DD/MM/YY HH:mm')}
                </Typography>
              </View>
              <Typography>{previewOf(item, common)}</Typography>
            </Touchable>
            <View style={styles.action}>
              <BrandButton
                small
                variant="ghost"
                icon="star"
                title={common.remove}
                onPress={() => unstar(item)}
              />
            </View>
          </Card>
        )}
      />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  list: { padding: 16 },
  card: { gap: 6, marginBottom: 12 },
  message: { gap: 6 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  action: { alignItems: 'flex-end' },
});
