import axios from 'axios';

import type {
  Effect,
  Mail,
  MemberSummary,
  PushMessage,
  RecordedCall,
  SeenRequest,
  SignedIn,
} from './records.ts';

/** How many requests a fault applies to: one unless said otherwise. `Infinity` lasts until `restore`. */
interface Repeat {
  times?: number;
}

export type SandboxControls = ReturnType<typeof createSandboxControls>;

/**
 * The sandbox's controls, for Jest and Playwright alike. A `target` is a path with an optional method:
 * "user/me", "POST post/:id/react", "/market/cart/*".
 */
export function createSandboxControls(url: string) {
  const http = axios.create({ baseURL: `${url}/__sandbox/`, proxy: false, validateStatus: null });

  async function send<T = void>(method: string, path: string, data?: unknown, params?: object): Promise<T> {
    const answer = await http.request<T>({ method, url: path, data, params });
    if (answer.status >= 400)
      throw new Error(`The sandbox refused ${method} ${path}: ${JSON.stringify(answer.data)}`);
    return answer.data;
  }
  const read = <T = unknown>(path: string, params?: object) => send<T>('GET', path, undefined, params);
  const addFault = (target: string, effect: Effect, { times = 1 }: Repeat = {}) =>
    send('POST', 'faults', { ...effect, target, times });
  const restore = (target?: string) => send('POST', 'faults/restore', { target });
  const keep = async (kind: 'hold' | 'holdAnswer' | 'stall', target: string, repeat?: Repeat) => {
    await addFault(target, { kind }, repeat);
    return () => send('POST', 'faults/restore', { target, kind });
  };

  return {
    url,
    reset: () => send('POST', 'reset'),

    members: () => read<MemberSummary[]>('members'),
    signIn: (username = 'ava') => send<SignedIn>('POST', 'sign-in', { username }),
    updateMember: (username: string, changes: object) => send('PATCH', `members/${username}`, changes),
    /** The access tokens stop working; a refresh still does. */
    expireTokens: (username = 'ava') => send('POST', `members/${username}/expire-tokens`),
    revokeTokens: (username = 'ava') => send('POST', `members/${username}/revoke-tokens`),

    /** Refuses without doing the work. `code` becomes the body's `error`, `code` and `message`. */
    fail: (
      target: string,
      {
        status = 500,
        code = 'SERVER_ERROR',
        body,
        ...repeat
      }: Repeat & { status?: number; code?: string; body?: unknown } = {},
    ) =>
      addFault(
        target,
        { kind: 'answer', status, body: body ?? { error: code, code, message: code } },
        repeat,
      ),
    /** Answers 200 with this body, without doing the work. */
    answer: (target: string, body: unknown, repeat?: Repeat) =>
      addFault(target, { kind: 'answer', status: 200, body }, repeat),
    delay: (target: string, delayMs: number, repeat?: Repeat) =>
      addFault(target, { kind: 'delay', delayMs }, repeat),
    /** Keeps requests waiting until the returned function is called: a delay without a race. */
    hold: (target: string, repeat?: Repeat) => keep('hold', target, repeat),
    /** Does the work at once, and keeps the answer back until the returned function is called. */
    holdAnswer: (target: string, repeat?: Repeat) => keep('holdAnswer', target, repeat),
    /** As `hold`, for requests that then lose the connection, without the work being done. */
    stall: (target: string, repeat?: Repeat) => keep('stall', target, repeat),
    /** Answers 200 with something that is not JSON. */
    garble: (target: string, repeat?: Repeat) => addFault(target, { kind: 'garble' }, repeat),
    /** Does the work, and answers 200 with members of the wrong type. */
    scramble: (target: string, repeat?: Repeat) => addFault(target, { kind: 'scramble' }, repeat),
    /** Does the work, and answers with nothing but the status 204. What it refuses stays refused. */
    shorten: (target: string, repeat?: Repeat) => addFault(target, { kind: 'shorten' }, repeat),
    /** A network failure before the work is done. */
    drop: (target: string, repeat?: Repeat) => addFault(target, { kind: 'drop' }, repeat),
    /** A network failure after the work is done. */
    lose: (target: string, repeat?: Repeat) => addFault(target, { kind: 'lose' }, repeat),
    /** Another phone of the member does the very same just before. Not for what holds a file. */
    doFirst: (target: string, repeat?: Repeat) => addFault(target, { kind: 'doFirst' }, repeat),
    restore,

    /** For the server alone. A journey's `app.passTime` moves the phone's clock as well. */
    passTime: (ms: number) => send('POST', 'time', { ms }),

    /** Oldest first. */
    requests: (target?: string) => read<SeenRequest[]>('requests', { target }),
    unknownPaths: () => read<string[]>('unknown-paths'),
    /** How many records of the world contain a text: one more than before for each that was made with it. */
    countRecords: (text: string) => read<number>('records', { text }),
    /** Newest first. */
    mailbox: (to?: string) => read<Mail[]>('mailbox', { to }),
    /** Answers the first thing that waits for it, as the button on the sandbox's page does. */
    settle: (username: string, answer: string) => send('POST', 'waiting', { username, answer }),
    /** What the app's stand-ins for hosted services were asked to do, oldest first. */
    calls: (service?: string, method?: string) => read<RecordedCall[]>('calls', { service, method }),

    setFlags: (flags: Record<string, unknown>) => send('PATCH', 'flags', flags),
    switches: () => read<Record<string, boolean>>('switches'),
    setSwitches: (switches: Record<string, unknown>) => send('PATCH', 'switches', switches),

    /** To one member's sockets, or to everybody's. */
    emit: (event: string, payload?: unknown, to?: string) => send('POST', 'emit', { event, payload, to }),
    isConnected: (username = 'ava') => read<boolean>(`members/${username}/socket`),
    dropSocket: (username = 'ava') => send('DELETE', `members/${username}/socket`),
    /** To the devices that one member has registered, or to every device. */
    push: (message: PushMessage, to?: string) => send('POST', 'push', { message, to }),
    attribute: (data: Record<string, unknown>) => send('POST', 'attribution', data),
    openLink: (link: string) => send('POST', 'link', { url: link }),
    deviceCount: () => read<number>('devices'),

    /** A topic's own `control.get` route. */
    read,
    /** A topic's own `control.post` route. */
    run: <T = unknown>(path: string, body?: object) => send<T>('POST', path, body),
    /** Calls the back end as another member: `actAs('liam', 'POST', '/api/post/101/react')`. */
    async actAs<T = unknown>(username: string, method: string, path: string, data?: unknown): Promise<T> {
      const { accessToken } = await send<SignedIn>('POST', 'sign-in', { username });
      const headers = { Authorization: `Bearer ${accessToken}` };
      return (
        await axios.create({ baseURL: url, proxy: false }).request<T>({ method, url: path, data, headers })
      ).data;
    },
  };
}
