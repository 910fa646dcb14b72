import { setTimeout as sleep } from 'node:timers/promises';

import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { uniqBy } from 'es-toolkit';
import type { Context, MiddlewareHandler, Next } from 'hono';

import { readBody } from '../http/readBody.ts';
import { createState, onReset } from '../kit/state.ts';
import { matchesTarget } from './matchesTarget.ts';
import type { Fault, SeenRequest } from './records.ts';
import { scramble } from './scramble.ts';

type NodeContext = Context<{ Bindings: HttpBindings }>;

const MAX_SEEN_REQUESTS = 5000;

export const traffic = createState(() => ({
  seen: new Array<SeenRequest>(),
  unknown: new Array<string>(),
  faults: new Array<Fault>(),
}));

/** Resolves once every answer that is in work has gone out. */
export async function untilIdle(): Promise<void> {
  const deadline = Date.now() + 2000;
  while (traffic().seen.some(({ isInWork }) => isInWork) && Date.now() < deadline) await sleep(5);
}

const held = new Set<{ fault: Fault; release: () => void }>();
onReset(restore);

/** Forgets all faults, or those of a target or a kind, and lets the requests that they hold go on. */
export function restore(target?: string, kind?: string): void {
  const isMeant = (fault: Fault) =>
    fault.target === (target ?? fault.target) && fault.kind === (kind ?? fault.kind);
  traffic().faults = traffic().faults.filter((fault) => !isMeant(fault));
  for (const request of held) {
    if (!isMeant(request.fault)) continue;
    held.delete(request);
    request.release();
  }
}

/** What each fault decides of a request. One of each kind can play together: what is lost can come late as well. */
const MOMENT: Record<Fault['kind'], 'before' | 'start' | 'outcome' | 'answer'> = {
  doFirst: 'before',
  delay: 'start',
  hold: 'start',
  answer: 'outcome',
  garble: 'outcome',
  scramble: 'outcome',
  shorten: 'outcome',
  drop: 'outcome',
  stall: 'outcome',
  lose: 'outcome',
  holdAnswer: 'answer',
};

/** The oldest that fits for each moment. */
function takeFaults(method: string, path: string): Fault[] {
  const fitting = traffic().faults.filter(
    ({ target, times }) => times > 0 && matchesTarget(target, method, path),
  );
  const taken = uniqBy(fitting, ({ kind }) => MOMENT[kind]);
  for (const fault of taken) fault.times -= 1;
  return taken;
}

/** One that was let go while the work was still being done holds nothing any more. */
const untilReleased = (fault: Fault) =>
  new Promise<void>((release) => {
    if (traffic().faults.includes(fault)) held.add({ fault, release });
    else release();
  });

/** Chromium repeats a request whose reused connection closes in silence, so the answer is broken instead. */
function cutConnection(context: NodeContext): Response {
  context.env.incoming.socket.end('HTTP/1.1 200 OK\r\nContent-Length: 1\r\nContent-Length: 2\r\n\r\n');
  return RESPONSE_ALREADY_SENT;
}

/** The answer that a fault puts in place of the sandbox's own, if any. */
async function spoil(
  fault: Fault | undefined,
  context: NodeContext,
  work: Next,
): Promise<Response | 'cut' | void> {
  switch (fault?.kind) {
    case 'answer':
      return Response.json(fault.body, { status: fault.status });
    case 'garble':
      return new Response('<html>Bad gateway', { headers: { 'Content-Type': 'application/json' } });
    case 'scramble':
      await work();
      // An answer that is not JSON has no members to spoil.
      return Response.json(scramble(await context.res.json().catch(() => null)));
    case 'shorten':
      await work();
      return context.res.ok ? new Response(null, { status: 204 }) : undefined;
    case 'stall':
      await untilReleased(fault);
      return 'cut';
    case 'drop':
      return 'cut';
    case 'lose':
      await work();
      return 'cut';
    default:
      return work();
  }
}

const OTHER_PHONE = 'X-Other-Phone';

/** Another phone of the member sends the very same, as a request of its own. */
async function sendFromOtherPhone({ req }: NodeContext): Promise<void> {
  const headers = new Headers(req.raw.headers);
  for (const name of ['Connection', 'Content-Length', 'Transfer-Encoding']) headers.delete(name);
  headers.set(OTHER_PHONE, '1');
  const body = (await req.text()).replaceAll(/("requestId":")/g, '$1other-');
  const answer = await fetch(req.url, { method: req.method, headers, body: body || undefined });
  await answer.arrayBuffer();
}

async function applyFaults(faults: Fault[], context: NodeContext, work: Next): Promise<Response | void> {
  const world = traffic();
  const at = (moment: string) => faults.find(({ kind }) => MOMENT[kind] === moment);
  // A request that waited through a reset must not change the next test's world, nor tell of the last one's.
  const hasWorldEnded = () => traffic() !== world;

  const wait = at('start');
  if (wait?.kind === 'delay') await sleep(wait.delayMs, undefined, { ref: false });
  else if (wait) await untilReleased(wait);
  if (wait && hasWorldEnded()) return cutConnection(context);

  const answer = await spoil(at('outcome'), context, work);
  const late = at('answer');
  if (late) await untilReleased(late);
  return answer === 'cut' || (late && hasWorldEnded()) ? cutConnection(context) : answer;
}

const describeFiles = (_key: string, value: unknown) =>
  value instanceof File ? { name: value.name, type: value.type, size: value.size } : value;

/** Notes every request, and plays the faults that a test has asked for. */
export const watchTraffic: MiddlewareHandler<{ Bindings: HttpBindings }> = async (context, next) => {
  const { method, path } = context.req;
  if (context.req.header(OTHER_PHONE)) return next();
  const faults = takeFaults(method, path);
  if (faults.length === 0 && method === 'GET' && path.startsWith('/files/seed/')) return next();

  const body = await readBody(context.req);
  const seen: SeenRequest = {
    method,
    path,
    query: context.req.query(),
    headers: context.req.header(),
    body: JSON.parse(JSON.stringify(body ?? null, describeFiles)),
    isInWork: false,
  };
  if (traffic().seen.push(seen) > MAX_SEEN_REQUESTS) traffic().seen.shift();

  const during = async (work: Next) => {
    seen.isInWork = true;
    await work();
    seen.isInWork = false;
  };
  const work: Next = () => during(next);
  if (faults.some(({ kind }) => kind === 'doFirst')) await during(() => sendFromOtherPhone(context));
  const answer = await applyFaults(faults, context, work);
  if (answer instanceof Response) {
    // Cleared first, or Hono would carry the headers of the lost answer over.
    context.res = undefined;
    context.res = answer;
  }
  if (answer !== RESPONSE_ALREADY_SENT) seen.status = context.res.status;
};
