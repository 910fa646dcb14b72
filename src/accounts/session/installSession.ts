import { removeProviderKeys } from '@/accounts/saved/providerKeys';
import { resetUserData } from '@/accounts/saved/resetUserData';
import { setAuthToken } from '@/core/session/authToken';
import { isUsableToken, tokenUserId } from '@/core/session/jwt';
import { peekAuthToken } from '@/core/session/sessionTokens';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { removeUser, setUser } from '@/core/storage/storedUser';
import type { AppThunk } from '@/core/store/AppThunk';
import { updateToken, updateUser } from '@/core/store/slices/appActions';

import type { SignInData } from './SignInData';

/** Answers false for a token that is not usable, and leaves a session in force as it was. */
export function installSession(
  { token, refreshToken, user }: SignInData,
  provider?: 'apple',
): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    if (!isUsableToken(token)) return false;
    const previousId = getState().appReducer.user?.id ?? tokenUserId(peekAuthToken());
    const isSameMember = previousId !== undefined && previousId === (user?.id ?? tokenUserId(token));

    await setAuthToken(token, refreshToken);
    // Only an Apple sign-in has just written these keys; otherwise they are the previous member's.
    if (!isSameMember && provider !== 'apple') await removeProviderKeys();
    if (previousId !== undefined && !isSameMember) resetUserData();
    if (user) void setUser(user);
    else if (!isSameMember) void removeUser();

    void SocketUtil.connect(token);
    dispatch(updateToken(token));
    if (user) dispatch(updateUser(user));
    return true;
  };
}
