/*
 * Shares one socket to the sandbox's `/device` namespace among the listeners in the app. The first
 * subscription creates it, it connects once the push token is known, and the last unsubscription
 * closes it and clears `socket`, so that a later listener starts on a fresh one. `listenerCount`
 * has to match the registered handlers for this to work.
 */
import { once } from 'es-toolkit';
import { io, type Socket } from 'socket.io-client';

import { sandboxOrigin } from '@/env';
import type { AttributionData } from '@/platform/attribution';
import type { PushMessage } from '@/platform/push';

import { launchOptions } from './launchOptions';
import { onSandboxPushToken, sandboxPushToken } from './sandboxPushToken';

interface DeviceEvents {
  link: { url: string };
  push: PushMessage;
  attribution: AttributionData;
  /** The TV that shows the phone's film stops that at some second, or is switched off. */
  tv: { seconds?: number; isGone?: boolean };
}

let socket: Socket | null = null;
let listenerCount = 0;

function openLine(): Socket {
  const line = io(`${sandboxOrigin}/device`, {
    transports: ['websocket'],
    forceNew: true,
    autoConnect: false,
  });
  sandboxPushToken().then((pushToken) => {
    line.io.opts.query = { pushToken, phone: launchOptions.phone };
    // The last listener may have left while the token was loading. Connecting then would open a
    // line that nobody closes.
    if (socket === line) line.connect();
  }, console.warn);
  onSandboxPushToken((pushToken) => {
    line.io.opts.query = { ...line.io.opts.query, pushToken };
    if (line.connected) line.emit('pushToken', pushToken);
  });
  return line;
}

/** What the sandbox sends to this device. The line is open while anyone listens. */
export function onSandboxEvent<Name extends keyof DeviceEvents>(
  name: Name,
  listener: (event: DeviceEvents[Name]) => void,
): () => void {
  const line = (socket ??= openLine());
  line.on<string>(name, listener);
  listenerCount += 1;

  // `once` keeps a second call from lowering the count again, which could close the line under the
  // other listeners.
  return once(() => {
    line.off<string>(name, listener);
    listenerCount -= 1;
    if (listenerCount > 0) return;
    line.close();
    socket = null;
  });
}
