/*
 * Runs the socket client against a sandbox service and follows one connection through replacement,
 * loss, refusal and the end of a session. Every test starts signed in and ends disconnected,
 * because the socket is module-level state that would carry over. Session changes reach the socket
 * through the token emitter, so several tests only change the token and wait for the service to
 * see the effect.
 */
import net from 'node:net';

import { waitFor } from '@testing-library/react-native';

import { clearSessionToken, peekAuthToken, setSessionToken } from '@/core/session/sessionTokens';
import { trySilentRefresh } from '@/core/session/silentRefresh';
import { MINUTE_MS } from '@/lib/durations';
import { line } from '@/lib/line';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { CHAT_MESSAGE, SOCKET_CONNECT } from './socketEvents';
import { SocketUtil } from './SocketUtil';

const sandbox = setUpSandbox();

const untilConnected = (isConnected = true, username = 'ava') =>
  waitFor(async () => expect(await sandbox.isConnected(username)).toBe(isConnected));

/**
 * `listen` also covers sockets opened later, so this can be called before there is a connection.
 */
function nextConnection() {
  return new Promise<void>((resolve) => {
    const stop = SocketUtil.listen(SOCKET_CONNECT, () => {
      stop();
      resolve();
    });
  });
}

/**
 * `SocketUtil.connect` resolves once the socket is created, not once it is connected, hence the
 * wait for both. The listener comes first so that the event cannot be missed.
 */
const connect = (token?: string) => Promise.all([nextConnection(), SocketUtil.connect(token)]);

beforeEach(() => signInAs(sandbox));
afterEach(SocketUtil.disconnect);

test('a listener hears each event once on every connection, a handler only on its own', async () => {
  const listener = jest.fn();
  const handler = jest.fn();
  const stop = SocketUtil.listen(CHAT_MESSAGE, listener);
  await connect();
  SocketUtil.on(CHAT_MESSAGE, handler);
  // An unusable token falls back to the session's. The new socket gets the persistent listener
  // again, but not the handler added with `on`.
  await connect('undefined');

  await sandbox.emit(CHAT_MESSAGE, 'first');
  await waitFor(() => expect(listener).toHaveBeenCalled());
  expect(handler).not.toHaveBeenCalled();

  stop();
  SocketUtil.on(CHAT_MESSAGE, handler);
  await sandbox.emit(CHAT_MESSAGE, 'second');
  // Once the handler has heard "second", the listener's silence shows that it was removed and not
  // merely that the event is late.
  await waitFor(() => expect(handler).toHaveBeenCalled());
  expect(listener.mock.calls).toEqual([['first']]);
});

test('after a start in a tunnel, the first connection tells that the line is back', async () => {
  const returned = jest.fn();
  const stop = line.onReturn(returned);
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + MINUTE_MS);
  // Only the first attempt to reach the network fails; the library's own retry goes through.
  const reach = jest.spyOn(net.Socket.prototype, 'connect').mockImplementationOnce(function (
    this: net.Socket,
  ) {
    return this.destroy(new Error('No line'));
  });
  await connect();
  expect(returned).toHaveBeenCalledTimes(1);
  stop();
  reach.mockRestore();
  now.mockRestore();
});

test('reconnects with a renewed token', async () => {
  await connect();
  await sandbox.expireTokens();
  await trySilentRefresh();

  // The renewal has already put the new token into the live socket's query, and the library's
  // reconnect after the drop sends it.
  await Promise.all([nextConnection(), sandbox.dropSocket()]);
  await untilConnected();
});

test('tries again when a token that the service refused is renewed', async () => {
  await sandbox.expireTokens();
  await SocketUtil.connect();
  // Waiting for the refusal leaves the socket inactive, so it is the token change itself that must
  // call `connect` again.
  await new Promise((refused) => SocketUtil.on('connect_error', refused));

  await trySilentRefresh();
  await untilConnected();
});

test('tries again when the token was renewed while the old one was on its way', async () => {
  await sandbox.expireTokens();
  const { accessToken, refreshToken } = await sandbox.signIn();
  await SocketUtil.connect();
  // Here the refusal has not been waited for. If the socket is still active, the change only sets
  // a flag, and the later "connect_error" uses it up for one more try.
  await setSessionToken(accessToken, refreshToken);
  await untilConnected();
});

test.each([
  ['a sign-out', () => clearSessionToken('test')],
  ["another member's sign-in", () => signInAs(sandbox, 'liam')],
])('closes on %s', async (_name, leave) => {
  await connect();
  await leave();
  await untilConnected(false);
});

test('a connect that waits for its token opens nothing once it is overtaken', async () => {
  const { accessToken } = await sandbox.signIn('liam');
  // This call yields while it asks for the session's token. The disconnect raises `turn`
  // meanwhile, so it finds its own number outdated and opens no socket for ava.
  const waiting = SocketUtil.connect();
  SocketUtil.disconnect();
  await Promise.all([waiting, connect(accessToken)]);

  expect([await sandbox.isConnected('ava'), await sandbox.isConnected('liam')]).toEqual([false, true]);
});

test('a suspension ends the session and the connection', async () => {
  await connect();
  // The test registers no listener: each opened socket handles this event itself.
  await sandbox.emit('ACCOUNT_SUSPENDED');

  await untilConnected(false);
  expect(peekAuthToken()).toBeNull();
});
