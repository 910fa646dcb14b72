/*
 * Draws a message's text and, below it, a preview of the first link found in it. `MessageText`
 * stands apart so that captions and story replies can use it without the preview.
 */
import type { ContentProps } from '@/chat/bubbles/BubbleHandlers';
import { isEmojiOnly } from '@/chat/bubbles/bubbleRules';
import { LinkPreviewCard } from '@/social/post/links/LinkPreviewCard';
import { openPreviewLink } from '@/social/post/links/openPreviewLink';
import { firstUrl } from '@/social/post/links/webAddresses';
import { StyleSheet } from '@/ui/primitives';
import { RichText } from '@/ui/text/RichText';

export function MessageText({ message, mine, fg, handlers }: ContentProps) {
  if (!message.content) return null;
  // In one's own bubble highlights take the text's ink; elsewhere `false` sets no style for them.
  return (
    <RichText
      text={message.content}
      onPressMention={handlers.onPressMention}
      onPressLink={(url) => openPreviewLink({ url })}
      highlightStyle={mine && { color: fg }}
      style={[isEmojiOnly(message.content) ? styles.emoji : styles.text, { color: fg }]}
    />
  );
}

export function TextContent(props: ContentProps) {
  const url = firstUrl(props.message.content);
  // The key gives a changed link a fresh card instead of reusing the old one's state.
  return (
    <>
      <MessageText {...props} />
      {url ? <LinkPreviewCard key={url} url={url} style={styles.preview} /> : null}
    </>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 15, lineHeight: 20 },
  emoji: { fontSize: 40, lineHeight: 48 },
  preview: { width: 260, maxWidth: '100%', marginTop: 6, marginBottom: 2 },
});
