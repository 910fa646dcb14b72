/*
 * Registers the handlers through which a test steers the sandbox and looks into it. Faults go from
 * here into `traffic().faults`, where `watchTraffic` takes them up for later requests, and the log
 * it keeps is read back from the same state. Handlers that take a username resolve it through
 * `named` before they act. State is fetched by a call inside each handler, so a request that comes
 * after a reset works on the new world.
 */
import { randomUUID } from 'node:crypto';

import { getDocument } from '../documents/database.ts';
import type { Fields } from '../kit/fields.ts';
import { mailbox } from '../kit/mail.ts';
import { passTime } from '../kit/passTime.ts';
import {
  attributeOnDevices,
  deviceCount,
  openLinkOnDevices,
  pushToAllDevices,
  sendPush,
  stopTvOfDevices,
} from '../kit/push.ts';
import { found } from '../kit/refuse.ts';
import { control, routes } from '../kit/routes.ts';
import { settings } from '../kit/settings.ts';
import { dropConnections, emitTo, emitToAll, isConnected } from '../kit/socket.ts';
import { createState, resetState, seededStates } from '../kit/state.ts';
import { findAnswer, waitingThings } from '../kit/waiting.ts';
import { findMember, members } from '../world/members.ts';
import { ownRecord } from '../world/ownRecord.ts';
import { PEOPLE } from '../world/people.ts';
import { expireTokens, issueTokens, revokeTokens } from '../world/sessions.ts';
import { countRecords } from './countRecords.ts';
import { matchesTarget } from './matchesTarget.ts';
import type { Effect, MemberSummary, PushMessage, RecordedCall, SignedIn } from './records.ts';
import { restore, traffic, untilIdle } from './traffic.ts';

/**
 * Filled and read by the two `calls` handlers at the end. `records` leaves this list out of its
 * count.
 */
const calls = createState((): RecordedCall[] => []);

/**
 * Refuses an unknown username, so the handlers can use the result without a check for null.
 */
const named = (username: string) => found(findMember(username), 'UNKNOWN_MEMBER');

/**
 * Reads only the number that the chosen kind needs: `status` for an answer, `delayMs` for a delay.
 */
function readEffect(body: Fields): Effect {
  const kind = body.oneOf('kind', [
    'answer',
    'delay',
    'hold',
    'holdAnswer',
    'stall',
    'garble',
    'scramble',
    'shorten',
    'drop',
    'lose',
    'doFirst',
  ]);
  // A missing body becomes null, because `Response.json` throws on undefined when the fault is
  // played.
  if (kind === 'answer') return { kind, status: body.number('status'), body: body.raw.body ?? null };
  return kind === 'delay' ? { kind, delayMs: body.number('delayMs') } : { kind };
}

/** Another one after each reset and each start. */
const world = createState(() => ({ id: randomUUID() }));

control.post('reset', resetState);
control.post('time', ({ body }) => passTime(body.number('ms')));
control.get('world', () => ({ ...world() }));

// `isNew` relies on the seeded members having the ids 1 to `PEOPLE.length`: with 5 of them, id 5
// is seeded and id 6 has signed up.
control.get('members', () =>
  members().map(({ id, username, fullName, email, password, avatarUrl, note }): MemberSummary => ({
    id,
    username,
    fullName,
    email,
    password,
    avatarUrl,
    note,
    isNew: id > PEOPLE.length,
  })),
);
// Asks for no password. The id is turned into a text, as the app holds it, while the sandbox keeps
// a number.
control.post('sign-in', ({ body }): SignedIn => {
  const member = named(body.text('username'));
  return { user: { ...ownRecord(member), id: String(member.id) }, ...issueTokens(member) };
});
control.patch('members/:name', ({ params, body }) => ownRecord(Object.assign(named(params.name), body.raw)));
control.post('members/:name/expire-tokens', ({ params }) => expireTokens(named(params.name).id));
control.post('members/:name/revoke-tokens', ({ params }) => revokeTokens(named(params.name).id));
control.get('members/:name/socket', ({ params }) => isConnected(named(params.name).id));
control.delete('members/:name/socket', ({ params }) => dropConnections(named(params.name).id));

