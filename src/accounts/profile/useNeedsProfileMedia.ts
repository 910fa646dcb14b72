import { useFeature } from '@/config/appConfigStore';
import { useAppSelector } from '@/core/store/useAppSelector';

import { needsProfileMedia } from './needsProfileMedia';

/** Whether the member must add a photo and a cover first. */
export function useNeedsProfileMedia(): boolean {
  const isRequired = useFeature('requireProfileMedia');
  return useAppSelector((state) => isRequired && needsProfileMedia(state.appReducer.user));
}
