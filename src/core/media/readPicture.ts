import { files } from '@/platform/files';

import { toLocalFile } from './localFiles';

/** The bytes of a picture, on the phone or on the web. The drawing library's own reading never ends when it fails. */
export const readPicture = async (address: string) =>
  files.readBytes(/^https?:/.test(address) ? await toLocalFile(address) : address);
