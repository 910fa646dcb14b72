import { useAppSelector } from '@/core/store/useAppSelector';
import { useOnChange } from '@/lib/useOnChange';

/** Runs once a post of the member's has been published or scheduled, also in the background, and when it has failed. */
export function useOnPublished(callback: () => unknown) {
  const isPublishing = useAppSelector(({ fennikReducer }) => fennikReducer.isLoading);
  useOnChange(isPublishing, () => !isPublishing && callback());
}
