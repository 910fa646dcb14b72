import { newCacheFile } from '@/core/media/localFiles';
import { files } from '@/platform/files';

/** A captured view is a temporary file. This keeps it, for an upload or a draft. */
export async function savePng(capture: string): Promise<string> {
  const uri = newCacheFile('cvrq-story-overlay', 'png');
  await files.copy(capture, uri);
  return uri;
}
