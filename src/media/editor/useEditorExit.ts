import { goBack } from '@/navigation/navigate';
import { useBackButton } from '@/navigation/useBackButton';
import { askToLeave } from '@/ui/inUse/askToLeave';
import { useInUse } from '@/ui/inUse/useInUse';

interface Edit {
  isChanged: boolean;
  /** Leaving then calls it off, and may not come after it is done. */
  isRendering: boolean;
}

/** The way out of an editor. What was drawn is nowhere else, and the stroke of a finger may pass for the back gesture. */
export function useEditorExit({ isChanged, isRendering }: Edit) {
  useInUse(isChanged && 'form');
  const close = async () => {
    if (!isChanged || isRendering || (await askToLeave('form'))) goBack();
  };
  useBackButton(() => void close());
  return close;
}
