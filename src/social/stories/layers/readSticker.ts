/*
 * Turns an unknown value into a typed sticker layer. `readSticker` reads the id and placement, and
 * `readContent` picks the fields that belong to the kind. Missing fields get a default or stay
 * undefined, whereas a missing id or an unsupported kind rejects the whole sticker.
 */
import { readId, readList, readNumber, readRecord, readText, type UnknownRecord } from '@/lib/read';

import type { LayerContent, StoryLayer, Venue } from './StoryLayer';

export const DEFAULT_SLIDER_EMOJI = '😍';

/**
 * For fields that the layer types require as strings: what can't be read becomes an empty string.
 */
const text = (value: unknown) => readText(value) ?? '';

/**
 * `label` may stay undefined, which lets the view put its own wording there.
 */
const readLink = (sent: UnknownRecord) => ({
  url: text(sent.url),
  domain: text(sent.domain),
  label: readText(sent.label),
});

/**
 * `Venue` wants null for an absent city, address or category, but allows undefined for the id and
 * the coordinates.
 */
function readVenue(sent: UnknownRecord): Venue {
  return {
    id: readId(sent.id),
    name: text(sent.name),
    city: readText(sent.city) ?? null,
    address: readText(sent.address) ?? null,
    category: readText(sent.category) ?? null,
    lat: readNumber(sent.lat),
    lng: readNumber(sent.lng),
  };
}

function readContent(sent: UnknownRecord): LayerContent | undefined {
  const { kind } = sent;
  // Read once for all kinds, but passed on only by those whose fields include a style.
  const style = readText(sent.style);
  switch (kind) {
    case 'poll':
      // An option is known by its index, so a bad one keeps its place.
      return { kind, question: text(sent.question), options: readList(sent.options, text) };
    case 'slider':
      return { kind, question: text(sent.question), emoji: readText(sent.emoji) ?? DEFAULT_SLIDER_EMOJI };
    case 'location':
      return { kind, style, venue: readVenue(readRecord(sent.venue)) };
    case 'hashtag':
      return { kind, style, tag: text(sent.tag) };
    case 'mention':
      return { kind, style, userId: readId(sent.userId) ?? '', username: text(sent.username) };
    case 'link':
      return { kind, ...readLink(sent) };
    case 'donation':
      return { kind, ...readLink(sent), title: readText(sent.title) };
    case 'addYours':
      return {
        kind,
        prompt: text(sent.prompt),
        chainStoryId: readId(sent.chainStoryId),
        chainStickerId: readId(sent.chainStickerId),
      };
    case 'music': {
      const { trackId, title, artist } = readRecord(sent.music);
      return {
        kind,
        style,
        music: { trackId: readNumber(trackId) ?? 0, title: readText(title), artist: readText(artist) },
      };
    }
    case 'spotify': {
      const { id, name, artists, image, url } = readRecord(sent.track);
      return {
        kind,
        style,
        track: {
          id: readId(id) ?? '',
          name: text(name),
          artists: text(artists),
          image: readText(image),
          url: text(url),
        },
      };
    }
    // Kinds such as 'text' or 'photo' end here, and so does any unknown one.
    default:
      return undefined;
  }
}

/** A sticker of a published story. Only the interactive kinds travel as records. */
export function readSticker(value: unknown): StoryLayer | undefined {
  const sent = readRecord(value);
  const id = readId(sent.id);
  const content = readContent(sent);
  if (!id || !content) return undefined;
  // Zero is a valid position and rotation, so `??` keeps it. A scale of 0 would make the sticker
  // vanish, so `||` turns it into 1: x 0 with scale 0 is read as x 0 with scale 1.
  return {
    ...content,
    id,
    x: readNumber(sent.x) ?? 0.5,
    y: readNumber(sent.y) ?? 0.5,
    scale: readNumber(sent.scale) || 1,
    rotation: readNumber(sent.rotation) ?? 0,
  };
}
