import { peekAuthToken } from '@/core/session/sessionTokens';
import { createStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';

/** Present while a further account signs in on top of the one in use. */
export const addAccountRequest = createStore<{ email: string | null } | null>(null);

export const isAddAccountMode = () => addAccountRequest.get() !== null;

export const getAddAccountEmail = () => addAccountRequest.get()?.email ?? null;

export const leaveAddAccountMode = () => addAccountRequest.set(null);

/** The returned function tells whether the member has since gone back from adding an account to the one in use. */
export function watchAdding() {
  const request = addAccountRequest.get();
  return () => request !== null && request !== addAccountRequest.get() && Boolean(peekAuthToken());
}

export function useAddAccountRequest() {
  return useStore(addAccountRequest);
}
