import { isEqual } from 'es-toolkit';

import { getPack } from '@/i18n/usePack';
import { toast } from '@/ui/toast';

import { sendingStrings } from './sendingStrings';

interface Decision<Value> {
  /** What the member saw when they decided. */
  seen: Value;
  /** What holds by now. Where that cannot be read, nothing is to be sent. */
  read: () => Promise<Value>;
  /** Shows what holds in place of what they saw. */
  show: (now: Value) => void;
  /** Whether somebody else has done the very same. Then nothing is left to do, and nothing to tell. */
  isDone?: (now: Value) => boolean;
}

/**
 * For a decision that somebody else may have made meanwhile: another parent, a colleague, or the member on another phone.
 * The service would replace theirs without a word. Where it answers false, send nothing: it is done already, or the member
 * has been told to look again.
 */
export async function isAsSeen<Value>({ seen, read, show, isDone }: Decision<Value>): Promise<boolean> {
  const now = await read();
  if (isEqual(now, seen)) return true;
  show(now);
  if (!isDone?.(now)) toast.show(getPack(sendingStrings).changedMeanwhile, toast.LONG);
  return false;
}
