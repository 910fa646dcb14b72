/*
 * Holds the state of one round of sharing: the search text, the chosen recipients and whether the
 * QR code is shown. Search and selection feed useRecipients, whose result fills the row, and a tap
 * in the row changes the selection again. The button sends the post to everybody selected.
 */
import { xorBy } from 'es-toolkit';
import { useState } from 'react';

import { generateShortLink, Link } from '@/core/links/shareLinks';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import type { Post } from '@/social/post/Post';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { SearchInput } from '@/ui/list/SearchInput';
import { StyleSheet } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';

import { RecipientRow } from './RecipientRow';
import { sendPostToChats } from './sendPostToChats';
import { ShareActions } from './ShareActions';
import { postToShare } from './sharedPostMessage';
import { ShareQr } from './ShareQr';
import type { ShareRecipient } from './ShareRecipient';
import { shareStrings } from './shareStrings';
import { useRecipients } from './useRecipients';

export interface ShareHandlers {
  onClose: () => void;
  /** Runs once the sheet has hidden. */
  onShareExternal: () => void;
}

interface Props extends ShareHandlers {
  post: Post;
  closeThen: (action: () => unknown) => void;
}

/** To whom and how a post is passed on. */
export function ShareChoices({ post, closeThen, onClose, onShareExternal }: Props) {
  const common = useStrings();
  const strings = usePack(shareStrings);
  const [search, setSearch] = useState('');
  // Whole recipients and not just keys, because sending needs their room or user id even when a
  // new search no longer finds them.
  const [selected, setSelected] = useState<ShareRecipient[]>([]);
  const [showsQr, setShowsQr] = useState(false);
  const row = useRecipients(search, selected);
  // By then the sheet may be open again, for another post.
  const sending = useSubmit(() => sendPostToChats(post, selected), { onDone: onClose });

  // For a plain repost this links to the post it carries, as the chat message does. The send is
  // still given the tapped post, since the shares are counted on that one.
  const link = generateShortLink(Link.post, postToShare(post).id);
  // The hooks stand above this return, as React needs them in the same order on every render.
  // Search and selection outlast a visit to the QR code, because their state lives here.
  if (showsQr) return <ShareQr link={link} onBack={() => setShowsQr(false)} />;

  // A tap toggles by key through xorBy: with A and B chosen, tapping B leaves A, and tapping C
  // gives A, B and C.
  return (
    <Form sending={sending} title={common.share}>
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
    </Form>
  );
}

const styles = StyleSheet.create({ inset: { marginHorizontal: 16 } });
