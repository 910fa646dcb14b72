import { useAppSelector } from '@/core/store/useAppSelector';
import { readId } from '@/lib/read';

type Id = string | number | null | undefined;

/** A number and its decimal text are the same id. Nobody owns a missing one. */
export function isOwnProfile(id: Id, ownId: Id): boolean {
  return readId(id) !== undefined && readId(id) === readId(ownId);
}

export function useIsOwnProfile(id: Id): boolean {
  return useAppSelector(({ appReducer }) => isOwnProfile(id, appReducer.user?.id));
}
