import { usePack } from '@/i18n/usePack';
import { groupStrings } from '@/news/groups/groupStrings';
import type { HiddenGroupMessage } from '@/news/groups/store/HiddenGroup';

import { groupChatText } from './groupChatStrings';

/** Tells a message in a few words, for quotes and bars. */
export function useExcerpt() {
  const { undecryptable } = usePack(groupStrings);
  const { attachment } = usePack(groupChatText);

  return ({ decrypted, text, poll, event }: HiddenGroupMessage): string =>
    decrypted ? text || poll?.q || event?.title || attachment : undecryptable;
}
