import { delay, noop } from 'es-toolkit';
import { requestForegroundPermissionsAsync } from 'expo-location';
import { PermissionsAndroid, Platform, type Permission as AndroidPermission } from 'react-native';

export type Permission =
  | 'camera'
  | 'microphone'
  /** Those without a wire. */
  | 'earphones'
  | 'photos'
  | 'saveMedia'
  | 'location'
  | 'coarseLocation'
  | 'notifications';

/** "limited": some photos, or a rough position. "denied" may be asked again; "blocked" only in the settings. */
export type PermissionStatus = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

export interface Permissions {
  /** Never asks. Android tells "blocked" from "denied" only on a request. */
  check: (permission: Permission) => Promise<PermissionStatus>;
  request: (permission: Permission) => Promise<PermissionStatus>;
}

interface Needs {
  all: AndroidPermission[];
  /** Enough for "limited". */
  partial?: AndroidPermission;
}

const ANDROID_10 = 29;
const ANDROID_12 = 31;
const ANDROID_13 = 33;
const ANDROID_14 = 34;
const apiLevel = Number(Platform.Version);

const NEEDS: Record<Permission, Needs> = {
  camera: { all: ['android.permission.CAMERA'] },
  microphone: { all: ['android.permission.RECORD_AUDIO'] },
  earphones: { all: apiLevel < ANDROID_12 ? [] : ['android.permission.BLUETOOTH_CONNECT'] },
  location: {
    all: ['android.permission.ACCESS_FINE_LOCATION'],
    partial: 'android.permission.ACCESS_COARSE_LOCATION',
  },
  coarseLocation: { all: ['android.permission.ACCESS_COARSE_LOCATION'] },
  notifications: { all: apiLevel < ANDROID_13 ? [] : ['android.permission.POST_NOTIFICATIONS'] },
  saveMedia: { all: apiLevel < ANDROID_10 ? ['android.permission.WRITE_EXTERNAL_STORAGE'] : [] },
  photos:
    apiLevel < ANDROID_13
      ? // The library lists nothing without both; the member sees one question.
        { all: ['android.permission.READ_EXTERNAL_STORAGE', 'android.permission.WRITE_EXTERNAL_STORAGE'] }
      : {
          all: ['android.permission.READ_MEDIA_IMAGES', 'android.permission.READ_MEDIA_VIDEO'],
          partial: apiLevel < ANDROID_14 ? undefined : 'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
        },
};

/**
 * React Native leaves out what is granted, and some phones ignore a request for the precise position alone. So this one
 * always asks for both.
 */
async function requestLocation(): Promise<PermissionStatus> {
  const { android, canAskAgain } = await requestForegroundPermissionsAsync();
  if (android?.accuracy === 'fine') return 'granted';
  if (android?.accuracy === 'coarse') return 'limited';
  return canAskAgain ? 'denied' : 'blocked';
}

async function requestAll({ all, partial }: Needs): Promise<PermissionStatus> {
  const answers = await PermissionsAndroid.requestMultiple(partial ? [...all, partial] : all);
  if (all.every((name) => answers[name] === 'granted')) return 'granted';
  if (partial && answers[partial] === 'granted') return 'limited';
  return all.some((name) => answers[name] === 'never_ask_again') ? 'blocked' : 'denied';
}

/** Timers wait while a question is in front. An answer that is not there when they run has gone with the app's screens. */
const LOST_ANSWER_MS = 3000;

let open: Promise<unknown> | undefined;

/** The phone takes one question at a time: with a second one, the answers of both get lost. */
async function inTurn<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  while (open) {
    const before = open;
    await Promise.race([before, delay(LOST_ANSWER_MS)]);
    if (open === before) open = undefined;
  }
  const answer = ask();
  const own = (open = answer.catch(noop));
  try {
    return await answer;
  } finally {
    if (open === own) open = undefined;
  }
}

/** Nobody reads and answers a question faster. */
const QUICKEST_ANSWER_MS = 1000;

export const permissions: Permissions = {
  async check(permission) {
    const { all, partial } = NEEDS[permission];
    const held = await Promise.all(all.map((name) => PermissionsAndroid.check(name)));
    if (held.every(Boolean)) return 'granted';
    return partial && (await PermissionsAndroid.check(partial)) ? 'limited' : 'denied';
  },

  async request(permission) {
    const needs = NEEDS[permission];
    if (needs.all.length === 0) return 'granted';

    return inTurn(async () => {
      // Only where no question came up is there nothing left but the settings: Android calls one that was closed with
      // Back refused for good, too. It leaves the app for a moment either way, so only the time tells.
      const askedAt = Date.now();
      const status = await (permission === 'location' ? requestLocation() : requestAll(needs));
      return status === 'blocked' && Date.now() - askedAt > QUICKEST_ANSWER_MS ? 'denied' : status;
    });
  },
};
