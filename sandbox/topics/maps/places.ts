import { matches } from '../../kit/paging.ts';
import { api } from '../../kit/routes.ts';
import { fromNow } from '../../kit/time.ts';
import { deliver } from '../../world/chat/deliver.ts';
import { requireMayWrite } from '../../world/chat/drafts.ts';
import { messageRecord } from '../../world/chat/records.ts';
import { getRoom } from '../../world/chat/rooms.ts';

export const PLACES = [
  { id: 'lake', name: 'Lago di Braies', address: 'Braies, South Tyrol', lat: 46.694722, lng: 12.085278 },
  { id: 'roast', name: 'Daily Roast', address: 'Via Po 18, Turin', lat: 45.068512, lng: 7.690348 },
  { id: 'market', name: 'Canal street market', address: 'Navigli, Milan', lat: 45.451904, lng: 9.174631 },
];

api.get('geo/places/search', ({ query }) => ({
  data: { items: PLACES.filter(({ name, address }) => matches(query.optional.text('q'), name, address)) },
}));

api.post('live-location/start', ({ me, body }) => {
  const room = getRoom(me.id, String(body.number('conversationId')));
  const durationSec = body.number('durationSec');
  const liveLocation = { durationSec, expiresAt: fromNow({ minutes: durationSec / 60 }) };
  const draft = { mediaType: 'LIVE_LOCATION', meta: { liveLocation } };
  requireMayWrite(room, me.id, draft);
  return { data: { message: messageRecord(room, deliver(room, me.id, draft), me.id) } };
});
