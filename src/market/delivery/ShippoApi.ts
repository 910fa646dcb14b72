/*
 * Asks the marketplace for carrier quotes, labels and tracking, and saves label PDFs to the
 * phone's cache. The JSON calls share one coded API, which runs each answer through its reader and
 * fails with `ShippoError`. The PDF goes through `transfer` instead, so `downloadLabel` brings its
 * own token, time limit, status check and clean-up.
 */
import { marketApi } from '@/core/http/apiClient';
import { StoreBaseUrl } from '@/core/http/baseUrls';
import { bearerHeader } from '@/core/http/bearerHeader';
import { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { getLivingToken } from '@/core/session/silentRefresh';
import { apiPath } from '@/lib/apiPath';
import { safeName } from '@/lib/fileNames';
import { readRecord, readText } from '@/lib/read';
import type { Id } from '@/lib/sameId';
import { files } from '@/platform/files';
import { transfer } from '@/platform/transfer';

import { readShippoLabel, readShippoQuote, readShippoTracking } from './shippoRecords';

const UNAVAILABLE = 503;
/**
 * Applies to `createLabel` alone.
 */
const PURCHASE_TIMEOUT_MS = 90_000;
const DOWNLOAD_TIMEOUT_MS = 60_000;
/**
 * Order 28520431-10b5-0115-abce-82653f8f522e gives the name corvanta-label-28520431.pdf.
 */
const ID_LENGTH_IN_NAME = 8;

export class ShippoError extends CodedError {
  override name = 'ShippoError';
}

const api = createCodedApi({
  client: marketApi,
  root: 'shipment/shippo/',
  Failed: ShippoError,
  words: ['message', 'error'],
  hasCodeApart: true,
  unreachable: 'OFFLINE',
  onFailure({ status, failure }) {
    // Returning without a throw leaves the failure to the shared handling, which reports a 502 as
    // OFFLINE.
    if (status !== UNAVAILABLE) return;
    // The server is there and says what of the carriers' service is missing.
    const { message, error, code } = failure.body;
    // `message` can be a text or a record with a message and code of its own. The text wins over
    // the inner message, and the outer code over the inner one. `code` comes after the spread so
    // that it replaces the one in `failure`.
    const inner = readRecord(message);
    throw new ShippoError(readText(message) ?? readText(inner.message) ?? readText(error) ?? 'Error', {
      ...failure,
      code: readText(code) ?? readText(inner.code),
    });
  },
});

/** Where a label of the order is kept on the phone. */
export const labelUri = (orderId: string, extension: 'html' | 'pdf') =>
  files.uriIn('cache', safeName(`corvanta-label-${orderId.slice(0, ID_LENGTH_IN_NAME)}.${extension}`));

/** Parcel carriers, whose rates and labels the marketplace buys. */
export const ShippoApi = {
  quote: (addressId: Id, signal?: AbortSignal) =>
    api.get('quote', { params: { addressId: String(addressId) }, read: readShippoQuote, signal }),
  /** Fails with a 404 for an order that no carrier brings. */
  sellerView: (orderId: string, signal?: AbortSignal) =>
    api.get(apiPath`order/${orderId}`, { read: readShippoLabel, signal }),
  /** Buys the label at the chosen option's rate. */
  createLabel: (orderId: string, key = '') =>
    api.post(
      apiPath`order/${orderId}/label`,
      { key },
      { read: readShippoLabel, timeoutMs: PURCHASE_TIMEOUT_MS },
    ),
  tracking: (orderId: string, signal?: AbortSignal) =>
    api.get(apiPath`tracking/${orderId}`, { read: readShippoTracking, signal }),

  /** Answers the address of the label's PDF. */
  async downloadLabel(orderId: string): Promise<string> {
    const uri = labelUri(orderId, 'pdf');
    // The clock starts before the token is fetched, so that wait counts towards the limit too.
    const limit = new AbortController();
    const timer = setTimeout(() => limit.abort(), DOWNLOAD_TIMEOUT_MS);
    try {
      const { status } = await transfer.download(
        StoreBaseUrl + apiPath`shipment/shippo/order/${orderId}/label.pdf`,
        uri,
        { headers: bearerHeader(await getLivingToken()), signal: limit.signal },
      );
      // An answer such as a 404 can complete the download without an exception, so the status is
      // checked here. Throwing inside the `try` sends this case through the same clean-up.
      if (status !== 200) throw new ShippoError('LABEL_UNAVAILABLE', { status });
      return uri;
    } catch (error) {
      // Removes what a failed download may have left at this address. An error of the removal is
      // swallowed so that the caller gets the first one.
      await files.remove(uri).catch(() => {});
      throw error;
    } finally {
      // Runs after success and failure alike, or the timer would stay pending.
      clearTimeout(timer);
    }
  },
};
