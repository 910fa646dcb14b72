/*
 * Reads the member's invoices and downloads one of them as a PDF. The list goes through mainApi
 * and readInvoice, which rejects a row without an id; the PDF goes through transfer, which is
 * handed its own address and bearer header, and lands in the cache.
 */
import { mainApi } from '@/core/http/apiClient';
import { FennikBaseUrl } from '@/core/http/baseUrls';
import { bearerHeader } from '@/core/http/bearerHeader';
import { getLivingToken } from '@/core/session/silentRefresh';
import { sanitizeUploadFilename } from '@/core/upload/sanitizeUploadFilename';
import { apiPath } from '@/lib/apiPath';
import { readId, readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';
import { files } from '@/platform/files';
import { transfer } from '@/platform/transfer';

/** Amounts are in euro. */
export interface Invoice {
  id: string;
  number?: string;
  issuedAt?: string;
  type?: string;
  vat?: number;
  gross?: number;
}

const TIMEOUT_MS = 30_000;

function readInvoice(value: unknown): Invoice | undefined {
  const row = readRecord(value);
  const id = readId(row.id);
  if (!id) return undefined;
  return {
    id,
    number: readId(row.number),
    issuedAt: readText(row.issuedAt),
    type: readText(row.type),
    vat: readNumber(row.vat),
    gross: readNumber(row.gross),
  };
}

export const Invoices = {
  async mine(): Promise<Invoice[]> {
    const body = unwrapData(await mainApi.get('invoices/me', { timeoutMs: TIMEOUT_MS }));
    const { items, invoices } = readRecord(body);
    // The rows may sit under items, under invoices, or be the body itself. An empty items list
    // still counts as the answer, since ?? passes over only null and undefined.
    return readList(items ?? invoices ?? body, readInvoice);
  },

  /** Answers the address of the downloaded file. */
  async downloadPdf({ id, number = id }: Invoice): Promise<string> {
    const uri = files.uriIn('cache', `Corvanta-${sanitizeUploadFilename(number)}.pdf`);
    const { status } = await transfer.download(FennikBaseUrl + apiPath`invoices/me/${id}/pdf`, uri, {
      headers: bearerHeader(await getLivingToken()),
    });
    // Any other status throws, so a caller gets an address only after a 200.
    if (status !== 200) throw new Error(`HTTP ${status}`);
    return uri;
  },
};
