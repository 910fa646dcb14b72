import { codeText } from '@/core/http/codeText';
import { readFailure } from '@/core/http/readFailure';
import type { StringKey, Strings } from '@/i18n/mainStrings';

export type KeyByCode = Readonly<Record<string, StringKey>>;

export const BLOCKING: KeyByCode = {
  CHAT_BLOCKED: 'safetyCantMessage',
  USER_UNAVAILABLE: 'safetyCantMessage',
  STORE_BLOCKED: 'storeCantMessage',
  CHAT_ADD_BLOCKED: 'chatAddBlocked',
  MINOR_REQUEST_SENT: 'minorRequestSent',
  MINOR_PROTECTED: 'minorProtected',
  STORE_NO_OWNER: 'storeNoChat',
  STORE_OWN: 'storeOwnChat',
};

/** Why the member may not open or write a chat, when that is what the failure says. */
export function blockErrorText(error: unknown, strings: Strings): string | null {
  const { code, serverMessage } = readFailure(error);
  return codeText(code, strings, BLOCKING) ?? codeText(serverMessage, strings, BLOCKING) ?? null;
}
