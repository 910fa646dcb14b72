const MAX_NAME_LENGTH = 80;

/** The file name that an address ends with. */
export function fileNameFromUrl(address?: string | null, fallback = 'file'): string {
  try {
    return (
      decodeURIComponent(address?.split('?')[0] ?? '')
        .split('/')
        .pop() || fallback
    );
  } catch {
    return fallback;
  }
}

export const withoutFileScheme = (uri: string): string => uri.replace(/^file:\/\//, '');

/** A name that is safe in a path. The end is kept, because it holds the extension. */
export function safeName(name: string): string {
  return name.replace(/[^\w.-]+/g, '_').slice(-MAX_NAME_LENGTH) || `file_${Date.now()}`;
}
