import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { CallRecord } from './CallRecord';

export interface OutgoingCall {
  mode: 'outgoing';
  conversationId: string;
  video: boolean;
  isGroup: boolean;
  /** The group, or the other member with an "@". The name may be empty. */
  peer: { name: string; avatarUrl?: string };
}

export interface IncomingCall {
  mode: 'incoming';
  call: CallRecord;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    ChatCall: OutgoingCall | IncomingCall;
  }
}

export const routes: Routes = {
  [screens.chatCall]: { load: async () => (await import('./CallScreen')).CallScreen },
};
