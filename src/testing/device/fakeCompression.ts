import { fakeFiles } from './fakeFiles';

type Step = 'image' | 'video' | 'thumbnail';

const fresh = () => ({
  /** The steps that fail with "codec failed". */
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
  return fakeFiles.controls.add(name, `${step} of ${fakeFiles.controls.read(source).toString()}`);
}

function manipulate(source: string) {
  const size = { width: controls.metadata.width, height: controls.metadata.height };
  const saveAsync = async () => ({ ...size, uri: await derive('image', source, 'image.jpg') });
  const context = {
    crop() {},
    rotate: () => context,
    resize: (next: object) => Object.assign(size, next),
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
      getVideoMetaData: async () => controls.metadata,
      Video: {
        compress(source: string, options: object) {
          controls.videoRuns.push(options);
          return derive('video', source, 'video.mp4');
        },
      },
    },
  },
};
