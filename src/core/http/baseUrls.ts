import { env } from '@/env';

/** The main API, the marketplace API and the real-time service. The first two end with a slash. */
export const { FennikBaseUrl, StoreBaseUrl, SocketBaseUrl } = env;
