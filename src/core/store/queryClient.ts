/*
 * Holds the shared query cache and empties it on account changes.
 */
import { QueryClient } from '@tanstack/react-query';

import { onAccountChange } from '@/lib/accountChange';

export const queryClient = new QueryClient();

onAccountChange(() => queryClient.clear());
