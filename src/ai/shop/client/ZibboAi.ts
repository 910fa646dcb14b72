/*
 * Sends the requests of the store builder to the `ai-store/` service and turns most of the untyped
 * answers into checked shapes through a reader given with the request. A draft begins with
 * `createDraft`, is fetched again with `draft`, goes back whole with `save`, and `published`
 * reports the store that came of it. A PDF has to go up first, because the `pdfKey` from its
 * upload is what a draft request carries.
 */
import { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { apiPath } from '@/lib/apiPath';
import { isRecord, readId, readList, readNumber, readRecord, readText } from '@/lib/read';
import type { BalanceToken } from '@/money/balance/client/WalletOffline';
import type { PickedFile } from '@/platform/pickers';
import { transfer } from '@/platform/transfer';

import {
  type AiPicture,
  type AiShopMode,
  type AiStoreResult,
  readAiStoreDraft,
  readNameIdeas,
} from './AiStoreDraft';
import { readAiStoreStatus } from './AiStoreStatus';

const START_TIMEOUT_MS = 60_000;
const IMAGE_TIMEOUT_MS = 120_000;
const PDF_TIMEOUT_MS = 180_000;

/** What a store is generated from. */
export interface AiStoreRequest {
  mode: AiShopMode;
  lang: string;
  answers: Record<string, string>;
  photoUrls: string[];
  url?: string;
  pdfKey?: string;
  pdfName?: string;
  /** Missing when the generation is free. */
  payWith?: BalanceToken;
}

export interface AiImageJob {
  draftId: string;
  /** The last three make or change the picture of the product at `productIndex`. */
  kind: 'logo' | 'cover' | 'product' | 'enhance' | 'cutout';
  productIndex?: number;
  /** What the seller wishes for. */
  prompt?: string;
}

/** A catalogue that is on the server. */
export interface AiStorePdf {
  pdfKey: string;
  name: string;
  pages?: number;
  sizeMb?: number;
}

const api = createCodedApi({ root: 'ai-store/' });

/**
 * An answer without an address gives undefined instead of a picture that cannot be shown.
 * `aiGenerated` counts only when it is exactly true, so a missing mark reads as false.
 */
const readImage = (data: unknown): AiPicture | undefined => {
  const { url, aiGenerated } = readRecord(data);
  return readText(url) ? { url: String(url), aiGenerated: aiGenerated === true } : undefined;
};

/**
 * Cutting from the front keeps the ending of a long name. `Menu 2024.pdf` becomes `Menu_2024.pdf`,
 * and `catalog.pdf` steps in only for an empty name, as replaced characters still leave
 * underscores.
 */
const pdfFileName = (name: string) => name.replace(/[^A-Za-z0-9._-]/g, '_').slice(-120) || 'catalog.pdf';

export const ZibboAi = {
  status: () => api.get('status', { read: readAiStoreStatus }),
  createDraft: (request: AiStoreRequest) =>
    api.post('draft', request, { timeoutMs: START_TIMEOUT_MS, read: readAiStoreDraft }),
  drafts: (signal?: AbortSignal, readAll = readList) =>
    api.get('drafts', {
      signal,
      // The list is taken from `items` when the answer is a record; otherwise the answer itself is
      // read as the list.
      read: (data) => readAll(isRecord(data) ? data.items : data, readAiStoreDraft),
    }),
  draft: (id: string, signal?: AbortSignal, known?: AiStoreResult) =>
    api.get(apiPath`drafts/${id}`, { signal, read: (data) => readAiStoreDraft(data, known) }),
  save: (id: string, result: AiStoreResult) => api.put(apiPath`drafts/${id}`, { result }),
  names: (names: string[]) =>
    api.post('names', { names }, { read: (data) => readNameIdeas(readRecord(data).items) }),
  image: (job: AiImageJob) => api.post('images', job, { timeoutMs: IMAGE_TIMEOUT_MS, read: readImage }),
  charge: (draftId: string, payWith?: BalanceToken) =>
    api.post('charge', { draftId, payWith }, { read: (data) => readRecord(data) }),
  published: (id: string, storeId: number, productsPublished: number) =>
    api.post(apiPath`drafts/${id}/published`, { storeId, productsPublished }),

  async uploadPdf({ uri, name, mimeType }: PickedFile): Promise<AiStorePdf> {
    // Some files come without a type, and those are sent as a PDF.
    const file = { uri, name: pdfFileName(name), type: mimeType || 'application/pdf' };
    const pdf = await api.post('pdf', await transfer.createForm({ file }), {
      timeoutMs: PDF_TIMEOUT_MS,
      headers: { 'Content-Type': 'multipart/form-data' },
      read: (data) => {
        const { pdfKey, name: storedName, pages, sizeMb } = readRecord(data);
        return {
          pdfKey: readId(pdfKey) ?? '',
          name: readText(storedName) ?? (name || 'PDF'),
          pages: readNumber(pages),
          sizeMb: readNumber(sizeMb),
        };
      },
    });
    // The reader turns a missing key into an empty one, so an accepted upload without a key fails
    // here, before a draft could be started with it. `zibboAiError` has a text for this code.
    if (!pdf.pdfKey) throw new CodedError('AIS_PDF_INVALID');
    return pdf;
  },
};
