/*
 * Asks a service for the public address as plain text. Whatever fails, the caller gets one error
 * with the reason as its `cause`.
 */
import { plainHttp } from '@/core/http/plainHttp';
import { env } from '@/env';

const TIMEOUT_MS = 15_000;

export async function getPublicIp(serviceUrl = env.ipAddressUrl): Promise<string> {
  try {
    const { data } = await plainHttp.get<string>(serviceUrl, { responseType: 'text', timeout: TIMEOUT_MS });
    return data.trim();
  } catch (cause) {
    throw new Error('Unable to get IP address.', { cause });
  }
}
