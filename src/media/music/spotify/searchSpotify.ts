/*
 * Searches Spotify songs through the app's own server and reduces each failure to a code. Raw
 * songs pass through a reader that fills gaps or rejects them, and searchFailureKey later turns a
 * thrown code into the key of a text to show.
 */
import { mainApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { readId, readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';

/** A song of the outside service. It does not play in the app: it is shown as a link. */
export interface SpotifyTrack {
  id: string;
  name: string;
  artists: string;
  album: string;
  image?: string;
  url: string;
  durationMs: number;
  explicit: boolean;
}

function readSpotifyTrack(value: unknown): SpotifyTrack | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  const url = readText(raw.url);
  // The id keys the song's row and the link is the way to hear it, so a song without either is
  // rejected. Other gaps get a neutral value.
  if (!id || !url) return undefined;
  return {
    id,
    url,
    name: readText(raw.name) ?? '',
    artists: readText(raw.artists) ?? '',
    album: readText(raw.album) ?? '',
    image: readText(raw.image),
    durationMs: readNumber(raw.durationMs) ?? 0,
    explicit: raw.explicit === true,
  };
}

/** Fails with an error whose message is a code. */
export async function searchSpotify(q: string): Promise<SpotifyTrack[]> {
  try {
    const answer = await mainApi.get('spotify/search', { params: { q } });
    return readList(readRecord(unwrapData(answer)).tracks, readSpotifyTrack);
  } catch (cause) {
    const { serverMessage, status } = readFailure(cause);
    // The server's own message wins. Without one, a status tells that the server did answer, and
    // no status counts as being offline.
    throw new Error(serverMessage ?? (status ? 'SPOTIFY_UNAVAILABLE' : 'SPOTIFY_OFFLINE'), { cause });
  }
}

export function searchFailureKey(error: unknown) {
  const { message } = readFailure(error);
  // Part of the message is enough for a match, and an unknown code ends as the general error.
  if (message.includes('NOT_CONFIGURED')) return 'spNotReady';
  return message.includes('OFFLINE') ? 'spOffline' : 'spError';
}
