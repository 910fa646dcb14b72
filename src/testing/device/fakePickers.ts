import type { DocumentPickerAsset, DocumentPickerOptions } from 'expo-document-picker';
import type { ImagePickerAsset, ImagePickerOptions } from 'expo-image-picker';
import type { Asset } from 'expo-media-library/legacy';

import { mimeTypeOf } from '@/lib/mimeTypeOf';

import { besideAnotherApp, fakeApp } from './fakeApp';
import { fakeFiles } from './fakeFiles';
import { fakePermissions } from './fakePermissions';

type Picked = ImagePickerAsset & DocumentPickerAsset;

const fresh = () => ({
  /** What the next pickers answer, in turn. With nothing left, the member cancels. */
  answers: [] as (Picked[] | Error | Promise<Picked[]>)[],
  /** What the next date and time dialogs answer, likewise. "OK" takes what they open with. */
  dates: [] as (Date | 'OK')[],
  library: [] as Asset[],
  /** The addresses that were saved to the photo library. */
  saved: [] as string[],
});

function toPicked(name: string): Picked {
  const mimeType = mimeTypeOf(name);
  const type = mimeType?.startsWith('video/') ? 'video' : 'image';
  return {
    uri: fakeFiles.controls.add(name),
    name,
    fileName: name,
    mimeType,
    type,
    width: 1080,
    height: 1920,
    lastModified: 0,
  };
}

const controls = {
  ...fresh(),
  /** The next picker answers files of these names, each holding its own name. */
  choose: (...names: string[]) => void controls.answers.push(names.map(toPicked)),
  /** The same for a picker that takes until what this answers is called, as with a large file. */
  chooseLate(...names: string[]) {
    const { promise, resolve } = Promise.withResolvers<Picked[]>();
    controls.answers.push(promise);
    return () => resolve(names.map(toPicked));
  },
};

async function pick() {
  const answer = await controls.answers.shift();
  if (answer instanceof Error) throw answer;
  return { canceled: !answer, assets: answer ?? null };
}

/** The gallery and the camera are apps of their own. */
async function pickMedia({ quality = 1 }: ImagePickerOptions) {
  if (quality < 1) throw new Error('A GIF becomes a still, and a photo tells where it was taken');
  await besideAnotherApp();
  return pick();
}

/**
 * The documents stay where they are. To copy them, the library holds up the whole app. It answers before the app is in
 * front again.
 */
async function pickDocuments({ copyToCacheDirectory = true }: DocumentPickerOptions) {
  if (copyToCacheDirectory) throw new Error('The app is not responding');
  fakeApp.controls.setState('background');
  setTimeout(() => fakeApp.controls.setState('active'));
  const { assets, ...answer } = await pick();
  const moveOut = (picked: Picked) => {
    const uri = picked.uri.replace(/^file:/, 'content:');
    fakeFiles.controls.put(uri, fakeFiles.controls.read(picked.uri));
    fakeFiles.controls.remove(picked.uri);
    return { ...picked, uri };
  };
  return { ...answer, assets: assets?.map(moveOut) ?? null };
}

function askDate({
  value,
  onValueChange,
  onDismiss,
}: {
  value: Date;
  onValueChange: (event: object, date: Date) => void;
  onDismiss: () => void;
}) {
  const date = controls.dates.shift();
  if (date) onValueChange({}, date === 'OK' ? value : date);
  else onDismiss();
}

/** Any one of these is enough for the library. */
function requireOne(method: string, kind: string, names: string[]) {
  if (names.some(fakePermissions.isGranted)) return;
  throw new Error(
    `Call to function 'ExpoMediaLibrary.${method}' has been rejected.\n→ Caused by: Missing MEDIA_LIBRARY ${kind}.`,
  );
}

async function listAssets() {
  const toRead = ['READ_MEDIA_IMAGES', 'READ_MEDIA_VIDEO', 'READ_MEDIA_VISUAL_USER_SELECTED'];
  requireOne('getAssetsAsync', 'permissions', toRead);
  return { assets: controls.library, hasNextPage: false };
}

/** Up to Android 12. */
async function saveAsset(uri: string) {
  requireOne('saveToLibraryAsync', 'write permission', ['WRITE_EXTERNAL_STORAGE']);
  controls.saved.push(uri);
}

export const fakePickers = {
  controls,
  reset: () => void Object.assign(controls, fresh()),
  modules: {
    'expo-image-picker': {
      launchImageLibraryAsync: pickMedia,
      launchCameraAsync: pickMedia,
      CameraType: { front: 'front', back: 'back' },
    },
    'expo-document-picker': { getDocumentAsync: pickDocuments },
    'expo-media-library/legacy': {
      getAssetsAsync: listAssets,
      requestPermissionsAsync: async () => ({ granted: true }),
      saveToLibraryAsync: saveAsset,
    },
    '@react-native-community/datetimepicker': { DateTimePickerAndroid: { open: askDate } },
  },
};
