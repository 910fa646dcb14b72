/*
 * Keeps one member's copy of a marketplace conversation live and lets the caller page further
 * back. watchMessageList delivers each list together with the functions that extend it, so paging
 * and the search for a pinned message work only once a first list is there. The total is a
 * separate, one-time count that setTotal can override.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { ZIBBO } from '@/chat/documents/chatPaths';
import { useLive } from '@/lib/useLive';
import { useLoad } from '@/lib/useLoad';
import { documents } from '@/platform/documents';

import { type MessageList, watchMessageList } from './watchMessageList';

interface Options {
  oppositeUid: string;
  uid: string;
  /** Asks for `total`, which costs a read of every message. */
  hasNewMessage?: boolean;
  /** A message to page back to. */
  pinedMessage?: { id: string };
  onFetchPinedMessageSuccess?: (id: string) => void;
}

/** The member's own copy of a marketplace conversation, live. */
export function useZibboDirectMessage({
  oppositeUid,
  uid,
  hasNewMessage,
  pinedMessage,
  onFetchPinedMessageSuccess,
}: Options) {
  const collection = uid && oppositeUid ? ZIBBO.messages(uid, oppositeUid) : '';
  const { data, status, reload } = useLive<MessageList>(collection ? [collection] : null, (onList, onError) =>
    watchMessageList(collection, onList, onError),
  );
  const count = useLoad(
    collection && hasNewMessage ? [collection] : null,
    async () => (await documents.query({ collection })).length,
  );

  const [givenTotal, setTotal] = useState<number>();

  const reach = data?.reach;
  const wantedId = pinedMessage?.id;
  const onReached = useEffectEvent((id: string) => onFetchPinedMessageSuccess?.(id));
  // Waits for the first list, then pages back to the wanted message. The callback is told only if
  // the message was found; running out of older pages is silent.
  useEffect(() => {
    if (wantedId) reach?.(wantedId).then((isListed) => isListed && onReached(wantedId), console.warn);
  }, [reach, wantedId]);

  return {
    directMessageList: data?.messages,
    status,
    reload,
    total: givenTotal ?? count.data ?? 0,
    setTotal,
    nextDocuments: async () => data?.loadOlder(),
  };
}
