import { env } from '@/env';
import { apiPath } from '@/lib/apiPath';

/** The block explorer's page of a transaction. */
export const transactionUrl = (txHash: string) => env.blockExplorerBaseUrl + apiPath`tx/${txHash}`;
