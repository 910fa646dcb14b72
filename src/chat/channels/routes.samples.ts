/*
 * Supplies example parameters with which each channel route can be opened.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  channel: { params: { channelId: '1' } },
  channelIntro: { params: { channelId: '1' } },
  createChannel: {},
};
