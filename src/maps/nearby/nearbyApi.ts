/*
 * Fetches posts round a point, and the place of a single post, and turns the untyped answers into
 * checked values. Entries that cannot be read are left out of a list, and a place that cannot be
 * read becomes null. A failed list request, however, rejects, so the caller can show the problem.
 */
import { clamp } from 'es-toolkit';

import { mainApi } from '@/core/http/apiClient';
import { apiPath } from '@/lib/apiPath';
import { readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';
import { type PostSummary, readPostSummary } from '@/maps/places/placesApi';

const TIMEOUT_MS = 20_000;
const MAX_RADIUS_KM = 300;
const DAYS = 30;

export interface Region {
  lat: number;
  lng: number;
  radiusKm: number;
}

export interface NearbyPost extends PostSummary {
  lat: number;
  lng: number;
  author?: { username?: string; avatarUrl?: string };
  createdAt?: string;
}

// A post with coordinates in text form is left out.
function readNearbyPost(value: unknown): NearbyPost | undefined {
  const { lat, lng, author, createdAt } = readRecord(value);
  const summary = readPostSummary(value);
  // The map and the distance need real numbers, so texts are not converted here.
  if (!summary || typeof lat !== 'number' || typeof lng !== 'number') return undefined;
  const { username, avatarUrl } = readRecord(author);
  return {
    ...summary,
    lat,
    lng,
    author: { username: readText(username), avatarUrl: readText(avatarUrl) },
    createdAt: readText(createdAt),
  };
}

/** The posts of the last 30 days round a point. */
export async function nearbyPosts({ lat, lng, radiusKm }: Region): Promise<NearbyPost[]> {
  // Four decimals are about 11 m of latitude. The radius is rounded before it is clamped: 0.3
  // becomes 0 and then 1, and 450 becomes 300.
  const params = {
    lat: lat.toFixed(4),
    lon: lng.toFixed(4),
    radiusKm: clamp(Math.round(radiusKm), 1, MAX_RADIUS_KM),
    days: DAYS,
  };
  const answer = await mainApi.get('post/nearby', { params, timeoutMs: TIMEOUT_MS });
  return readList(readRecord(unwrapData(answer)).items, readNearbyPost);
}

/** Where a post was made. Nothing when that is not known, or could not be read. */
export async function postPlace(postId: string): Promise<{ lat: number; lng: number } | null> {
  // A failed request is read like an empty answer and ends as null, so callers need no catch.
  const answer = await mainApi.get(apiPath`post/${postId}`).catch(() => undefined);
  const data = readRecord(unwrapData(answer));
  const place = readRecord(readRecord(data.post).place ?? data.place);
  const [lat, lng] = [readNumber(place.lat), readNumber(place.lng)];
  return lat === undefined || lng === undefined ? null : { lat, lng };
}
