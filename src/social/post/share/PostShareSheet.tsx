/*
 * Wraps the share choices in a sheet and renders them only when there is a post. An action given
 * to closeThen waits until the sheet reports through onHidden that it has gone, so the two have to
 * be wired to the same sheet.
 */
import { useStrings } from '@/i18n/useStrings';
import { lazyComponent } from '@/lib/lazyComponent';
import type { Post } from '@/social/post/Post';
import { Sheet } from '@/ui/overlays/Sheet';
import { useAfterHidden } from '@/ui/overlays/useAfterHidden';
import { StyleSheet } from '@/ui/primitives';

import type { ShareHandlers } from './ShareChoices';

/**
 * The module has a named export, so the component is picked out of it here.
 */
const ShareChoices = lazyComponent(async () => (await import('./ShareChoices')).ShareChoices);

interface Props extends ShareHandlers {
  visible: boolean;
  post: Post | null;
}

/** Passes a post on, into chats or out of the app. */
export function PostShareSheet({ visible, post, ...handlers }: Props) {
  const common = useStrings();
  const { closeThen, onHidden } = useAfterHidden(handlers.onClose);
  return (
    <Sheet
      visible={visible}
      onClose={handlers.onClose}
      onHidden={onHidden}
      title={common.share}
      contentStyle={styles.content}
    >
      {post && <ShareChoices post={post} closeThen={closeThen} {...handlers} />}
    </Sheet>
  );
}

const styles = StyleSheet.create({ content: { gap: 0, paddingHorizontal: 0 } });
