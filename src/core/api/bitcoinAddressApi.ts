/*
 * Reads and saves a member's bitcoin address through a client of its own, with its own base URL.
 * Neither call rejects when a request fails.
 */
import { createApiClient } from '@/core/http/apiClient';
import { env } from '@/env';
import { apiPath } from '@/lib/apiPath';

const bitcoinService = createApiClient(env.bitcoinBaseUrl);

/**
 * A failure becomes an ordinary resolved value, so callers must look at `error` instead of
 * catching.
 */
const unavailable = () => ({ data: null, error: 'BTC service not available' });

/** The member's bitcoin deposit address. */
export function getUserAddress(userId: string): Promise<unknown> {
  return bitcoinService.get(apiPath`transactions/userAddress/${userId}`).catch(unavailable);
}

export function saveUserAddress(address: object): Promise<unknown> {
  return bitcoinService.post('transactions/saveUserAddress', address).catch(unavailable);
}
