import { xorBy } from 'es-toolkit';
import { useState } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import type { Post } from '@/social/post/Post';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { SearchInput } from '@/ui/list/SearchInput';
import { Sheet } from '@/ui/overlays/Sheet';
import { useAfterHidden } from '@/ui/overlays/useAfterHidden';
import { StyleSheet } from '@/ui/primitives';

import { RecipientRow } from './RecipientRow';
import { sendPostToChats, type OnForwarded } from './sendPostToChats';
import { ShareActions } from './ShareActions';
import { postToShare, sharedPostLink } from './sharedPostMessage';
import { ShareQr } from './ShareQr';
import type { ShareRecipient } from './ShareRecipient';
import { shareStrings } from './shareStrings';
import { useRecipients } from './useRecipients';

interface Props {
  visible: boolean;
  post: Post | null;
  onClose: () => void;
  /** Runs once the sheet has hidden. */
  onShareExternal: () => void;
  /** Told how many chats the post reached. */
  onForwarded?: OnForwarded;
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

interface ChoicesProps extends Omit<Props, 'visible'> {
  post: Post;
  closeThen: (action: () => unknown) => void;
}

function ShareChoices({ post, closeThen, onClose, onShareExternal, onForwarded }: ChoicesProps) {
  const common = useStrings();
  const strings = usePack(shareStrings);
  const [search, setSearch] = useState('');
  const [selected, setSelected] = useState<ShareRecipient[]>([]);
  const [showsQr, setShowsQr] = useState(false);
  const row = useRecipients(search, selected);
  const sending = useSubmit(async () => {
    if (await sendPostToChats(post, selected, onForwarded)) onClose();
  });

  const link = sharedPostLink(postToShare(post).id);
  if (showsQr) return <ShareQr link={link} onBack={() => setShowsQr(false)} />;

  return (
    <>
      <SearchInput
        placeholder={strings.searchPeople}
        value={search}
        onChangeText={setSearch}
        style={styles.inset}
      />
      <RecipientRow
        {...row}
        selected={selected}
        emptyText={search ? common.noResults : strings.noChats}
        onToggle={(recipient) => setSelected((chosen) => xorBy(chosen, [recipient], ({ key }) => key))}
      />
      <ShareActions
        link={link}
        closeThen={closeThen}
        onShowQr={() => setShowsQr(true)}
        onShareExternal={onShareExternal}
      />
      <BrandButton
        title={selected.length > 0 ? fill(strings.shareSendToN, { n: selected.length }) : common.send}
        disabled={selected.length === 0}
        loading={sending.busy}
        onPress={sending.submit}
        style={styles.inset}
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: 0, paddingHorizontal: 0 },
  inset: { marginHorizontal: 16 },
});
