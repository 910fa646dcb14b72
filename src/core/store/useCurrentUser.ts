import { useAppSelector } from './useAppSelector';

/** The signed-in member, or null while nobody is signed in. */
export function useCurrentUser() {
  return useAppSelector((state) => state.appReducer.user);
}
