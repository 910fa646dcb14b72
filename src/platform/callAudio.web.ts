import type { callAudio as nativeCallAudio } from './callAudio';

/** A browser does all of it by itself. */
export const callAudio: typeof nativeCallAudio = { async start() {}, async stop() {} };
