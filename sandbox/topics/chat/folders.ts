/*
 * Keeps each member's chat folders as one list, which a save replaces whole and then sends to that
 * same member over the socket.
 */
import { api } from '../../kit/routes.ts';
import { emitTo } from '../../kit/socket.ts';
import { createMemberState } from '../../kit/state.ts';

const saved = createMemberState((): { folders: unknown[] } => ({ folders: [] }));

api.get('conversation/folders', ({ me }) => ({ data: saved(me.id) }));

api.put('conversation/folders', ({ me, body }) => {
  const data = Object.assign(saved(me.id), { folders: body.list('folders') });
  emitTo(me.id, 'CHAT_FOLDERS_UPDATED', { data });
  return { data };
});
