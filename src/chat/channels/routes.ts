/*
 * Registers the channel screens, each imported only when its `load` is called, and adds their
 * parameters to the shared `RouteParams` type.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

interface ChannelParams {
  /** Holds over `userId`, the owner. */
  channelId?: string;
  userId?: string;
}

/**
 * Merges into the interface of that module instead of replacing it.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    channel: ChannelParams;
    channelIntro: ChannelParams;
    /**
     * This route takes no parameters.
     */
    createChannel: undefined;
  }
}

export const routes: Routes = {
  [screens.channel]: { load: async () => (await import('./ChannelScreen')).ChannelScreen },
  [screens.channelIntro]: { load: async () => (await import('./ChannelIntro')).ChannelIntro },
  [screens.createChannel]: { load: async () => (await import('./CreateChannel')).CreateChannel },
};