// Without `times` a fault stays until it is restored, since Infinity less 1 is still Infinity. The
// oldest fitting fault of a moment is used first, so two `answer` faults with `times` 1 on one
// target serve the first and the second request in turn.
control.post('faults', ({ body }) => {
  traffic().faults.push({
    ...readEffect(body),
    target: body.text('target'),
    times: body.optional.number('times') ?? Infinity,
  });
});
control.post('faults/restore', ({ body }) =>
  restore(body.optional.text('target'), body.optional.text('kind')),
);
// Without a target, "*" fits each path and method, and the whole log comes back.
control.get('requests', ({ query }) =>
  traffic().seen.filter(({ method, path }) =>
    matchesTarget(query.optional.text('target') ?? '*', method, path),
  ),
);
control.get('records', ({ query }) => {
  // The chats' copies of the members are made when they are first read.
  const copies = members().map(({ id }) => getDocument(`users/${id}`)?.data ?? {});
  // `countRecords` skips by identity, so these have to be the very objects that the states hold,
  // not clones. The log, the mails and the calls may quote a text that no record of the world
  // keeps.
  return countRecords(seededStates(), query.text('text'), [traffic(), mailbox(), calls(), ...copies]);
});
control.get('unknown-paths', async () => {
  // Asked at the end of a test, whose last requests must not fail in the next one's world.
  await untilIdle();
  // Read after the wait, so a path that turned out unknown meanwhile is included.
  return traffic().unknown;
});
// Drops the names of parameters, so "post/:id/react" becomes "post/:/react" and compares equal
// whatever the parameter is called.
control.get('routes', () => routes.map(({ method, path }) => `${method} ${path.replaceAll(/:\w+/g, ':')}`));

control.get('waiting', waitingThings);
// `findAnswer` only looks the answer up. The function it gives is called once it is known to
// exist, and awaited, so the response goes out after the answer has been given.
control.post('waiting', async ({ body }) => {
  const give = findAnswer(named(body.text('username')), body.text('answer'), body.optional.text('title'));
  await found(give, 'NOTHING_WAITS_FOR_THIS')();
});

// Without `to`, each mail is compared with its own receiver and so passes.
control.get('mailbox', ({ query }) => mailbox().filter(({ to }) => to === (query.optional.text('to') ?? to)));

// A patch merges into the current settings: keys that the body does not name keep their values.
for (const kind of ['flags', 'switches'] as const) {
  control.get(kind, () => settings()[kind]);
  control.patch(kind, ({ body }) => Object.assign(settings()[kind], body.raw));
}

control.post('emit', ({ body }) => {
  const to = body.optional.text('to');
  if (to) emitTo(named(to).id, body.text('event'), body.raw.payload);
  else emitToAll(body.text('event'), body.raw.payload);
});
control.post('push', ({ body }) => {
  const to = body.optional.text('to');
  const message: PushMessage = body.record('message').raw;
  if (to) sendPush(named(to).id, message);
  else pushToAllDevices(message);
});
control.post('link', ({ body }) => openLinkOnDevices(body.text('url'), body.optional.text('phone')));
control.post('attribution', ({ body }) => attributeOnDevices(body.raw));
control.post('tv', ({ body: { optional } }) =>
  stopTvOfDevices({ seconds: optional.number('seconds'), isGone: optional.flag('isGone') }),
);
control.get('devices', deviceCount);

control.post('calls', ({ body }) => {
  calls().push({ service: body.text('service'), method: body.text('method'), args: body.raw.args });
});
// A filter that is left out is compared with the call's own value, so `service` alone gives that
// service's calls of any method.
control.get('calls', ({ query }) =>
  calls().filter((call) =>
    (['service', 'method'] as const).every((key) => call[key] === (query.optional.text(key) ?? call[key])),
  ),
);
