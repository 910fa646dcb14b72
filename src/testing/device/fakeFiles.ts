/*
 * Keeps the phone's files in one map from address to bytes, and builds the file system, print and
 * screenshot modules on it. File and directory objects hold an address and no content, so two
 * objects with the same address see the same bytes, and a file exists exactly while the map has
 * its key. Downloads end in that map, and uploads and form parts read from it as they are sent.
 */
import axios from 'axios';
import type { DownloadTaskOptions, UploadOptions } from 'expo-file-system';

const stored = new Map<string, Buffer<ArrayBuffer>>();
let nextFileId = 1;
const madeAt = Date.now();
/**
 * Exactly 4,194,304 bytes still pass; one more makes `bytes` and `write` throw.
 */
const MOST_AT_ONCE = 4 * 1024 * 1024;
/** What Java takes for no address. */
const NO_ADDRESS = /[\s[\]{|}^"<>`\\]|%(?![\da-f]{2})/i;

const controls = {
  /** Puts a file on the phone and answers its address. */
  add(name: string, content: string | Uint8Array = name): string {
    const uri = `file:///cache/${nextFileId++}/${name}`;
    stored.set(uri, Buffer.from(content));
    return uri;
  },
  // Answers the stored buffer itself, so whoever hands bytes on to the app has to copy them first.
  read(uri: string): Buffer<ArrayBuffer> {
    const bytes = stored.get(uri);
    if (!bytes) throw new Error(`No such file: ${uri}`);
    return bytes;
  },
  remove: (uri: string) => void stored.delete(uri),
  /** The app's own files, and not what lies elsewhere on the phone. */
  uris: () => [...stored.keys()].filter((uri) => uri.startsWith('file:')),
  /** Puts a file where it is looked for, as in another app. */
  put: (uri: string, content: string | Uint8Array = uri) => void stored.set(uri, Buffer.from(content)),
};

// Transfers are real, so that the sandbox gets the bytes.
const network = axios.create({ adapter: 'http', proxy: false, validateStatus: null });

class Entry {
  readonly uri: string;

  constructor(...parts: (string | Entry)[]) {
    this.uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/');
  }

  /**
   * A directory needs no making, because it exists through the files whose addresses lie under its
   * own.
   */
  create() {}

  delete() {
    stored.delete(this.uri);
  }
}

class Directory extends Entry {
  get exists() {
    return this.list().length > 0;
  }

  override delete() {
    for (const entry of this.list()) entry.delete();
  }

  list() {
    return controls
      .uris()
      .filter((uri) => uri.startsWith(`${this.uri}/`))
      .map((uri) => new FakeFile(uri));
  }
}

class FakeFile extends Entry {
  readonly modificationTime = madeAt;
  readonly parentDirectory = new Directory(this.uri.replace(/\/[^/]*$/, ''));

  static createDownloadTask(
    url: string,
    target: FakeFile,
    { headers, signal, onProgress }: DownloadTaskOptions = {},
  ) {
    async function downloadAsync() {
      if (NO_ADDRESS.test(url)) throw new Error('Illegal character');
      const { status, data } = await network.get<Uint8Array>(url, {
        headers,
        signal,
        responseType: 'arraybuffer',
      });
      // The client resolves for every status, so a 404 has to be turned into an error here, before
      // anything is stored.
      if (status >= 300) throw new Error(`Unable to download a file: HTTP ${status}`);
      controls.put(target.uri, data);
      onProgress?.({ bytesWritten: data.length, totalBytes: data.length });
      // One that is given up while bytes arrive ends without an answer.
      return signal?.aborted ? new Promise<never>(() => undefined) : target;
    }
    return { downloadAsync };
  }

  get exists() {
    return stored.has(this.uri);
  }

  /**
   * With `overwrite`, an existing file is cut to zero bytes.
   */
  override create({ overwrite = false } = {}) {
    if (this.exists && !overwrite) throw new Error('file already exists or could not be created');
    stored.set(this.uri, Buffer.alloc(0));
  }

  get name() {
    return this.uri.split('/').at(-1);
  }

  get size() {
    return controls.read(this.uri).length;
  }

  async text() {
    return controls.read(this.uri).toString();
  }

  /** All at once it lies in memory twice, which a phone gives no app for a video. */
  async bytes() {
    const bytes = controls.read(this.uri);
    if (bytes.length > MOST_AT_ONCE) throw new Error('OutOfMemoryError');
    return new Uint8Array(bytes);
  }

  open() {
    let offset = 0;
    return {
      readBytes: async (length: number) => {
        // `subarray` stops at the end of the file, so reading 10 bytes by fours gives 4, 4, 2 and
        // then an empty piece. The copy keeps the stored bytes out of the caller's reach.
        const piece = new Uint8Array(controls.read(this.uri).subarray(offset, offset + length));
        offset += piece.length;
        return piece;
      },
      close: () => undefined,
    };
  }

  async base64() {
    return controls.read(this.uri).toString('base64');
  }

  async write(
    content: string | Uint8Array,
    { encoding, append = false }: { encoding?: BufferEncoding; append?: boolean } = {},
  ) {
    const bytes = typeof content === 'string' ? Buffer.from(content, encoding) : Buffer.from(content);
    // The limit holds for each piece and not for the whole, so a larger file can be built by
    // appending.
    if (bytes.length > MOST_AT_ONCE) throw new Error('OutOfMemoryError');
    // Appending to a file that does not exist starts it.
    const before = append ? stored.get(this.uri) : undefined;
    stored.set(this.uri, before ? Buffer.concat([before, bytes]) : bytes);
  }

  async copy(target: FakeFile) {
    controls.put(target.uri, controls.read(this.uri));
  }

  async upload(url: string, { httpMethod, headers, signal, onProgress }: UploadOptions = {}) {
    const bytes = controls.read(this.uri);
    // An error status is answered like any other, for the caller to judge; a failed connection or
    // an abort rejects.
    const { status, data } = await network.request<string>({
      url,
      method: httpMethod,
      headers,
      signal,
      data: bytes,
      responseType: 'text',
    });
    onProgress?.({ bytesSent: bytes.length, totalBytes: bytes.length });
    return { status, body: data };
  }
}

interface FilePart {
  uri: string;
  name: string;
  type: string;
}

/**
 * Reads a `{ uri }` part from the phone as its request leaves, and encodes its name, as React Native's networking
 * does, in a form that Node's axios can send.
 */
export class FakeFormData {
  /**
   * With `append` and the iterator, this tag is what axios recognises a form by.
   */
  readonly [Symbol.toStringTag] = 'FormData';
  readonly #parts: [string, string | FilePart][] = [];

  append(field: string, value: string | FilePart) {
    this.#parts.push([field, value]);
  }

  *entries(): Generator<[string, string | File]> {
    // Files are read while iterating, so one removed since `append` throws here.
    for (const [field, value] of this.#parts)
      yield [
        field,
        typeof value === 'string'
          ? value
          : new File([controls.read(value.uri)], encodeURIComponent(value.name), { type: value.type }),
      ];
  }

  [Symbol.iterator]() {
    return this.entries();
  }
}

export const fakeFiles = {
  controls,
  reset: () => stored.clear(),
  modules: {
    'expo-file-system': {
      File: FakeFile,
      Directory,
      Paths: { cache: new Directory('file:///cache'), document: new Directory('file:///documents') },
      FileMode: { ReadOnly: 'r' },
      UploadType: { BINARY_CONTENT: 0 },
    },
    'expo-print': {
      // The "PDF" holds the HTML as it came, so a test can read what was printed.
      printToFileAsync: async ({ html }: { html: string }) => ({ uri: controls.add('print.pdf', html) }),
    },
    'react-native-view-shot': { captureRef: async () => controls.add('view.png') },
  },
};
