/*
 * Builds the records of seeded media: an address under `seed/`, mostly with a file name and a
 * mimetype, and with sizes, titles, posters or durations where the kind of media has them. Names
 * are keys of the catalogue, which supplies the shapes and titles, while the paths follow from the
 * name alone.
 */
import { fileUrl } from '../kit/files.ts';
import {
  CLIP,
  type ClipName,
  GIF_SIZE,
  type GifName,
  GIFS,
  type PhotoName,
  PHOTOS,
  type ProductName,
  PRODUCTS,
  SHAPES,
  type StoreName,
  STORES,
  TRACK_DURATION_MS,
  type TrackName,
  TRACKS,
  VOICE_NOTE_DURATION_MS,
} from '../media/catalogue.ts';

// Addresses hold the port, so call these inside a seed or a handler, never at the top of a file.

const seedUrl = (path: string) => fileUrl(`seed/${path}`);

/**
 * Cuts the name after the last slash, so "photos/aurora.jpg" gives "aurora.jpg". Without a slash
 * the search yields -1, the cut starts at 0 and "voice-note.m4a" stays whole.
 */
function seedFile(path: string, mimetype: string) {
  return { url: seedUrl(path), filename: path.slice(path.lastIndexOf('/') + 1), mimetype };
}

/**
 * The ratio is width over height, as text: 800 by 800 gives "1".
 */
const sized = (width: number, height: number) => ({ width, height, aspectedRatio: String(width / height) });

/** A photo as a post, a story or a message carries it. */
export function photo(name: PhotoName) {
  const file = seedFile(`photos/${name}.jpg`, 'image/jpeg');
  // The catalogue files each photo under a shape, and the shape holds the size.
  const [width, height] = SHAPES[PHOTOS[name]];
  return { ...file, ...sized(width, height), thumbnailUrl: file.url };
}

/** A short upright video with sound and a poster. */
export const clip = (name: ClipName) => ({
  ...seedFile(`clips/${name}.mp4`, 'video/mp4'),
  ...sized(CLIP.width, CLIP.height),
  thumbnailUrl: seedUrl(`clips/${name}.jpg`),
  durationMs: CLIP.durationMs,
});

export function productPhoto(name: ProductName) {
  const file = seedFile(`products/${name}.jpg`, 'image/jpeg');
  return { ...file, ...sized(800, 800), thumbnailUrl: file.url, title: PRODUCTS[name] };
}

export const storeArt = (name: StoreName) => ({
  name: STORES[name],
  logoUrl: seedUrl(`stores/${name}-logo.jpg`),
  bannerUrl: seedUrl(`stores/${name}-banner.jpg`),
});

export const track = (name: TrackName) => ({
  ...seedFile(`music/${name}.mp3`, 'audio/mpeg'),
  ...TRACKS[name],
  coverUrl: seedUrl(`music/${name}.jpg`),
  durationMs: TRACK_DURATION_MS,
});

export const gif = (name: GifName) => ({
  ...seedFile(`gifs/${name}.gif`, 'image/gif'),
  ...sized(GIF_SIZE, GIF_SIZE),
  title: GIFS[name],
});

export const voiceNote = () => ({
  ...seedFile('voice-note.m4a', 'audio/mp4'),
  durationMs: VOICE_NOTE_DURATION_MS,
});
export const pdf = () => seedFile('weekend-plan.pdf', 'application/pdf');
export const hlsStream = () => seedFile('stream/sailing.m3u8', 'application/vnd.apple.mpegurl');
