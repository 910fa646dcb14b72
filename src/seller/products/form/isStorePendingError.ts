import { readRecord } from '@/lib/read';

/** Whether the server refused a product because its store has yet to be approved. */
export const isStorePendingError = (body: unknown) =>
  [readRecord(body).message].flat().some((message) => /need_admin_to_verify/i.test(String(message)));
