/*
 * Shows pinned messages from a live source under a title that counts them. Title and list read the
 * same data, so they agree; an empty list still gives a title, with the count 0, while a source
 * without data gives none.
 */
import { directStrings } from '@/chat/direct/directStrings';
import { StoredMessageList } from '@/chat/direct/messages/StoredMessageList';
import type { StoredMessage } from '@/chat/documents/messageDocs';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import type { Live } from '@/lib/useLive';

import { NothingPinned, PinnedFrame } from './PinnedFrame';

export function PinnedDocuments({ source, peerId }: { source: Live<StoredMessage[]>; peerId?: string }) {
  const strings = usePack(directStrings);
  return (
    <PinnedFrame title={source.data && fill(strings.pinnedCount, { count: source.data.length })}>
      <StoredMessageList source={source} peerId={peerId} empty={<NothingPinned />} />
    </PinnedFrame>
  );
}
