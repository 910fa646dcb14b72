/*
 * Serves a music catalogue with its genres, the posts that use a track, a paid unlock, and a song
 * search with link previews. Everything reads the same tracks, and the only state kept here is the
 * set of track ids each member has unlocked. The catalogue routes send a track through trackFor,
 * which withholds the url of a premium track until the unlock route has debited the member and
 * added the id to that set.
 */
import type { MusicTrack } from '@/media/music/MusicTrack';

import { matches, pageOf, sliceOf } from '../../kit/paging.ts';
import { found } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createMemberState } from '../../kit/state.ts';
import { debit } from '../../world/ledger.ts';
import { visiblePosts } from '../../world/posts.ts';
import { tracks } from '../../world/tracks.ts';

/**
 * A missing usage count ranks as 0. An unlisted name such as 'old' yields undefined, so toSorted
 * compares the tracks as equal strings and keeps the catalogue order.
 */
const ORDERS: Record<string, (a: MusicTrack, b: MusicTrack) => number> = {
  trending: (a, b) => (b.usageCount ?? 0) - (a.usageCount ?? 0),
  new: (a, b) => b.id - a.id,
  default: (a, b) => a.id - b.id,
};

const unlockedIds = createMemberState(() => new Set<number>());

/**
 * An id that isn't a number becomes NaN, which equals no track id, so it reaches found as
 * undefined like any unknown id.
 */
const getTrack = (id: string) => found(tracks().find((track) => track.id === Number(id)));

/**
 * Works on a copy, so the shared catalogue entry keeps the url that is withheld from this member.
 */
function trackFor(memberId: number, track: MusicTrack): MusicTrack {
  const locked = track.isPremium && !unlockedIds(memberId).has(track.id);
  return { ...track, locked, url: locked ? undefined : track.url };
}

api.get('music/tracks', ({ me, query }) => {
  const wanted = query.optional.text('genre')?.toLowerCase();
  const listed = tracks()
    .filter(({ title, artist }) => matches(query.optional.text('q'), title, artist))
    .filter(({ genre }) => !wanted || genre?.toLowerCase() === wanted)
    .toSorted(ORDERS[query.optional.text('sort') ?? 'default']);
  return { data: sliceOf(listed, query, 100).items.map((track) => trackFor(me.id, track)) };
});

api.get('music/genres', () => ({
  data: [...new Set(tracks().map(({ genre }) => genre))].map((genre) => ({ genre })),
}));

api.get('music/tracks/:id', ({ me, params }) => ({ data: trackFor(me.id, getTrack(params.id)) }));

api.get('music/tracks/:id/posts', ({ me, params, query }) => {
  const trackId = getTrack(params.id).id;
  // Number lets a trackId of '7' match 7, and a file without music gives NaN, which matches no
  // track.
  const posts = visiblePosts(me.id)
    .filter(({ files }) => files.some(({ music }) => Number(music?.trackId) === trackId))
    .map(({ id, content, likedBy, files: [first] }) => {
      const isVideo = Boolean(first?.mimetype?.startsWith('video'));
      return { id, content, isVideo, likes: likedBy.size, thumb: isVideo ? first?.thumbnailUrl : first?.url };
    });
  return { data: pageOf(posts, query) };
});

api.post('music/tracks/:id/unlock', ({ me, params }) => {
  const track = getTrack(params.id);
  // A free or already unlocked track skips the charge and still gets its url. The id is added
  // after the debit, so a debit that throws leaves the track locked.
  if (trackFor(me.id, track).locked) {
    debit(me.id, {
      kind: 'spend',
      label: 'music',
      token: 'rAVUD',
      amount: track.priceRavud,
      note: track.title,
    });
    unlockedIds(me.id).add(track.id);
  }
  return { data: { unlocked: true, url: track.url } };
});

/**
 * songPreview finds a song by building this link again for each title, so the search and the
 * preview must share this function. 'Blue Hour' ends in 'blue-hour'; of two titles with the same
 * link, the first is found.
 */
const songLink = (title: string) => `https://music.example/track/${title.toLowerCase().replaceAll(' ', '-')}`;
const coverOf = (url: string | null | undefined) => url?.replace('.mp3', '.jpg');

/** The preview of a link that the song search gave out. */
export function songPreview(link: string) {
  const song = tracks().find(({ title }) => songLink(title) === link);
  return (
    song && {
      url: link,
      provider: 'spotify',
      title: song.title,
      description: song.artist,
      image: coverOf(song.url),
    }
  );
}

// Length and explicit mark are derived from the id, so they stay the same between searches: id 10
// gives 197,000 ms and explicit.
api.get('spotify/search', ({ query }) => {
  const songs = tracks()
    .filter(({ title, artist }) => matches(query.text('q'), title, artist))
    .slice(0, 10)
    .map(({ id, title, artist, genre, url }) => ({
      id: `song-${id}`,
      name: title,
      artists: artist,
      album: `${genre} Sessions`,
      image: coverOf(url),
      url: songLink(title),
      durationMs: 180_000 + id * 1700,
      explicit: id % 5 === 0,
    }));
  return { data: { tracks: songs } };
});
