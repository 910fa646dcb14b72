import { useAppSelector } from '@/core/store/useAppSelector';
import { files } from '@/platform/files';

/** What the first picked item of the post being published looks like. */
export function useUploadPreview() {
  const first = useAppSelector((state) => state.fennikReducer.selctedImages[0]);
  const isVideo = first?.type.includes('video') ?? false;
  return { isVideo, photoUri: first && !isVideo ? files.toUri(first.path) : undefined };
}
