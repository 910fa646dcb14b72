/*
 * Checks that a forwarded position is no longer presented as current.
 */
import { render, screen } from '@testing-library/react-native';

import type { BubbleHandlers } from '@/chat/bubbles/BubbleHandlers';
import type { MessageMeta } from '@/chat/core/MessageMeta';

import { MessageContent } from './MessageContent';

const location = { lat: 45.4642, lng: 9.19, placeId: null, name: null, address: null, accuracyM: 12 };

// The same place is rendered twice, and only `forwardedFromId` differs.
it.each<[string, MessageMeta]>([
  ['Current location', { location }],
  ['Location', { location, forwardedFromId: '7' }],
])('calls a position "%s" for %j', async (name, meta) => {
  // The handlers can be an empty object because the location entry does not use them.
  const message = { id: '8', conversationId: '503', senderId: '2', content: '', createdAt: '', meta };
  const inks = { fg: 'black', sub: 'gray' };
  await render(
    <MessageContent
      shape="LOCATION"
      meId="1"
      mine={false}
      handlers={{} as BubbleHandlers}
      message={message}
      {...inks}
    />,
  );
  // The name and the accuracy line must change together: a forwarded position shows neither
  // "Current location" nor how exact it was.
  expect(screen.getByRole('button', { name })).toBeOnTheScreen();
  expect(screen.queryAllByText(/Accurate to/)).toHaveLength(meta.forwardedFromId ? 0 : 1);
});
