import { readFailure } from '@/core/http/readFailure';
import { env } from '@/env';
import { photoEditor } from '@/platform/photoEditor';

/** Opens the native photo editor and answers the path of the edited image. */
export async function launchEditor(path: string): Promise<string> {
  try {
    return await photoEditor.open({ path, stickers: [...env.stickerUrls] });
  } catch (cause) {
    throw new Error(readFailure(cause).message, { cause });
  }
}
