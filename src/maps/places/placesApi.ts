/*
 * Asks the geo service for places, their posts and stores, and reads the answers into the app's
 * own types. Each function rounds or limits its parameters, sends the request and passes the
 * untyped answer to a reader. Lists go through `readItems`, where a reader returns undefined for
 * an entry that can't be used. Failed requests aren't caught here, so they reach the caller.
 */
import { clamp } from 'es-toolkit';

import { mainApi } from '@/core/http/apiClient';
import { apiPath } from '@/lib/apiPath';
import { readBoolean, readId, readList, readRecord, readText, unwrapData } from '@/lib/read';

import type { GeoPosition } from './devicePosition';
import { type Place, readPlace, readStoredPlace, readVenue } from './Place';

const POSTS_TIMEOUT_MS = 20_000;
const MAX_RADIUS_KM = 300;

export interface PickedStore {
  id: string;
  name: string;
  image?: string;
}

/** A post as a place page and the map show it. */
export interface PostSummary {
  id: string;
  thumb?: string;
  content: string;
  isVideo: boolean;
}

/** The service calls Chinese by its own code. */
const langOf = (language = 'en') => (language === 'cn' ? 'zh' : language);

/**
 * Expects the list under `items` in the unwrapped answer. One bad entry is dropped without failing
 * the rest.
 */
const readItems = <T>(answer: unknown, read: (item: unknown) => T | undefined) =>
  readList(readRecord(unwrapData(answer)).items, read);

export async function nearbyPlaces({ lat, lng }: GeoPosition, language?: string): Promise<Place[]> {
  // Four decimals are steps of about 11 metres of latitude; 45.46421 is sent as '45.4642'.
  const params = { lat: lat.toFixed(4), lon: lng.toFixed(4), lang: langOf(language) };
  return readItems(await mainApi.get('geo/places/nearby', { params }), readPlace);
}

export async function searchPlaces(
  q: string,
  near?: Pick<GeoPosition, 'lat' | 'lng'> | null,
  language?: string,
): Promise<Place[]> {
  // Three decimals, about 111 metres, are enough to favour what is near. Without `near` both
  // coordinates are undefined.
  const params = { q, lat: near?.lat.toFixed(3), lon: near?.lng.toFixed(3), lang: langOf(language) };
  return readItems(await mainApi.get('geo/places/search', { params }), readPlace);
}

export async function mapPlaces(lat: number, lng: number, radiusKm: number, signal?: AbortSignal) {
  // Rounding comes before the clamp, so 0.4 becomes 1 and not 0, and 300.6 becomes 300.
  const params = {
    lat: lat.toFixed(4),
    lon: lng.toFixed(4),
    radiusKm: clamp(Math.round(radiusKm), 1, MAX_RADIUS_KM),
  };
  const answer = await mainApi.get('geo/places/map', { params, signal, timeoutMs: POSTS_TIMEOUT_MS });
  // Fills in a missing count with 0, so users of the map can rely on a number.
  return readItems(answer, readStoredPlace).map((place) => ({ ...place, postsCount: place.postsCount ?? 0 }));
}

export const getPlace = async (id: string) =>
  readVenue(unwrapData(await mainApi.get(apiPath`geo/places/${id}`)));

export function readPostSummary(value: unknown): PostSummary | undefined {
  const sent = readRecord(value);
  const id = readId(sent.id);
  // The id is the one thing a post can't do without; other fields fall back to empty, false or
  // undefined.
  if (!id) return undefined;
  return {
    id,
    thumb: readText(sent.thumb),
    content: readText(sent.content) ?? '',
    isVideo: readBoolean(sent.isVideo) ?? false,
  };
}

export async function getPlacePosts(id: string, page = 1) {
  const answer = await mainApi.get(apiPath`geo/places/${id}/posts`, {
    params: { page },
    timeoutMs: POSTS_TIMEOUT_MS,
  });
  const { hasMore } = readRecord(unwrapData(answer));
  // Anything but a real `true` ends the paging, also when the field is missing.
  return { items: readItems(answer, readPostSummary), hasMore: hasMore === true };
}

/** Stores a place of the provider's. Only an answer with an id can be used. */
export const selectPlace = async ({ providerId }: Pick<Place, 'providerId'>) =>
  readStoredPlace(unwrapData(await mainApi.post('geo/places/select', { providerId })));

function readPickedStore(value: unknown): PickedStore | undefined {
  const sent = readRecord(value);
  const id = readId(sent.id);
  // A store without a name is kept with an empty one, while a store without an id is dropped.
  return id ? { id, name: readText(sent.name) ?? '', image: readText(sent.image) } : undefined;
}

export const searchStores = async (q: string) =>
  readItems(await mainApi.get('geo/stores/search', { params: { q } }), readPickedStore);
