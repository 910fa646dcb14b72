import { Directory, File, FileMode, Paths } from 'expo-file-system';

export type FileFolder = 'cache' | 'documents';
export type FileEncoding = 'utf8' | 'base64';

/** The app's own files. Every operation takes a local address or a bare path. */
export interface Files {
  /** The address of a file in one of the app's folders. Pass outside names through `safeName` first. */
  uriIn(folder: FileFolder, name: string): string;
  /** A bare path as an address that views and players load. An address stays as it is. */
  toUri(path: string): string;
  /** The size in bytes, or null when there is no such file. */
  sizeOf(uri: string): Promise<number | null>;
  read(uri: string, encoding?: FileEncoding): Promise<string>;
  readBytes(uri: string): Promise<Uint8Array<ArrayBuffer>>;
  /** Hands a file over piece by piece. A video that is read at once takes more memory than a phone gives an app. */
  readPieces(uri: string, take: (piece: Uint8Array<ArrayBuffer>) => void): Promise<void>;
  /** Creates or replaces the file. */
  write(uri: string, content: string | Uint8Array<ArrayBuffer>, encoding?: FileEncoding): Promise<void>;
  /** Creates or replaces the file with the parts, one behind the other. They may be large. */
  writeParts(uri: string, parts: Uint8Array<ArrayBuffer>[]): Promise<void>;
  copy(from: string, to: string): Promise<void>;
  /** A missing file is not a failure. */
  remove(uri: string): Promise<void>;
  /** The names of the files that lie directly in a folder; none when it is missing. */
  namesIn(folderUri: string): Promise<string[]>;
  /** Removes a folder with all that is in it. A missing one is not a failure. */
  removeFolder(folderUri: string): Promise<void>;
  clearCache(): Promise<void>;
}

const PIECE_BYTES = 1024 * 1024;

const toUri = (path: string) => (path.startsWith('/') ? `file://${path}` : path);
const fileAt = (uri: string) => new File(toUri(uri));

export const files: Files = {
  uriIn: (folder, name) => new File(folder === 'cache' ? Paths.cache : Paths.document, name).uri,
  toUri,
  async sizeOf(uri) {
    const file = fileAt(uri);
    return file.exists ? file.size : null;
  },
  read: (uri, encoding) => (encoding === 'base64' ? fileAt(uri).base64() : fileAt(uri).text()),
  readBytes: (uri) => fileAt(uri).bytes(),
  async readPieces(uri, take) {
    const file = fileAt(uri).open(FileMode.ReadOnly);
    try {
      for (;;) {
        const piece = await file.readBytes(PIECE_BYTES);
        if (piece.length === 0) return;
        take(piece);
      }
    } finally {
      file.close();
    }
  },
  async writeParts(uri, parts) {
    const file = fileAt(uri);
    file.create({ intermediates: true, overwrite: true });
    for (const part of parts) {
      for (let start = 0; start < part.length; start += PIECE_BYTES)
        await file.write(part.subarray(start, start + PIECE_BYTES), { append: true });
    }
  },
  async write(uri, content, encoding = 'utf8') {
    const file = fileAt(uri);
    file.create({ intermediates: true, overwrite: true });
    await file.write(content, { encoding });
  },
  async copy(from, to) {
    const target = fileAt(to);
    target.parentDirectory.create({ intermediates: true, idempotent: true });
    await fileAt(from).copy(target, { overwrite: true });
  },
  async remove(uri) {
    const file = fileAt(uri);
    if (file.exists) file.delete();
  },
  async namesIn(folderUri) {
    const folder = new Directory(toUri(folderUri));
    return folder.exists ? folder.list().flatMap((entry) => (entry instanceof File ? entry.name : [])) : [];
  },
  async removeFolder(folderUri) {
    const folder = new Directory(toUri(folderUri));
    if (folder.exists) folder.delete();
  },
  async clearCache() {
    for (const entry of new Directory(Paths.cache).list()) entry.delete();
  },
};
