import { useEffect, useRef } from 'react';

import { createAccountStore } from '@/lib/createAccountStore';
import { useLoad } from '@/lib/useLoad';
import { fetchMusicTracks } from '@/media/music/musicApi';
import { type MusicTrack, playableUrlOf } from '@/media/music/MusicTrack';
import { audioPlayback, type AudioPlayer } from '@/platform/audio/audioPlayback';

const knownTracks = createAccountStore<MusicTrack[]>(() => []);

/** Of a track that this member has not unlocked, the preview. */
async function findTrackUrl(trackId: number) {
  const find = () => knownTracks.get().find(({ id }) => id === trackId);
  if (!find()) knownTracks.set(await fetchMusicTracks());
  const track = find();
  return track && playableUrlOf(track);
}

interface Props {
  trackId: number;
  startSec?: number;
  volume: number;
  paused: boolean;
}

/** Plays a track under a video. When the track cannot be had, the video plays without it. */
export function StoryMusic({ trackId, ...sound }: Props) {
  const url = useLoad([trackId], () => findTrackUrl(trackId)).data;
  return url ? <TrackPlayer url={url} {...sound} /> : null;
}

function TrackPlayer({ url, startSec = 0, volume, paused }: Omit<Props, 'trackId'> & { url: string }) {
  const player = useRef<AudioPlayer>(undefined);

  useEffect(() => {
    const created = audioPlayback.createPlayer(url, { loop: true, volume });
    // A track that refuses the seek plays from its beginning.
    if (startSec > 0) created.seek(startSec * 1000).catch(() => undefined);
    player.current = created;
    return () => created.release();
  }, [url, startSec, volume]);

  useEffect(() => {
    if (paused) player.current?.pause();
    else player.current?.play();
  }, [paused]);

  return null;
}
