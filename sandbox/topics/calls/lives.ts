/*
 * Serves live broadcasts: starting and ending them, watching, moderating viewers and sending
 * gifts. Handlers that act for the host go through ownLive, while the others take the live
 * straight from its id. The waiting list at the end calls the same functions in the name of a
 * pretended viewer, so a gift sent there takes the same path as one from the gift route.
 */
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { showWaiting } from '../../kit/waiting.ts';
import {
  endLive,
  getLive,
  give,
  GIFTS,
  giftSummary,
  type Live,
  livesFor,
  livesOnAir,
  muteViewer,
  pretendToWatch,
  removeViewer,
  sayInLive,
  startLive,
  viewersFor,
  watchLive,
} from '../../world/calls/lives.ts';
import { freeVcvq } from '../../world/ledger.ts';
import { getMember, type Member } from '../../world/members.ts';

const OK = { data: { ok: true } };

/**
 * Gives the live only to its host and refuses anybody else with 403, so callers can use the result
 * without a further check.
 */
function ownLive(me: Member, id: string): Live {
  const live = getLive(id);
  return live.hostId === me.id ? live : refuse(403, 'LIVE_HOST_ONLY');
}

api.post('live/start', ({ me, body }) => ({ data: startLive(me, body.optional.text('title')) }));

api.get('live/active', ({ me }) => ({ data: livesFor(me) }));

api.get('live/gifts', ({ me }) => ({ data: { gifts: GIFTS, balance: freeVcvq(me.id) } }));

api.post('live/:id/end', ({ me, params }) => {
  endLive(ownLive(me, params.id));
  return OK;
});

api.post('live/:id/join', ({ me, params }) => ({ data: watchLive(getLive(params.id), me) }));

api.get('live/:id/viewers', ({ me, params }) => {
  const viewers = viewersFor(getLive(params.id), me);
  return { data: { count: viewers.length, viewers } };
});

api.post('live/:id/viewers/:userId/kick', ({ me, params }) => {
  // ownLive is evaluated first, so somebody who is not the host is refused before the viewer is
  // looked up. getMember turns the route's text into the member's own id.
  removeViewer(ownLive(me, params.id), getMember(params.userId).id);
  return OK;
});

api.post('live/:id/viewers/:userId/mute', ({ me, params, body }) => {
  muteViewer(ownLive(me, params.id), getMember(params.userId).id, body.flag('on'));
  return OK;
});

// A gift without a quantity counts as one.
api.post('live/:id/gift', ({ me, params, body }) => ({
  data: give(getLive(params.id), me, body.number('giftId'), body.optional.number('quantity') ?? 1),
}));

api.get('live/:id/gifts/summary', ({ params }) => ({ data: giftSummary(getLive(params.id)) }));

/** What a host with a single browser lacks. */
showWaiting((me) =>
  livesOnAir()
    .filter(({ hostId }) => hostId === me.id)
    .map((live) => ({
      title: `Live ${live.id} is on air`,
      answers: {
        'Send a viewer': () => {
          // The viewer comes in before the greeting is said in her name.
          pretendToWatch(live, getMember('priya'));
          sayInLive(live, 'priya', 'Hello from the front row!');
        },
        'Send a gift': () => {
          give(live, getMember('priya'), 3, 1);
          sayInLive(live, 'priya', '🍕 for you');
        },
      },
    })),
);
