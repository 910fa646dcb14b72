import { Banking } from '@/core/api/Banking';
import { readFailure } from '@/core/http/readFailure';
import type { AppThunk } from '@/core/store/AppThunk';
import { getStrings } from '@/i18n/useStrings';
import { readText } from '@/lib/read';
import { showAlert } from '@/platform/alert';

/** The callback gets the answer, or null after the member was told of a failure. */
const requestThunk =
  (send: (body: object) => Promise<unknown>) =>
  (body: object, callback: (answer: unknown) => void): AppThunk =>
  async () => {
    const answer = await send(body).catch((error: unknown) => {
      showAlert({ title: readText(readFailure(error).body.error) ?? getStrings().paymentNetworkError });
      return null;
    });
    callback(answer);
  };

/** @public Payouts go through `useSendPayout`. */
export const internalPayOut = requestThunk(Banking.internalPayout);
/** @public Payouts go through `useSendPayout`. */
export const externalPayOut = requestThunk(Banking.externalPayOut);

/** @public No screen pays in this way. */
export const validatePayInTransaction = requestThunk(Banking.validatePayin);

/** @public No screen pays in this way. */
export const payInTransaction = requestThunk(Banking.payInTransaction);

/** @public No screen pays in this way. */
export const depositPayin = requestThunk(Banking.depositPayin);
