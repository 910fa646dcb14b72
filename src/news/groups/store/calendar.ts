import { env } from '@/env';

import type { HiddenGroupEvent } from './HiddenGroup';

const USUAL_LENGTH_MS = 2 * 60 * 60 * 1000;

const escapeText = (text: string) =>
  text
    .replaceAll('\\', '\\\\')
    .replaceAll(';', '\\;')
    .replaceAll(',', '\\,')
    .replace(/\r\n|\r|\n/g, '\\n');

const stamp = (time: number) => new Date(time).toISOString().replace(/[-:]/g, '').replace(/\.\d+/, '');

/** The calendar file of an event. Throws when its time is none. */
export function buildIcs({ title, start, end, place, desc }: HiddenGroupEvent, id: string): string {
  const startsAt = Date.parse(start);
  return [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//Zwiiiiip//CorvNews//IT',
    'BEGIN:VEVENT',
    `UID:${escapeText(id)}@${env.webHost}`,
    `DTSTAMP:${stamp(Date.now())}`,
    `DTSTART:${stamp(startsAt)}`,
    `DTEND:${stamp(end ? Date.parse(end) : startsAt + USUAL_LENGTH_MS)}`,
    `SUMMARY:${escapeText(title)}`,
    ...(place ? [`LOCATION:${escapeText(place)}`] : []),
    ...(desc ? [`DESCRIPTION:${escapeText(desc)}`] : []),
    'END:VEVENT',
    'END:VCALENDAR',
  ].join('\r\n');
}

// Half an emoji, where a text was cut, has no place in an address.
const LONE_HALF = /[\uD800-\uDFFF]/gu;

export const mapLink = (place: string) =>
  `${env.googleMapsOrigin}/maps/search/?api=1&query=${encodeURIComponent(place.replace(LONE_HALF, ''))}`;
