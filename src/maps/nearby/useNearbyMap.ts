/*
 * Holds the state of the nearby map and keeps the map page in step with it. The page reports moves
 * and taps through receive; a move sets the region, whose key starts the searches for posts and
 * places. Effects then send the results and the selection back to the page, once it has reported
 * ready. A selected post and a picked place mostly replace each other, except where a post from
 * the route is shown by its place.
 */
import { noop } from 'es-toolkit';
import { useEffect, useRef, useState } from 'react';

import { readFailure } from '@/core/http/readFailure';
import { useKeptPosts } from '@/core/user/postAuthors';
import { getPack, usePack } from '@/i18n/usePack';
import { readId, readNumber, type UnknownRecord } from '@/lib/read';
import { useKept } from '@/lib/useChanged';
import { useFound } from '@/lib/useFound';
import { useOnReturn } from '@/lib/useOnReturn';
import { explainLocationOff } from '@/maps/places/devicePosition';
import { coarsePosition } from '@/maps/places/getPostLocation';
import { LocationDeniedError } from '@/maps/places/LocationDeniedError';
import { type Place, readPlace } from '@/maps/places/Place';
import { mapPlaces } from '@/maps/places/placesApi';
import { placeStrings } from '@/maps/places/placeStrings';
import { summaryChanges } from '@/maps/places/summaryChanges';
import type { MapHandle } from '@/maps/view/MapView';
import type { ParamsOf } from '@/navigation/RouteParams';
import { useIsWatched } from '@/navigation/useIsWatched';
import { toast } from '@/ui/toast';

import { type NearbyPost, nearbyPosts, postPlace, type Region } from './nearbyApi';
import { nearbyStrings } from './nearbyStrings';

const PAUSE_MS = 300;
const DOUBLE_TAP_MS = 400;
const CLOSE = 16;
const CITY = 13;
const MILAN = { lat: 45.4642, lng: 9.19 };

/**
 * Shared constants, because a new empty array on each render would make the effects below send to
 * the page again.
 */
const NO_POSTS: NearbyPost[] = [];
const NO_PLACES: readonly Place[] = [];

export type Layer = 'all' | 'posts' | 'places';

interface Point {
  lat: number;
  lng: number;
}

type Params = NonNullable<ParamsOf<'FennikMap'>>;

/** The point that the route names, if any. */
async function routePoint({ lat, lng, postId }: Params): Promise<Point | null> {
  if (lat !== undefined && lng !== undefined) return { lat, lng };
  return postId ? postPlace(postId) : null;
}

const ownPoint = async (ask: boolean): Promise<Point> => {
  const { latitude, longitude } = await coarsePosition(ask);
  return { lat: latitude, lng: longitude };
};

function explainNoPosition(error: unknown) {
  if (error instanceof LocationDeniedError) explainLocationOff(error);
  else toast.show(getPack(placeStrings).plcLocationError);
}

