import { percentDecode } from '@/lib/splitUrl';

const decode = (text: string) => percentDecode(text) ?? text;

/** What follows the last slash of a path or an address. A phone encodes a name as it uploads the file, and so may the server. */
export function getFilename(path?: string | null): string {
  return path ? decode(decode(path.slice(path.lastIndexOf('/') + 1))) : '';
}
