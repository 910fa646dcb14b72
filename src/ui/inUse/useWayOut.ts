import { goBack } from '@/navigation/navigate';
import { useBackButton } from '@/navigation/useBackButton';
import { useCloseScreen } from '@/navigation/useCloseScreen';

import { askToLeave } from './askToLeave';
import { useInUse } from './useInUse';

interface Work {
  isChanged: boolean;
  /** Leaving then loses nothing, or calls it off, and may not come after it is done. */
  isUnderWay: boolean;
}

/**
 * The way back from what is long in the making and kept nowhere else, such as a drawing or an article: it asks first. The
 * stroke of a finger may pass for the back gesture.
 */
export function useWayOut({ isChanged, isUnderWay }: Work) {
  useInUse(isChanged && 'form');
  const closeScreen = useCloseScreen();
  const close = async () => {
    if (!isChanged || isUnderWay) goBack();
    else if (await askToLeave('form')) closeScreen();
  };
  useBackButton(() => void close());
  return close;
}
