import { typedTexts } from '@/lib/typedTexts';
import { useStore } from '@/lib/useStore';
import { useAskOnBack } from '@/ui/inUse/useAskOnBack';
import { useInUse } from '@/ui/inUse/useInUse';

/** On the screen of a form: the way back throws its work away only once the member has agreed. */
export function AskOnBack({ hasWork }: { hasWork: () => boolean }) {
  // The text fields enter it themselves, and this its choices, its photos and what stands on its other steps.
  useInUse(useStore(typedTexts, hasWork) && 'form');
  useAskOnBack('form', hasWork);
  return null;
}
