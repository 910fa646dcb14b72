/*
 * Sample parameters for both ways into a meeting: by code, or started from a chat.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  Meeting: [
    { params: { code: 'ABC123' } },
    { way: 'started in a group', params: { start: true, conversationId: '510' } },
  ],
};
