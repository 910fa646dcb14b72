/*
 * Checks that the nested, top-level and plain id all come out as text.
 */
import { deletedRoomId } from './deletedRoomId';

test('a deleted chat may be named in three ways', () => {
  const events = [{ data: { conversationId: 512 } }, { data: {}, conversationId: '512' }, { id: 512 }];
  expect(events.map(deletedRoomId)).toEqual(['512', '512', '512']);
});
