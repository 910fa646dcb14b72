/*
 * Describes the titles, shelves and playbacks of the catalogue and reads the service's untyped
 * answers into them. The catalogue's reader goes through the shelves and these through their
 * titles, with the same title reader that serves a single title's page.
 */
import { readId, readList, readNumber, readRecord, readText } from '@/lib/read';

/** A film or a series. */
export interface MovaroTitle {
  id: string;
  title: string;
  synopsis?: string;
  year?: number;
  director?: string;
  genre?: string;
  durationSec?: number;
  /** Upright. */
  poster?: string;
  /** Wide. */
  backdrop?: string;
}

export interface MovaroShelf {
  id: string;
  title: string;
  titles: MovaroTitle[];
}

export interface MovaroCatalog {
  brand?: string;
  /** Only the shelves that hold a title. */
  rows: MovaroShelf[];
}

export interface MovaroPlayback {
  /** An HLS playlist. */
  url: string;
  /**
   * Has to be handed back to the service to end the playback.
   */
  sessionId: string;
}

export function readMovaroTitle(value: unknown): MovaroTitle | undefined {
  const title = readRecord(value);
  const id = readId(title.id);
  // A title without an id could be neither opened nor played, so it is dropped; the other fields
  // may be lacking.
  if (!id) return undefined;
  return {
    id,
    title: readText(title.title) ?? '',
    synopsis: readText(title.synopsis),
    year: readNumber(title.year),
    director: readText(title.director),
    genre: readText(title.genre),
    durationSec: readNumber(title.durationSec),
    poster: readText(title.poster),
    backdrop: readText(title.backdrop),
  };
}

function readShelf(value: unknown): MovaroShelf | undefined {
  const row = readRecord(value);
  const title = readText(row.title) ?? '';
  const titles = readList(row.titles, readMovaroTitle);
  // The list of shelves needs a key, so a shelf without an id takes its heading: one called 'New'
  // gets the id 'New'. Two such shelves with the same heading would share a key.
  return titles.length > 0 ? { id: readId(row.id) ?? title, title, titles } : undefined;
}

export function readMovaroCatalog(value: unknown): MovaroCatalog {
  const { brand, rows } = readRecord(value);
  // When no shelf holds a title, rows is empty, which the home screen shows as an empty catalogue
  // and not as a failure.
  return { brand: readText(brand), rows: readList(rows, readShelf) };
}

/** A running time in whole minutes, at least one. */
export const fmtMinutes = (seconds: number | undefined) =>
  seconds ? Math.max(1, Math.round(seconds / 60)) : undefined;
