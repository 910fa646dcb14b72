import { noop } from 'es-toolkit';

import { Chat } from '@/core/api/Chat';
import { createNewest } from '@/lib/createNewest';
import { readNumber, readRecord } from '@/lib/read';

import type { AppThunk } from './AppThunk';
import { setUnseenChat } from './slices/appActions';
import { store } from './store';

const counts = createNewest<number>((count) => store.dispatch(setUnseenChat(count)));

/** A chat was marked read on this phone. An answer that is on its way may still count it. */
export const noteChatRead = counts.dropOlder;

async function fetchCount() {
  const count = readNumber(readRecord(await Chat.GetUnseenCount()).data);
  if (count === undefined) throw new Error('The answer holds no count');
  return count;
}

/** After a failure the badge keeps its count until the next refresh. */
export const getUnseenCountChat = (): AppThunk => () => counts.look(fetchCount).then(noop, noop);
