import { useFeature } from '@/config/appConfigStore';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { isCorvantaAdmin } from '@/core/user/isCorvantaAdmin';

/** Administrators see the assistant before it is switched on for everybody. */
export function useCorvAiVisible(): boolean {
  const user = useCurrentUser();
  return useFeature('corvAI') || isCorvantaAdmin(user);
}
