import { readUser, type User } from '@/core/user/User';

import { constants } from './constants';
import { quietStorage } from './quietStorage';

export async function getUser(): Promise<User | null> {
  return readUser(await quietStorage.getJson(constants.userInfo)) ?? null;
}

export const setUser = (user: User) => quietStorage.setJson(constants.userInfo, user);

export const removeUser = () => quietStorage.remove(constants.userInfo);
