import { io, type Socket } from 'socket.io-client';

import { sandboxOrigin } from '@/env';

interface DeviceEvents {
  link: { url: string };
  push: { notification?: { title?: string; body?: string }; data?: Record<string, string> };
}

let socket: Socket | null = null;
let listenerCount = 0;

/** Pushes and links that the sandbox sends to this device. The line is open while anyone listens. */
export function onSandboxEvent<Name extends keyof DeviceEvents>(
  name: Name,
  listener: (event: DeviceEvents[Name]) => void,
): () => void {
  const line = (socket ??= io(`${sandboxOrigin}/device`, {
    transports: ['websocket'],
    forceNew: true,
    reconnection: process.env.NODE_ENV !== 'test',
  }));
  line.on<string>(name, listener);
  listenerCount += 1;

  return () => {
    line.off<string>(name, listener);
    listenerCount -= 1;
    if (listenerCount > 0) return;
    line.close();
    socket = null;
  };
}
