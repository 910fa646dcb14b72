import { useAppSelector } from '@/core/store/useAppSelector';
import { CustomLoader } from '@/ui/states/CustomLoader';

/** Covers the screen while `showLoader` is raised under its route name. */
export function ScreenLoader({ screen }: { screen: string }) {
  const isRaised = useAppSelector(
    ({ loaderReducer }) => loaderReducer.isLoading && loaderReducer.screen === screen,
  );
  return isRaised ? <CustomLoader /> : null;
}
