import { readId, readList, readNumber, readRecord, readText } from '@/lib/read';

export interface CorvNewsFile {
  url: string;
  mimetype: string;
  thumbnailUrl?: string;
  sensitive?: boolean;
  width?: number;
  height?: number;
}

/** What somebody saw or lived through themselves. */
export interface Testimony {
  what?: string;
  happenedAt?: string;
  place?: string;
}

export interface CorvNewsArticle {
  id: string;
  title: string;
  /** Its last lines may be links: the sources. */
  content: string;
  files: CorvNewsFile[];
  /** "anonymous", "pseudonym", or anything else for an article signed with the member's own name. */
  publishMode: string;
  pseudonym?: string;
  verified: boolean;
  country?: string;
  category?: string;
  testimony?: Testimony;
  publishedAt?: string;
  createdAt?: string;
}

function readFile(value: unknown): CorvNewsFile | undefined {
  const sent = readRecord(value);
  const url = readText(sent.url);
  return url
    ? {
        url,
        mimetype: readText(sent.mimetype) ?? '',
        thumbnailUrl: readText(sent.thumbnailUrl),
        sensitive: sent.sensitive === true,
        width: readNumber(sent.width),
        height: readNumber(sent.height),
      }
    : undefined;
}

function readTestimony(value: unknown): Testimony | undefined {
  const sent = readRecord(value);
  const [what, happenedAt, place] = [sent.what, sent.happenedAt, sent.place].map(readText);
  return what || happenedAt || place ? { what, happenedAt, place } : undefined;
}

export function readArticle(value: unknown): CorvNewsArticle | undefined {
  const sent = readRecord(value);
  const id = readId(sent.id);
  if (!id) return undefined;
  return {
    id,
    title: readText(sent.title) ?? '',
    content: readText(sent.content) ?? '',
    files: readList(sent.files, readFile),
    publishMode: readText(sent.publishMode) ?? 'real',
    pseudonym: readText(sent.pseudonym),
    verified: sent.verified === true,
    country: readText(sent.country),
    category: readText(sent.category),
    testimony: readTestimony(sent.testimony),
    publishedAt: readText(sent.publishedAt),
    createdAt: readText(sent.createdAt),
  };
}

/** The first file that has a picture: a photo, or a video with a poster. */
export const firstPictured = ({ files }: Pick<CorvNewsArticle, 'files'>) =>
  files.find(({ thumbnailUrl, mimetype }) => thumbnailUrl ?? mimetype.startsWith('image'));

/** The address of that picture. */
export function firstImage(article: Pick<CorvNewsArticle, 'files'>): string | undefined {
  const file = firstPictured(article);
  return file && (file.thumbnailUrl ?? file.url);
}
