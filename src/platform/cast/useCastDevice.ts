import { noop } from 'es-toolkit';
import {
  type CastSession,
  type MediaInfo,
  type MediaStatus,
  MediaPlayerState,
  MediaHlsSegmentFormat,
  MediaStreamType,
  SessionManager,
} from 'react-native-google-cast';

import { createStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';
import type { CastDevice, CastMedia, CastProgress } from '@/platform/cast/Cast';

interface Connection {
  sessionId: string | undefined;
  device: CastDevice;
}

/** The library's own hook forgets the TV on each new screen, and during each short interruption. */
const connection = createStore<Connection | null>(null);

/** After that the TV counts as gone. The library does not tell when it has given up looking for it. */
const LONGEST_INTERRUPTION_MS = 30_000;

let interruption: ReturnType<typeof setTimeout> | undefined;

export const castProgress = createStore<CastProgress>({});

/** What this phone has given to the TV, while that shows it. */
let given: CastMedia | undefined;
let listeners: { remove: () => void }[] = [];

/** While it opens a film, a TV says so beside "idle". */
const isIdle = (status: MediaStatus | null) =>
  status?.playerState === MediaPlayerState.IDLE && !status.loadingItemId;

/** A TV plays on while the phone is out of its reach, or the app has ended. Null when it cannot be asked. */
async function findOnTv({ client }: CastSession) {
  try {
    await client.requestStatus();
    const status = await client.getMediaStatus();
    return isIdle(status) ? undefined : status?.mediaInfo;
  } catch {
    return null;
  }
}

const filmOf = ({ metadata }: Pick<MediaInfo, 'metadata'>) =>
  metadata?.type === 'movie' && metadata.title ? `${metadata.title}\n${metadata.subtitle ?? ''}` : undefined;

/** A TV need not repeat the address, but always the id, which is the same. A film has a new address each time. */
const isSame = (shown: MediaInfo, media: CastMedia) =>
  (shown.contentUrl ?? shown.contentId) === media.contentUrl ||
  (filmOf(media) !== undefined && filmOf(shown) === filmOf(media));

const end = ({ contentUrl }: CastMedia) =>
  castProgress.update((now) => (now.url === contentUrl ? { ...now, isOver: true } : now));

/** Without a status, the TV is asked. One that cannot be asked plays on. */
async function heed(session: CastSession, status: MediaStatus | null) {
  const media = given;
  const playing = isIdle(status) ? undefined : status?.mediaInfo;
  if (!media || (playing && isSame(playing, media))) return;
  given = undefined;
  const now = await findOnTv(session);
  if (now === null || (now && isSame(now, media))) given ??= media;
  else end(media);
}

function follow(session: CastSession) {
  for (const listener of listeners) listener.remove();
  listeners = [
    session.client.onMediaStatusUpdated((status) => void heed(session, status)),
    session.client.onMediaProgressUpdated((seconds) => {
      // It tells nothing of a TV that has stopped, whatever the types say.
      if (given && seconds > 0) castProgress.set({ url: given.contentUrl, seconds });
    }),
  ];
  void heed(session, null);
}

function disconnect() {
  given = undefined;
  connection.set(null);
}

function connect(session: CastSession, isResumed = true) {
  const { id, client } = session;
  /** Settles once the film has begun that the TV may still show. */
  let film: Promise<unknown> | undefined = isResumed ? Promise.resolve() : undefined;
  let lastUrl: string | undefined;
  clearTimeout(interruption);
  follow(session);
  connection.update((current) =>
    current && current.sessionId === id
      ? current
      : {
          sessionId: id,
          device: {
            async play({ hlsSegmentFormat, ...media }, startTime) {
              const isFilm = media.metadata.type === 'movie';
              if (!isFilm) await film;
              const mayGoOn = film !== undefined || media.contentUrl === lastUrl;
              const shown = mayGoOn ? await findOnTv(session) : undefined;
              if (shown && isSame(shown, media)) {
                given = media;
                castProgress.set({ url: media.contentUrl });
                return true;
              }
              if (!isFilm && (shown === null || shown?.metadata?.type === 'movie')) return false;
              given = undefined;
              castProgress.set({ url: media.contentUrl, seconds: startTime });
              const loading = client.loadMedia({
                autoplay: true,
                startTime,
                mediaInfo: {
                  ...media,
                  streamType: MediaStreamType.BUFFERED,
                  hlsSegmentFormat: hlsSegmentFormat && MediaHlsSegmentFormat.TS,
                },
              });
              film = isFilm ? loading.catch(noop) : undefined;
              lastUrl = media.contentUrl;
              await loading;
              given = media;
              return true;
            },
          },
        },
  );
}

const sessions = new SessionManager();
sessions.onSessionStarted((session) => connect(session, false));
sessions.onSessionResumed((session) => connect(session));
sessions.onSessionSuspended(() => {
  clearTimeout(interruption);
  interruption = setTimeout(disconnect, LONGEST_INTERRUPTION_MS);
});
sessions.onSessionEnded(disconnect);
sessions
  .getCurrentCastSession()
  .then((session) => session && connect(session))
  .catch(() => {
    // A phone without the cast kit has no TV.
  });

export function useCastDevice(): CastDevice | null {
  return useStore(connection, (current) => current?.device ?? null);
}