/** What the map shows, and what the member has chosen on it. */
export function useNearbyMap(params: Params) {
  const strings = usePack(nearbyStrings);
  const mapRef = useRef<MapHandle>(null);
  const isSteered = useRef(false);
  const foundAt = useRef(0);
  // A counter and not a flag: if the page gets ready again, the changed number makes the effects
  // send everything once more.
  const [readyCount, setReadyCount] = useState(0);
  const [region, setRegion] = useState<Region>();
  const [layer, setLayer] = useState<Layer>('all');
  const [me, setMe] = useState<Point>();
  const [selectedId, setSelectedId] = useState(params.postId);
  const [picked, setPicked] = useState<Place | undefined>(readPlace(params.venue));

  // Moves that vanish in the fourth decimal keep the same key. An example is "45.4642,9.1900,5".
  const key = region ? `${region.lat.toFixed(4)},${region.lng.toFixed(4)},${region.radiusKm}` : null;
  const {
    found: foundPosts,
    error,
    retry: lookAgain,
  } = useFound(key, PAUSE_MS, async () => (region ? nearbyPosts(region) : []));
  const { found: places = NO_PLACES } = useFound(key, PAUSE_MS, async () =>
    region ? mapPlaces(region.lat, region.lng, region.radiusKm) : [],
  );

  const posts = useKeptPosts(useKept(summaryChanges, foundPosts ?? NO_POSTS, ({ id }) => id));

  // The map has the newest posts only. An older one still has its place.
  const isOldPost =
    foundPosts !== undefined &&
    selectedId !== undefined &&
    selectedId === params.postId &&
    !posts.some(({ id }) => id === selectedId);
  const shownPlace =
    picked ?? (isOldPost && params.place ? readPlace({ ...params, name: params.place }) : undefined);

  function dropPicked() {
    setPicked(undefined);
    // With the route's post still selected, shownPlace would fall back to the route's place and
    // the card could not be closed.
    if (isOldPost) setSelectedId(undefined);
  }

  const call = (name: string, ...args: unknown[]) => mapRef.current?.call(name, ...args);
  const centre = ({ lat, lng }: Point, zoom = CLOSE) => call('center', lat, lng, zoom);

  // The return to the app passes false for ask and swallows a failure, while a tap on the button
  // asks and explains what went wrong.
  async function showMe(ask = true) {
    const point = await ownPoint(ask);
    setMe(point);
    call('setMe', point.lat, point.lng);
    return point;
  }

  // The phone may have come far in a pocket, and the posts say how far away they are. One may have been changed, or its
  // author blocked.
  useOnReturn(useIsWatched(), () => Promise.all([lookAgain(), showMe(false).catch(noop)]));

  async function begin() {
    // Reset for each start, so that steering on an earlier page does not keep a new one from being
    // centred.
    isSteered.current = false;
    const point = await routePoint(params);
    // The route's point goes first, then the own position, then Milan. Only a point from the route
    // gets the close zoom; the other two start at city level.
    const start = point ?? (await showMe().catch(() => undefined)) ?? MILAN;
    // Either can take a while. By then the member may be looking elsewhere.
    if (!isSteered.current) centre(start, point ? CLOSE : CITY);
  }

  const shownPosts = layer === 'places' ? NO_POSTS : posts;
  const shownPlaces = layer === 'posts' ? NO_PLACES : places;
  useEffect(() => {
    if (readyCount > 0) mapRef.current?.call('setPosts', shownPosts);
  }, [readyCount, shownPosts]);
  useEffect(() => {
    if (readyCount > 0) mapRef.current?.call('setPlaces', shownPlaces);
  }, [readyCount, shownPlaces]);
  // Effects run in the order they are declared, so the page has the lists before the choice. The
  // lists are dependencies as well, to send the choice again after either changes.
  useEffect(() => {
    if (readyCount > 0) mapRef.current?.call('choose', { postId: selectedId, place: shownPlace });
  }, [readyCount, selectedId, shownPlace, shownPosts, shownPlaces]);

  function receive(message: UnknownRecord) {
    const id = readId(message.id);
    const [lat, lng, radiusKm] = [message.lat, message.lng, message.radiusKm].map(readNumber);
    const tappedAt = readNumber(message.at);
    if (message.type === 'steered') isSteered.current = true;
    // An incomplete message leaves the region alone. Rounding up, 4.2 km to 5, keeps the edge of
    // the view inside the search. This comes before the check for double taps, so that check does
    // not hold up a move.
    if (message.type === 'moved' && lat !== undefined && lng !== undefined && radiusKm !== undefined)
      setRegion({ lat, lng, radiusKm: Math.ceil(radiusKm) });
    // The second tap of a double tap on what was found falls on the map behind it.
    if (tappedAt !== undefined && tappedAt - foundAt.current < DOUBLE_TAP_MS) return;
    if (message.type === 'blank') dropPicked();
    if (message.type === 'tap' && id) {
      setPicked(undefined);
      setSelectedId(id);
    }
    // Looks in all places found, even if the layer hides them. An unknown id changes nothing.
    const place = message.type === 'place' && places.find((known) => known.id === id);
    if (place) {
      setPicked(place);
      setSelectedId(undefined);
    }
  }

  function pickResult(result: Place) {
    // The start of the 400 ms in which receive ignores taps on the map.
    foundAt.current = Date.now();
    setSelectedId(undefined);
    if (layer === 'posts') setLayer('all');
    // Prefers the map's own entry with the same id. A result without an id, or one the map does
    // not have, is used as it came.
    setPicked((result.id && places.find(({ id }) => id === result.id)) || result);
    centre(result);
  }

  const problem =
    error === undefined
      ? undefined
      : readFailure(error).status === 404
        ? strings.lmapUnavailable
        : strings.lmapPostsError;

  return {
    mapRef,
    onReady: () => {
      setReadyCount((count) => count + 1);
      void begin();
    },
    receive,
    region,
    posts: shownPosts,
    problem,
    layer,
    setLayer,
    me,
    // Centres only after the position is known. Unlike at the start, a failure is told to the
    // member, who asked for this.
    goToMe: () => void showMe().then((point) => centre(point), explainNoPosition),
    selectedId,
    select: setSelectedId,
    picked: shownPlace,
    dropPicked,
    pickResult,
  };
}
