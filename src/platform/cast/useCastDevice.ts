import {
  type CastSession,
  MediaHlsSegmentFormat,
  MediaStreamType,
  SessionManager,
} from 'react-native-google-cast';

import { createStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';
import type { CastDevice } from '@/platform/cast/Cast';

interface Connection {
  sessionId: string | undefined;
  device: CastDevice;
}

/** The library's own hook forgets the TV on each new screen, and during each short interruption. */
const connection = createStore<Connection | null>(null);

/** After that the TV counts as gone. The library does not tell when it has given up looking for it. */
const LONGEST_INTERRUPTION_MS = 30_000;

let interruption: ReturnType<typeof setTimeout> | undefined;

function connect({ id, client }: CastSession) {
  clearTimeout(interruption);
  connection.update((current) =>
    current && current.sessionId === id
      ? current
      : {
          sessionId: id,
          device: {
            async play({ hlsSegmentFormat, ...media }, startTime) {
              await client.loadMedia({
                autoplay: true,
                startTime,
                mediaInfo: {
                  ...media,
                  streamType: MediaStreamType.BUFFERED,
                  hlsSegmentFormat: hlsSegmentFormat && MediaHlsSegmentFormat.TS,
                },
              });
            },
          },
        },
  );
}

const sessions = new SessionManager();
sessions.onSessionStarted(connect);
sessions.onSessionResumed(connect);
sessions.onSessionSuspended(() => {
  clearTimeout(interruption);
  interruption = setTimeout(() => connection.set(null), LONGEST_INTERRUPTION_MS);
});
sessions.onSessionEnded(() => connection.set(null));
sessions
  .getCurrentCastSession()
  .then((session) => session && connect(session))
  .catch(() => {
    // A phone without the cast kit has no TV.
  });

export function useCastDevice(): CastDevice | null {
  return useStore(connection, (current) => current?.device ?? null);
}
