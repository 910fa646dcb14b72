export const SOCKET_CONNECT = 'connect';
export const CHAT_MESSAGE = 'CHAT_MESSAGE';
export const CHAT_READ = 'CHAT_READ';
export const CHAT_TYPING = 'CHAT_TYPING';
export const DELETE_MESSAGE = 'DELETE_MESSAGE';
export const UPDATE_MESSAGE = 'UPDATE_MESSAGE';
export const CONVERSATION_DELETED = 'CONVERSATION_DELETED';
export const CHAT_FOLDERS_UPDATED = 'CHAT_FOLDERS_UPDATED';
export const SCHEDULED_MESSAGE_SENT = 'SCHEDULED_MESSAGE_SENT';
export const SCHEDULED_MESSAGE_FAILED = 'SCHEDULED_MESSAGE_FAILED';
export const POLL_UPDATED = 'POLL_UPDATED';
export const VIEW_ONCE_OPENED = 'VIEW_ONCE_OPENED';
export const USER_ONLINE = 'USER_ONLINE';
export const ONLINE_PING = 'ONLINE_PING';
export const POST_DELETED = 'post:deleted';

export const CALL_INCOMING = 'CALL_INCOMING';
export const CALL_ACCEPTED = 'CALL_ACCEPTED';
export const CALL_ENDED = 'CALL_ENDED';

/**
 * The events that the app hears. A feature adds its own by `declare module`. A payload comes from
 * outside, so it is `unknown`; most hold their content in `data`, which `unwrapData` takes out.
 */
export interface ServerEvents {
  /** Fires at every connection and reconnection. */
  [SOCKET_CONNECT]: undefined;
  connect_error: unknown;
  [CHAT_MESSAGE]: unknown;
  [CHAT_READ]: unknown;
  [CHAT_TYPING]: unknown;
  [DELETE_MESSAGE]: unknown;
  [UPDATE_MESSAGE]: unknown;
  [CONVERSATION_DELETED]: unknown;
  [CHAT_FOLDERS_UPDATED]: unknown;
  [SCHEDULED_MESSAGE_SENT]: unknown;
  [SCHEDULED_MESSAGE_FAILED]: unknown;
  [POLL_UPDATED]: unknown;
  [VIEW_ONCE_OPENED]: unknown;
  [USER_ONLINE]: unknown;
  [POST_DELETED]: unknown;
  [CALL_INCOMING]: unknown;
  [CALL_ACCEPTED]: unknown;
  [CALL_ENDED]: unknown;
}

/** The events that the app sends, each with its values. A feature adds its own by `declare module`. */
export interface ClientEvents {
  [ONLINE_PING]: [];
  [CHAT_TYPING]: [{ conversationId: string; typing: boolean }];
}
