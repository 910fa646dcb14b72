import { httpClient } from '@/core/http/httpClient';

const TIMEOUT_MS = 800;

/** Does what ends in a time-out, without the long wait for it. */
export async function inHaste(work: () => Promise<unknown>): Promise<void> {
  const { request } = httpClient.interceptors;
  const id = request.use((call) => ({ ...call, timeout: TIMEOUT_MS }));
  await work();
  request.eject(id);
}
