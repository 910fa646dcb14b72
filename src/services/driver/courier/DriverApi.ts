import { marketApi } from '@/core/http/apiClient';
import { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { isRecord, readBoolean, readRecord, readText } from '@/lib/read';
import { readNewest } from '@/lib/readNewest';
import { type FormFile, transfer } from '@/platform/transfer';
import type { Point } from '@/services/kit/preciseLocation';

import { type DriverProfile, readDriverProfile } from './DriverProfile';
import { readableRefusal } from './readableRefusal';

const FORM_TIMEOUT_MS = 120_000;

/** Its message is ready to be shown. */
export class DriverError extends CodedError {
  override name = 'DriverError';
}

const api = createCodedApi({
  client: marketApi,
  root: 'driver/',
  timeoutMs: 20_000,
  // Its answers have no envelope.
  unwrap: (body) => body,
  Failed: DriverError,
  onFailure({ failure }) {
    const said = readText([failure.body.message].flat()[0]) ?? failure.serverMessage ?? '';
    throw new DriverError(readableRefusal(said), failure);
  },
});

const readDriver = (answer: unknown) => (isRecord(answer) ? readDriverProfile(answer.driver) : undefined);

function readNewestDriver(known: DriverProfile) {
  const read = readNewest(known, readDriverProfile);
  return (answer: unknown) => {
    const { driver } = readRecord(answer);
    return driver === null ? null : read(driver);
  };
}

/** The server may say no more than that it is done. */
const readOnline = (asked: boolean) => (answer: unknown) => {
  const { isOnline, onlineAt } = readRecord(answer);
  return { isOnline: readBoolean(isOnline) ?? asked, onlineAt: readText(onlineAt) };
};

/** The member as a courier. Their deliveries are in `DriverJobsApi`. */
export const DriverApi = {
  me: (signal?: AbortSignal) => api.get('me', { signal, read: readDriver }),
  /** What the courier's profile is by now, to send it with a change. Null where there is none any more. */
  newest: (known: DriverProfile) => api.get('me', { read: readNewestDriver(known) }),
  /** `photos` by their kind of document. */
  async apply(fields: Record<string, string | number | boolean>, photos: Partial<Record<string, FormFile>>) {
    const texts = Object.entries(fields).map(([name, value]) => [name, String(value)] as const);
    const files = Object.entries(photos).flatMap(([kind, photo]) => (photo ? [[kind, photo] as const] : []));
    const form = await transfer.createForm(Object.fromEntries<string | FormFile>([...texts, ...files]));
    // Looking for it would not do: one that waits already does not tell whether its new photos have come.
    return answerOrRepeat(['driver application'], (signal) =>
      api.post('apply', form, { timeoutMs: FORM_TIMEOUT_MS, signal }),
    );
  },
  setOnline: (online: boolean, position?: Point) =>
    answerOrRepeat(['driver online'], () =>
      api.post('online', { online, ...position }, { read: readOnline(online) }),
    ),
};
