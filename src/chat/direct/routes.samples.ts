/*
 * Gives example parameters for the chat routes, so that each screen can be opened without a real
 * caller.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

/**
 * The pinned screen has three entries because it opens in three ways: by room id alone, with a
 * first page already loaded, or from a shop chat.
 */
export const samples: RouteSamples = {
  ZibboChatMessages: { params: { chat: { id: '3' } } },
  PinnedMessage: [
    { params: { idRoom: '501' } },
    {
      way: 'from the room, which holds them',
      params: {
        idRoom: '501',
        pinedMessages: {
          list: [
            {
              id: '1',
              conversationId: '501',
              senderId: '2',
              sender: { id: '2', username: 'liam' },
              content: 'Booked! I’ll bring the coffee',
              mediaType: 'Text',
              isPinned: true,
              createdAt: '2026-10-14T09:30:00.000Z',
            },
          ],
          pagination: { currentPage: 1, firstPage: 1, lastPage: 1, limit: 50, total: 1 },
        },
      },
    },
    { way: 'of a shop chat', params: { chat: { id: '3' }, isZibbo: true } },
  ],
  PinnedGroupMessage: { params: { chat: { id: 'pottery-class' } } },
};
