/*
 * Talks to the server about digital files: a seller's upload and book details, a buyer's files and
 * download links, and the list of e-books. The file calls share one coded client, which unwraps
 * answers and turns failures into `DigitalFileError`. The e-book list goes through the general
 * market client instead. Answers pass through tolerant readers before they reach a caller.
 */
import { uniqBy } from 'es-toolkit';

import { marketApi } from '@/core/http/apiClient';
import type { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { MARKET_SERVICE } from '@/core/http/MARKET_SERVICE';
import { readFailure } from '@/core/http/readFailure';
import { isWebUrl } from '@/core/openWebUrl';
import { sanitizeUploadFilename } from '@/core/upload/sanitizeUploadFilename';
import { apiPath } from '@/lib/apiPath';
import { readList, readRecord, readText, unwrapData, unwrapEnvelope } from '@/lib/read';
import { readProduct } from '@/market/product/readProduct';
import { transfer } from '@/platform/transfer';

import type { BookInfo } from './BookInfo';
import { bareIsbn } from './bookInfoProblem';
import { DigitalFileError, OFFLINE, TOO_BIG } from './DigitalFileError';
import { type DigitalFileMeta, readDigitalFile, readOrderFile } from './DigitalFileMeta';
import { type PickedDigitalFile, typeByName } from './pickDigitalFile';

/**
 * Ten minutes, since a large file on a slow connection takes far longer than an ordinary call.
 */
const UPLOAD_TIMEOUT_MS = 600_000;
const MAX_NAME_LENGTH = 120;

const DIGITAL_FILE_PATHS = {
  productFile: (productId: string) => apiPath`products/${productId}/digital-file`,
  orderFiles: (orderId: string) => apiPath`order/${orderId}/digital-files`,
  orderDownload: (orderId: string, productId: string) =>
    apiPath`order/${orderId}/digital-files/${productId}/download`,
  bookInfo: (productId: string) => apiPath`products/${productId}/book-info`,
};

const EBOOK_LIST = { path: 'products/home-sections', query: (limit: number) => ({ type: 'ebook', limit }) };

/** A body that is too long may be refused by a gateway, which knows no codes. */
function nameTooBig({ status, code, message, failure }: CodedError) {
  // A 413 that already carries a code is left alone, so the server's own reason survives.
  // Returning without a throw leaves any other failure to the client.
  if (status === 413 && !code) throw new DigitalFileError(message, { ...failure, code: TOO_BIG });
}

const api = createCodedApi({
  ...MARKET_SERVICE,
  Failed: DigitalFileError,
  unwrap: unwrapEnvelope,
  onFailure: nameTooBig,
});

/**
 * Trims the text, and sends null for a blank field.
 */
const textOrNull = (text: string) => text.trim() || null;
/**
 * The blank check matters because `Number('')` is 0, which would be saved as a real page count or
 * year.
 */
const numberOrNull = (text: string) => (text.trim() ? Number(text) : null);

/** Every call but `ebooks` needs a session, and fails with a `DigitalFileError`. */
export const DigitalFiles = {
  /** Null when the product has no file. */
  async get(productId: string): Promise<DigitalFileMeta | null> {
    try {
      return readDigitalFile(await api.get(DIGITAL_FILE_PATHS.productFile(productId))) ?? null;
    } catch (error) {
      // Only a 404 means that there is no file. Other failures are thrown on, so a lost connection
      // is not mistaken for an empty product.
      if (readFailure(error).status === 404) return null;
      throw error;
    }
  },

  /** `onProgress` gets a share from 0 to 1. */
  async upload(
    productId: string,
    { uri, name, type, size }: PickedDigitalFile,
    onProgress?: (share: number) => void,
  ): Promise<DigitalFileMeta> {
    // Cuts from the front, so the extension at the end survives: a cleaned name of 130 characters
    // loses its first 10.
    const safeName = sanitizeUploadFilename(name || 'file').slice(-MAX_NAME_LENGTH);
    const form = await transfer.createForm({ file: { uri, name: safeName, type: type || typeByName(name) } });
    const answer = await api.post(DIGITAL_FILE_PATHS.productFile(productId), form, {
      headers: { 'Content-Type': 'multipart/form-data' },
      timeoutMs: UPLOAD_TIMEOUT_MS,
      onUploadProgress({ loaded, total = 0 }) {
        // Without a known total there is no share to report, and dividing by 0 is avoided. The cap
        // holds the share at 1 should `loaded` pass the total.
        if (total > 0) onProgress?.(Math.min(1, loaded / total));
      },
    });
    // The upload has succeeded by now, so an answer without file details falls back on what was
    // picked, with size 0 if unknown.
    return readDigitalFile(answer) ?? { fileName: name, size: size ?? 0, mimeType: type, updatedAt: null };
  },

  async remove(productId: string): Promise<void> {
    await api.delete(DIGITAL_FILE_PATHS.productFile(productId));
  },

  async orderFiles(orderId: string) {
    const answer = await api.get(DIGITAL_FILE_PATHS.orderFiles(orderId));
    // Accepts the list under `files` or as the answer itself.
    return readList(readRecord(answer).files ?? answer, readOrderFile);
  },

  /** The link is temporary: ask for a new one at every tap. */
  async downloadLink(orderId: string, productId: string) {
    const answer = readRecord(await api.post(DIGITAL_FILE_PATHS.orderDownload(orderId, productId)));
    const url = readText(answer.url);
    // An answer without a usable web address counts as a failure, so callers get either a link or
    // an error.
    if (!isWebUrl(url)) throw new DigitalFileError('NO_URL', { code: OFFLINE });
    return { url, expiresAt: readText(answer.expiresAt) ?? null };
  },

  /** Check the record with `bookInfoProblem` first. */
  async saveBookInfo(productId: string, info: BookInfo): Promise<void> {
    // Each field is sent, with null for the blank ones, so the body states the whole record and
    // not just the changes.
    const body = {
      author: textOrNull(info.author),
      publisher: textOrNull(info.publisher),
      language: textOrNull(info.language),
      pages: numberOrNull(info.pages),
      isbn: bareIsbn(info.isbn) || null,
      year: numberOrNull(info.year),
      summary: textOrNull(info.summary),
    };
    await api.put(DIGITAL_FILE_PATHS.bookInfo(productId), body);
  },

  async ebooks(limit = 12) {
    const data = unwrapData(await marketApi.get(EBOOK_LIST.path, { params: EBOOK_LIST.query(limit) }));
    const { items, newArrivals, bestSellers } = readRecord(data);
    // Takes the first array among the answer itself and its `items`. Failing both, it joins the
    // two shelves, skipping one that is absent.
    const list = [data, items].find(Array.isArray) ?? [newArrivals, bestSellers].filter(Array.isArray).flat();
    // The shelves may overlap: new arrivals 1, 2 and best sellers 2, 3 give 1, 2, 3. The limit
    // goes to the server and is not applied again here, so a joined list can be longer.
    return uniqBy(
      readList(list, readProduct).filter(({ isBigBuy }) => !isBigBuy),
      ({ id }) => id,
    );
  },
};
