/*
 * Seeds a news archive and takes in new articles. Every event is told once for each country of
 * `CITIES`, which makes 48 articles, and the event's index alone settles their age, byline,
 * sources and verification. Publishing adds to the same list and draws from the same ids, so
 * seeded and new articles can't share one.
 */
import { createIds, createState } from '../../kit/state.ts';
import { ago } from '../../kit/time.ts';
import type { PhotoName } from '../../media/catalogue.ts';
import { clip, photo } from '../media.ts';

export interface Article {
  id: number;
  title: string;
  content: string;
  files: { url: string; mimetype: string; thumbnailUrl?: string; sensitive?: boolean }[];
  publishMode: string;
  pseudonym: string | null;
  verified: boolean;
  country: string | null;
  category: string | null;
  testimony: { what?: string; happenedAt?: string; place?: string } | null;
  publishedAt: string;
  createdAt: string;
  /** Of the articles that a member signed; no answer tells it. */
  authorId?: number;
}

/** Portugal has no news, so that its channel is empty. */
const CITIES = {
  IT: 'Trieste',
  US: 'Portland',
  GB: 'Whitby',
  DE: 'Lübeck',
  FR: 'Annecy',
  ES: 'Cádiz',
  JP: 'Kanazawa',
  IN: 'Kochi',
};

/**
 * From the newest event to the oldest. Each title names `{city}` once, and `replace` with a text
 * pattern fills in only the first.
 */
const EVENTS: readonly (readonly [title: string, category: string, picture: PhotoName | null])[] = [
  ['Night trams return to the old town of {city} from next month', 'City', 'city-night'],
  ['Growers near {city} expect the best harvest in ten years', 'Economy', 'vineyard-hills'],
  ['The lighthouse of {city} opens to visitors after its restoration', 'Culture', 'lighthouse'],
  ['Record entries for this weekend’s regatta in {city}', 'Sport', 'sailing'],
  ['Fresh snow lets the high trails above {city} open a week early', 'Weather', 'snow-peaks'],
  ['Neighbours in {city} turn an empty shop into a lending library', 'Community', null],
];

const BODY = [
  'The plan had been waiting for two years. On Monday the council and the residents agreed on the last details.',
  '“We did not believe in it any more,” says one of the people who started the petition. Work begins before the end of the month, and the first results should show in spring.',
  'Everybody who wants to help can come to the meeting on Thursday evening.',
].join('\n\n');

const SOURCES = [
  'Minutes of the council — https://www.council.example/minutes/42',
  'https://press.example/archive',
].join('\n');

const MODES = [
  { publishMode: 'real', pseudonym: null },
  { publishMode: 'pseudonym', pseudonym: 'The Gull' },
  { publishMode: 'anonymous', pseudonym: null },
];

const nextId = createIds(1);

/**
 * The remainders spread the variants over the six events: 0, 2 and 4 list their sources, 0 and 3
 * are verified and signed "real", 1 and 4 have a pseudonym, 2 and 5 are anonymous. Ages run from 2
 * hours to 17 in steps of 3.
 */
function seededArticle(country: string, city: string, index: number): Article {
  const [title, category, picture] = EVENTS[index % EVENTS.length]!;
  const at = ago({ hours: 2 + index * 3 });
  return {
    id: nextId(),
    title: title.replace('{city}', city),
    content: index % 2 === 0 ? `${BODY}\n\n${SOURCES}` : BODY,
    files: picture ? [{ ...photo(picture), sensitive: category === 'Economy' }] : [],
    ...MODES[index % MODES.length]!,
    verified: index % 3 === 0,
    country,
    category,
    testimony:
      category === 'Sport'
        ? { what: 'I watched the boats come in.', happenedAt: '15 Oct 2026', place: city }
        : null,
    publishedAt: at,
    createdAt: at,
  };
}

/** Newest first. */
export const articles = createState((): Article[] => {
  // Events on the outside and countries within keep the list newest first, as all countries share
  // an event's age.
  const seeded = EVENTS.flatMap((_event, index) =>
    Object.entries(CITIES).map(([country, city]) => seededArticle(country, city, index)),
  );
  // Finds just the first weather article, Italy's, and puts a video ahead of its photo.
  const filmed = seeded.find(({ category }) => category === 'Weather');
  if (filmed) filmed.files = [clip('balloon-valley'), ...filmed.files];
  return seeded;
});

/**
 * The fields set here come after the spread, so an article starts unverified whatever the caller
 * passes. It goes to the front to keep the order.
 */
export function publish(article: Omit<Article, 'id' | 'publishedAt' | 'createdAt' | 'verified'>): Article {
  const at = ago({});
  const published = { ...article, id: nextId(), verified: false, publishedAt: at, createdAt: at };
  articles().unshift(published);
  return published;
}
