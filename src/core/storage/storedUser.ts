import { retry } from 'es-toolkit/function';

import { readUser, type User } from '@/core/user/User';
import { parseJson } from '@/lib/read';
import { storage } from '@/platform/storage';

import { constants } from './constants';
import { quietly, quietStorage } from './quietStorage';

const START_TRIES = 10;
const START_PAUSE_MS = 300;

const readStored = async (): Promise<User | null> =>
  readUser(parseJson(await storage.getItem(constants.userInfo))) ?? null;

export const getUser = () => quietly('getting the member', readStored);

/** For the start: a record that cannot be read is not a missing one, so it is asked for again a while. */
export const getUserAtStart = () =>
  quietly('getting the member', () => retry(readStored, { retries: START_TRIES, delay: START_PAUSE_MS }));

export const setUser = (user: User) => quietStorage.setJson(constants.userInfo, user);

export const removeUser = () => quietStorage.remove(constants.userInfo);
