import { useAskOnBack } from '@/ui/inUse/useAskOnBack';

/** On the screen of a form: the way back throws its work away only once the member has agreed. */
export function AskOnBack({ hasWork }: { hasWork: () => boolean }) {
  useAskOnBack('form', hasWork);
  return null;
}
