import { uniqBy } from 'es-toolkit';

import { marketApi, type RequestOptions } from '@/core/http/apiClient';
import { isWebUrl } from '@/core/openWebUrl';
import { getAuthTokenAsync } from '@/core/session/sessionTokens';
import { sanitizeUploadFilename } from '@/core/upload/sanitizeUploadFilename';
import { apiPath } from '@/lib/apiPath';
import { isRecord, readList, readRecord, readText, unwrapData } from '@/lib/read';
import { readProduct } from '@/market/product/readProduct';
import { transfer } from '@/platform/transfer';

import type { BookInfo } from './BookInfo';
import { bareIsbn } from './bookInfoProblem';
import { DigitalFileError, NO_SESSION, OFFLINE, toDigitalFileError } from './DigitalFileError';
import { type DigitalFileMeta, readDigitalFile, readOrderFile } from './DigitalFileMeta';
import { type PickedDigitalFile, typeByName } from './pickDigitalFile';

const TIMEOUT_MS = 30_000;
const UPLOAD_TIMEOUT_MS = 600_000;
const MAX_NAME_LENGTH = 120;
const ENVELOPE_MEMBERS = new Set(['data', 'statusCode', 'status', 'success', 'message']);

const DIGITAL_FILE_PATHS = {
  productFile: (productId: string) => apiPath`products/${productId}/digital-file`,
  orderFiles: (orderId: string) => apiPath`order/${orderId}/digital-files`,
  orderDownload: (orderId: string, productId: string) =>
    apiPath`order/${orderId}/digital-files/${productId}/download`,
  bookInfo: (productId: string) => apiPath`products/${productId}/book-info`,
};

const EBOOK_LIST = { path: 'products/home-sections', query: (limit: number) => ({ type: 'ebook', limit }) };

/** A body with members of its own beside `data` is the answer itself. */
const unwrapEnvelope = (body: unknown) =>
  isRecord(body) && 'data' in body && Object.keys(body).every((name) => ENVELOPE_MEMBERS.has(name))
    ? body.data
    : body;

async function call(send: (options: RequestOptions) => Promise<unknown>): Promise<unknown> {
  if (!(await getAuthTokenAsync())) throw new DigitalFileError(NO_SESSION, NO_SESSION);
  try {
    return unwrapEnvelope(await send({ timeoutMs: TIMEOUT_MS }));
  } catch (error) {
    throw toDigitalFileError(error);
  }
}

const textOrNull = (text: string) => text.trim() || null;
const numberOrNull = (text: string) => (text.trim() ? Number(text) : null);

/** Every call but `ebooks` needs a session, and fails with a `DigitalFileError`. */
export const DigitalFiles = {
  /** Null when the product has no file. */
  async get(productId: string): Promise<DigitalFileMeta | null> {
    try {
      return (
        readDigitalFile(
          await call((options) => marketApi.get(DIGITAL_FILE_PATHS.productFile(productId), options)),
        ) ?? null
      );
    } catch (error) {
      if (error instanceof DigitalFileError && error.status === 404) return null;
      throw error;
    }
  },

  /** `onProgress` gets a share from 0 to 1. */
  async upload(
    productId: string,
    { uri, name, type, size }: PickedDigitalFile,
    onProgress?: (share: number) => void,
  ): Promise<DigitalFileMeta> {
    const safeName = sanitizeUploadFilename(name || 'file').slice(-MAX_NAME_LENGTH);
    const answer = await call(async () => {
      const form = await transfer.createForm({
        file: { uri, name: safeName, type: type || typeByName(name) },
      });
      return marketApi.post(DIGITAL_FILE_PATHS.productFile(productId), form, {
        headers: { 'Content-Type': 'multipart/form-data' },
        timeoutMs: UPLOAD_TIMEOUT_MS,
        onUploadProgress({ loaded, total = 0 }) {
          if (total > 0) onProgress?.(Math.min(1, loaded / total));
        },
      });
    });
    return readDigitalFile(answer) ?? { fileName: name, size: size ?? 0, mimeType: type, updatedAt: null };
  },

  async remove(productId: string): Promise<void> {
    await call((options) => marketApi.delete(DIGITAL_FILE_PATHS.productFile(productId), options));
  },

  async orderFiles(orderId: string) {
    const answer = await call((options) => marketApi.get(DIGITAL_FILE_PATHS.orderFiles(orderId), options));
    return readList(readRecord(answer).files ?? answer, readOrderFile);
  },

  /** The link is temporary: ask for a new one at every tap. */
  async downloadLink(orderId: string, productId: string) {
    const answer = readRecord(
      await call((options) =>
        marketApi.post(DIGITAL_FILE_PATHS.orderDownload(orderId, productId), undefined, options),
      ),
    );
    const url = readText(answer.url);
    if (!isWebUrl(url)) throw new DigitalFileError('NO_URL', OFFLINE);
    return { url, expiresAt: readText(answer.expiresAt) ?? null };
  },

  /** Check the record with `bookInfoProblem` first. */
  async saveBookInfo(productId: string, info: BookInfo): Promise<void> {
    const body = {
      author: textOrNull(info.author),
      publisher: textOrNull(info.publisher),
      language: textOrNull(info.language),
      pages: numberOrNull(info.pages),
      isbn: bareIsbn(info.isbn) || null,
      year: numberOrNull(info.year),
      summary: textOrNull(info.summary),
    };
    await call((options) => marketApi.put(DIGITAL_FILE_PATHS.bookInfo(productId), body, options));
  },

  async ebooks(limit = 12) {
    const data = unwrapData(await marketApi.get(EBOOK_LIST.path, { params: EBOOK_LIST.query(limit) }));
    const { items, newArrivals, bestSellers } = readRecord(data);
    const list = [data, items].find(Array.isArray) ?? [newArrivals, bestSellers].filter(Array.isArray).flat();
    return uniqBy(
      readList(list, readProduct).filter(({ isBigBuy }) => !isBigBuy),
      ({ id }) => id,
    );
  },
};
