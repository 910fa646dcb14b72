import { withoutFileScheme } from '@/lib/fileNames';

// A stored draft names its files by token, relative to a folder, because the documents folder can move.
const TOKEN = 'draft-file:';
/** Ends the token of a file that was given as an address and not as a bare path. */
const ADDRESS_MARK = '|f';
const FILE_SCHEME = 'file://';
const MAX_NAME_LENGTH = 60;

export const isLocalPath = (text: string) => /^(file:\/\/|\/(?!\/))/.test(text);

/** What stands for `source` once it lies at `relativePath`. */
export const draftToken = (relativePath: string, source: string) =>
  TOKEN + relativePath + (source.startsWith(FILE_SCHEME) ? ADDRESS_MARK : '');

/** The relative path of a token; nothing for any other text. */
export function pathInToken(text: string): string | undefined {
  if (!text.startsWith(TOKEN)) return undefined;
  return text.slice(TOKEN.length, text.endsWith(ADDRESS_MARK) ? -ADDRESS_MARK.length : undefined);
}

/** A token becomes an address or a bare path, as its source was. Any other text stays. */
export function resolveToken(text: string, uriOf: (relativePath: string) => string): string {
  const relativePath = pathInToken(text);
  if (relativePath === undefined) return text;
  const uri = uriOf(relativePath);
  return text.endsWith(ADDRESS_MARK) ? uri : withoutFileScheme(uri);
}

/** The name of a draft's own copy of a file. `ordinal` tells apart the copies of one save. */
export function copyName(path: string, ordinal: number): string {
  const name = (path.split('/').at(-1) || 'file').replaceAll(/[^\w.-]/g, '_');
  return `${Date.now().toString(36)}-${ordinal}-${name.slice(-MAX_NAME_LENGTH)}`;
}
