import type { ImageLoadOptions } from 'expo-image-manipulator';

import { fitWithin } from '@/lib/fitWithin';

import { fakeFiles } from './fakeFiles';

type Step = 'image' | 'video' | 'thumbnail' | 'silently the video';

const fresh = () => ({
  /** The steps that fail with "codec failed", or answer a file that cannot be played. */
  failing: [] as Step[],
  /** What every video and picture measures. */
  metadata: { width: 1080, height: 1920, duration: 10, size: 50_000_000 },
  /** The options of each video compression. */
  videoRuns: [] as object[],
});

const controls = fresh();

/** The new file holds the step's name and its source's content: "thumbnail of clip.mp4". */
async function derive(step: Step, source: string, name: string) {
  if (controls.failing.includes(step)) throw new Error('codec failed');
  const content = fakeFiles.controls.read(source).toString();
  // Done twice, it looks the same.
  return fakeFiles.controls.add(name, content.startsWith(`${step} of `) ? content : `${step} of ${content}`);
}

async function getVideoMetaData(source: string) {
  if (source.endsWith('/unfinished.mp4')) throw new Error('No index');
  return controls.metadata;
}

function manipulate(source: string, limits: ImageLoadOptions = {}) {
  const size = fitWithin(controls.metadata, limits.maxWidth, limits.maxHeight);
  const saveAsync = async () => ({ ...size, uri: await derive('image', source, 'image.jpg') });
  const context = {
    crop: () => context,
    rotate: () => context,
    resize: (next: object) => (Object.assign(size, next), context),
    renderAsync: async () => ({ ...size, saveAsync, release() {} }),
    release() {},
  };
  return context;
}

export const fakeCompression = {
  controls,
  reset: () => void Object.assign(controls, fresh()),
  modules: {
    'expo-image-manipulator': { ImageManipulator: { manipulate }, SaveFormat: { JPEG: 'jpeg', PNG: 'png' } },
    'expo-video-thumbnails': {
      getThumbnailAsync: async (source: string) => ({
        ...controls.metadata,
        uri: await derive('thumbnail', source, 'thumbnail.jpg'),
      }),
    },
    'react-native-compressor': {
      getVideoMetaData,
      Video: {
        compress(source: string, options: object) {
          controls.videoRuns.push(options);
          const isUnfinished = controls.failing.includes('silently the video');
          return derive('video', source, isUnfinished ? 'unfinished.mp4' : 'video.mp4');
        },
      },
    },
  },
};
