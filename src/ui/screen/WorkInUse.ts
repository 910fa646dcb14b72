import { typedTexts } from '@/lib/typedTexts';
import { useStore } from '@/lib/useStore';
import { useInUse } from '@/ui/inUse/useInUse';

/** Enters what a form holds beside its text fields, which do so themselves: choices, photos, and its other steps. */
export function WorkInUse({ hasWork }: { hasWork: () => boolean }) {
  useInUse(useStore(typedTexts, hasWork) && 'form');
  return null;
}
